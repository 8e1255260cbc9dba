namespace Game;

/// <summary>Tells that the shaft is closed and what the player gets. Claiming is the only way on.</summary>
public sealed class ShaftEventFinishedWindow() : ShaftSumWindow(
    (shaft, open) => shaft.OpenShaftEventFinishedWindow += open, (shaft, close) => shaft.CloseShaftEventFinishedWindow += close)
{
    public required UIGenericDataControlBlock profitMessage { get; init; }

    protected override void Created()
    {
        base.Created();
        Service<ILocalHub>().EvtOnShaftEventFinished += OnShaftEventFinished;
    }

    void OnShaftEventFinished(long eventId, MultiCurrency profit) =>
        Debug.Log(this, $"message='{Show(profitMessage, Terms.UI.ShaftEventFinishedWindow_Message, profit, "0.###")}'");
}
