namespace Game;

/// <summary>Tells each player once that schools exist. The button to the school asks for it first, and it then leads there.</summary>
public sealed class ContextHelpGroup_SchoolTutorial_ExistenceNotification()
    : SchoolHelpGroup("SchoolTutorial_ExistenceNotification", () => [new RoomInteriorContextCheck()])
{
    bool schoolBecameAvailable;

    protected override void Created()
    {
        base.Created();
        Events<SchoolEvents>().SchoolBecameAvailable += OnSchoolBecameAvailable;
        Events<SchoolEvents>().CheckSchoolTutorial += OnCheckSchoolTutorial;
        Events<SystemEvents>().AccountDataUnavailable += () => schoolBecameAvailable = false;
    }

    protected override void OnRead() => Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(SchoolGameContext), 0);

    void OnSchoolBecameAvailable(bool access)
    {
        schoolBecameAvailable = access;
        Debug.Log(this, $"School became available: {access}");
    }

    void OnCheckSchoolTutorial()
    {
        Debug.Log(this, "Checking");
        if (IsSpeaking) return; // a second press of the button
        if (schoolBecameAvailable && ShowOnce())
        {
            Debug.Log(this, "Show context help");
            return;
        }
        Debug.Log(this, "Activating school context");
        OnRead();
    }
}

/// <summary>Tells a player without a school, on the school's screen, how to come by one.</summary>
public sealed class ContextHelpGroup_SchoolTutorial_CreationJoiningPossibility()
    : SchoolHelpGroup("SchoolTutorial_CreationJoiningPossibility", static () => [])
{
    bool _schoolIsAvailable;

    protected override void Created()
    {
        base.Created();
        Events<SchoolEvents>().SchoolBecameAvailable += access => _schoolIsAvailable = access;
        Events<SystemEvents>().AccountDataUnavailable += () => _schoolIsAvailable = false;
        Events<GameContextEvents>().GameContextActivated += (name, _) =>
        {
            if (name == nameof(SchoolGameContext) && _schoolIsAvailable) ShowOnce();
        };
    }
}

/// <summary>
/// Tells a new member what a school needs. A player who is accepted while another screen is open is told on the next visit to the school.
/// </summary>
public sealed class ContextHelpGroup_SchoolTutorial_PostCreationJoiningInstructions()
    : SchoolHelpGroup("SchoolTutorial_PostCreationJoiningInstructions", () => [new GameContextCheck<SchoolGameContext>()])
{
    bool isDue;

    protected override void Created()
    {
        base.Created();
        Events<SchoolEvents>().SchoolCreated += OnSchoolFound;
        Events<SchoolEvents>().MeAdded += OnSchoolFound;
        Events<SystemEvents>().AccountDataUnavailable += () => isDue = false;
        Events<GameContextEvents>().GameContextActivated += (_, _) => ShowIfDue();
    }

    void OnSchoolFound()
    {
        isDue = true;
        ShowIfDue();
    }

    void ShowIfDue()
    {
        if (isDue) ShowOnce();
    }
}
