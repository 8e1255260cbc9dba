namespace Game;

// The buttons of the shaft, and what locks, hides or shows them.

public sealed class ShaftEventButton() : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.ShaftEventButtonClicked?.Invoke());
public sealed class ShaftEventCloseButton() : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.ShaftEventCloseButtonClicked?.Invoke());
public sealed class ClaimShaftProfitButton() : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.ClaimShaftProfitButtonClicked?.Invoke());
public sealed class ShaftEventRefreshInfoButton() : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.RefreshInfo?.Invoke());
public sealed class ShaftEventUpgradePickaxeButton() : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.UpgradePickaxe?.Invoke());
public sealed class ShaftRatingButton() : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.ShowRating?.Invoke());
public sealed class ShaftEventHintButton() : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.ShaftEventHintButtonClicked?.Invoke());
public sealed class ShaftEventOpenContextHelpButton() : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.OpenContextHelp?.Invoke());
public sealed class ShaftEventInviteParticipantsButton() : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.InviteParticipants?.Invoke());

public sealed class ShaftEventButtonInterfaceActivator()
    : EventHider<ShaftEventInterfaceEvents>((shaft, show) => shaft.SetShaftEventButtonInterfaceActive += show);

public sealed class ShaftEventCloseButtonInterfaceActivator()
    : EventHider<ShaftEventInterfaceEvents>((shaft, show) => shaft.SetShaftEventCloseButtonInterfaceActive += show);

/// <summary>Locks the refresh button for a while after each refresh.</summary>
public sealed class ShaftEventRefreshInfoButtonDeactivator : GameComponent
{
    Routine? locking;

    /// <summary>In seconds.</summary>
    public float disablePeriod { get; init; } = 10;

    Button button => field ??= Owner.Get<Button>();

    protected override void Created() => Events<ShaftEventInterfaceEvents>().RefreshInfo += () =>
    {
        if (locking is not { IsRunning: true }) locking = StartRoutine(Lock());
    };

    IEnumerator<Wait> Lock()
    {
        button.Interactable = false;
        yield return Wait.Seconds(disablePeriod);
        button.Interactable = true;
    }
}
