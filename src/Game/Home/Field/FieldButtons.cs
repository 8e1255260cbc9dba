namespace Game;

// The activators hide their buttons, mostly during the tutorial.

/// <summary>Opens the field of the player's highest game level from the home room. The other fields are reached through the world map.</summary>
public sealed class GatherWeedsButton : UIButtonActor
{
    protected override void OnClick() =>
        Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(GatherWeedsGameContext), Service<HomeAccountDataProvider>().Data?.Level ?? 1);
}

public sealed class AccelerateButton() : EventButton<GatherWeedEvents>(field => field.AccelerateWeedGrowth?.Invoke());

public sealed class AccelerateButtonActivator() : EventHider<GatherWeedEvents>((field, show) => field.SetAccelerateButtonActive += show);

public sealed class UnlockWeedPadButton() : EventButton<GatherWeedEvents>(field => field.BuyExtraGameCell?.Invoke());

public sealed class GameCellUnlockButtonActivator() : EventHider<GatherWeedEvents>((field, show) => field.SetGameCellUnlockButtonActive += show);

public sealed class PurchaseWeedPadButton() : EventButton<GatherWeedEvents>(field => field.PurchaseWeedPadButtonPressed?.Invoke());

public sealed class GetWeedPadButton() : EventButton<AdEvents>(ads => ads.GetWeedPadButtonPressed?.Invoke());

public sealed class CloseGetWeedPadWindowButton() : EventButton<GatherWeedEvents>(field => field.CloseGetWeedPadWindow?.Invoke());

/// <summary>Lets the tutorial and the context help check whether a field is open.</summary>
public sealed class GatherWeedsContextCheck : GameContextCheck<GatherWeedsGameContext>;
