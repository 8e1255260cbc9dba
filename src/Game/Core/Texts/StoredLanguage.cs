namespace Game;

/// <summary>Applies the language stored on this device, or else the system's, before any text is shown or the server is told it.</summary>
public sealed class StoredLanguage : ServiceProvider
{
    const string Key = "Language";

    public static void Save(string language)
    {
        Service<Preferences>().SetString(Key, language);
        Service<Preferences>().Save();
    }

    public override void RegisterService(IServiceLocator locator) => Language.Use(locator.Get<Preferences>().GetString(Key));
}
