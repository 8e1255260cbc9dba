namespace Game;

// What the home room shows of the account. Its numbers are labels that follow the record by themselves.

/// <summary>The first steps hold the player's numbers back.</summary>
public sealed class GeneralAccountInterfaceActivator() : EventHider<GlobalUIEvents>((ui, show) => ui.SetGeneralAccountInterfaceActive += show);

public sealed class HomeStarButton() : EventButton<RoomEvents>(room => room.HomeStarButtonPressed?.Invoke());

/// <summary>Shows and hides the number on the experience bar.</summary>
public sealed class AccountExperienceButton : UIButtonActor
{
    public required SceneObject accountExperience { get; init; }

    protected override void OnClick() => accountExperience.Hidden = !accountExperience.Hidden;
}

/// <summary>Tells what a level brings: the given one, else the player's next.</summary>
public sealed class NextLevelInfoButton(uint level = 0) : UIButtonActor
{
    protected override void OnClick()
    {
        var shown = level > 0 ? level : Service<HomeAccountDataProvider>().Data?.Level ?? 0;
        Events<LevelInfoWindowEvents>().OpenWindow?.Invoke(shown);
    }
}

public sealed class CloseLevelInfoWindowButton() : EventButton<LevelInfoWindowEvents>(levels => levels.CloseWindow?.Invoke());

/// <summary>Reminds a guest that the account has no name and password yet.</summary>
public sealed class AccountNotifier() : EventNotifier<SettingsWindowEvents>((settings, show) => settings.SetAccountNotifierActive += show);
