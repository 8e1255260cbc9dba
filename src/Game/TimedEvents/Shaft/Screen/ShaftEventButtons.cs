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

public sealed class ShaftEventRefreshInfoButtonDeactivator()
    : ButtonPause<ShaftEventInterfaceEvents>((shaft, pause) => shaft.RefreshInfo += pause);
