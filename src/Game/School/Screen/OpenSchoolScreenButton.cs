namespace Game;

/// <summary>Lets the school's help explain itself first, which then leads to the screen. Without any help it leads there at once.</summary>
public sealed class OpenSchoolScreenButton : UIButtonActor
{
    protected override void OnClick()
    {
        if (Events<SchoolEvents>().CheckSchoolTutorial is { } check) check();
        else Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(SchoolGameContext), 0);
    }
}

/// <summary>Marks the button while the player could have a school and has none.</summary>
public sealed class SchoolNotiier() : EventNotifier<SchoolEvents>((school, show) => school.SetSchoolNotifier += show);

public sealed class SchoolScreenButtonHider() : EventHider<SchoolEvents>((school, show) => school.SetSchoolScreenButtonActive += show);
