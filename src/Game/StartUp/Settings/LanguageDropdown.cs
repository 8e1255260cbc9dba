namespace Game;

/// <summary>All languages, each with its own name for itself. Another one is spoken at once.</summary>
public sealed class LanguageDropdown : GameComponent
{
    static readonly (string Folder, Term Name)[] Languages = [("en", "English"), ("de", "Deutsch")];

    Dropdown Dropdown => field ??= Owner.Get<Dropdown>();

    public static Term[] Names => Array.ConvertAll(Languages, language => language.Name);

    protected override void Created()
    {
        Events<SettingsWindowEvents>().OpenSettingsWindow += ShowCurrent;
        Dropdown.Changed.AddListener(OnValueChanged);
        ShowCurrent();
    }

    void ShowCurrent() => Dropdown.SetQuietly(Array.FindIndex(Languages, language => language.Folder == Language.Current));

    void OnValueChanged(int index)
    {
        var language = Languages[index].Folder;
        SpokenLanguage.Keep(language);
        Scene.Display.SetLanguage(language);
        Events<SystemEvents>().SystemLanguageChanged?.Invoke(language);
    }
}

/// <summary>Speaks the language that was chosen on this device from the first word on, else that of the system.</summary>
public sealed class SpokenLanguage : ServiceProvider
{
    const string Key = "Language";

    public static void Keep(string language)
    {
        Service<Preferences>().SetString(Key, language);
        Service<Preferences>().Save();
    }

    public override void RegisterService(IServiceLocator locator) => Language.Use(locator.Get<Preferences>().GetString(Key));
}
