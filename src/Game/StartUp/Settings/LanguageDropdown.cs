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
