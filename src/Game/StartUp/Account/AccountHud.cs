using SkiaSharp;

namespace Game;

// The account's controls in the home room.

/// <summary>Hides the account display during the tutorial.</summary>
public sealed class GeneralAccountInterfaceActivator() : EventHider<GlobalUIEvents>((ui, show) => ui.SetGeneralAccountInterfaceActive += show);

public sealed class HomeStarButton() : EventButton<RoomEvents>(room => room.HomeStarButtonPressed?.Invoke());

/// <summary>Shows and hides the number on the experience bar.</summary>
public sealed class AccountExperienceButton : UIButtonActor
{
    bool isExperienceVisible = true;

    public required Text accountExperience { get; init; }
    public SKColor normalColor { get; init; } = new(255, 235, 4);

    protected override void OnClick()
    {
        isExperienceVisible = !isExperienceVisible;
        accountExperience.Color = isExperienceVisible ? normalColor : SKColors.Empty;
    }
}

/// <summary>Opens the level info window for the given level, or for the player's current level if that is 0.</summary>
public sealed class NextLevelInfoButton(uint level = 0) : UIButtonActor
{
    protected override void OnClick()
    {
        var shown = level > 0 ? level : Account?.Level ?? 0;
        Events<LevelInfoWindowEvents>().OpenWindow?.Invoke(shown);
    }
}

public sealed class CloseLevelInfoWindowButton() : EventButton<LevelInfoWindowEvents>(levels => levels.CloseWindow?.Invoke());

/// <summary>Badge that reminds a guest to register.</summary>
public sealed class AccountNotifier() : EventNotifier<SettingsWindowEvents>((settings, show) => settings.SetAccountNotifierActive += show);
