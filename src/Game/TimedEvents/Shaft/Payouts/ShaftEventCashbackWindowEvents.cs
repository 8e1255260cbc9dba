namespace Game;

public sealed class ShaftEventCashbackWindowEvents : IEventProvider
{
    [AudioBinding] public EVEvent? OpenWindow;
    [AudioBinding] public EVEvent? CloseWindow;
    [AudioBinding] public EVEvent? Claim;

    /// <summary>Shows the next part of the refund, or closes the window after the last one.</summary>
    [AudioBinding] public EVEvent? Ok;
}

public sealed class ClaimShaftEventCashbackButton() : EventButton<ShaftEventCashbackWindowEvents>(refund => refund.Claim?.Invoke());
public sealed class OkShaftEventCashbackButton() : EventButton<ShaftEventCashbackWindowEvents>(refund => refund.Ok?.Invoke());
public sealed class CloseShaftEventCashbackWindowButton() : EventButton<ShaftEventCashbackWindowEvents>(refund => refund.CloseWindow?.Invoke());
