namespace Game;

/// <summary>A topic that comes by itself, once for each player on this device. The help button does not open it.</summary>
public abstract class SchoolHelpGroup(string _playerPrefsKey, Func<TutorialContextCheck[]> createContextChecks)
    : ContextHelpGroup(createContextChecks)
{
    static Preferences Store => Service<Preferences>();

    /// <summary>Lets the topic come once more.</summary>
    public void Forget()
    {
        Store.Delete(GenerateKey());
        Store.Save();
    }

    /// <summary>Keeps the topic from coming again.</summary>
    public void Remember()
    {
        Store.SetInt(GenerateKey(), 1);
        Store.Save();
    }

    public override void BreakOff()
    {
        if (IsSpeaking) Forget();
        base.BreakOff();
    }

    protected sealed override void OnContextHelpButtonPressed() { }

    /// <returns>Whether the topic is shown now. It is remembered only then.</returns>
    protected bool ShowOnce()
    {
        if (Account is null || IsAlreadyShown() || !TryStart()) return false;
        Remember();
        return true;
    }

    bool IsAlreadyShown()
    {
        var isShown = Store.Has(GenerateKey());
        Debug.Log(this, $"Key found: {isShown}");
        return isShown;
    }

    string GenerateKey()
    {
        var key = $"{Account?.Id}_{_playerPrefsKey}";
        Debug.Log(this, $"userPlayerPrefsKey={key}");
        return key;
    }
}

/// <summary>For developers: lets the chosen topics come again after each login.</summary>
public sealed class SchoolTutorialTestScript : GameComponent
{
    public required SchoolHelpGroup _existence { get; init; }
    public required SchoolHelpGroup _creation { get; init; }
    public required SchoolHelpGroup _postCreation { get; init; }

    public bool ClearExistencePlayerPrefs { get; init; }
    public bool ClearCreationJoiningPlayerPrefs { get; init; }
    public bool ClearPostCreationPlayerPrefs { get; init; }

    protected override void Created() => Events<SystemEvents>().AccountDataAvailable += _ =>
    {
        if (ClearExistencePlayerPrefs) _existence.Forget();
        if (ClearCreationJoiningPlayerPrefs) _creation.Forget();
        if (ClearPostCreationPlayerPrefs) _postCreation.Forget();
    };
}
