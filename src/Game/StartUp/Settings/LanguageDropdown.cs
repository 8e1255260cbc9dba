namespace Game;

/// <summary>Lists the languages by their native names. A choice takes effect at once.</summary>
public sealed class LanguageDropdown : GameComponent
{
    Dropdown Dropdown => field ??= Owner.Get<Dropdown>();

    public static Term[] Names => [.. Language.All.Select(language => (Term)Language.NameOf(language))];

    protected override void Created()
    {
        Events<SettingsWindowEvents>().OpenSettingsWindow += ShowCurrent;
        Dropdown.Changed.AddListener(OnValueChanged);
        ShowCurrent();
    }

    void ShowCurrent() => Dropdown.SetQuietly(Language.All.ToList().IndexOf(Language.Current));

    void OnValueChanged(int index)
    {
        var language = Language.All[index];
        StoredLanguage.Save(language);
        Scene.Display.SetLanguage(language);
        Events<SystemEvents>().SystemLanguageChanged?.Invoke(language);
    }
}

/// <summary>Applies the language stored on this device, or else the system's, before any text is shown.</summary>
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
