namespace Game;

/// <summary>Tells that the shaft is closed and what the player gets. Claiming is the only way on.</summary>
public sealed class ShaftEventFinishedWindow() : ShaftSumWindow(
    (shaft, open) => shaft.OpenShaftEventFinishedWindow += open, (shaft, close) => shaft.CloseShaftEventFinishedWindow += close)
{
    bool isDue;

    public required UIGenericDataControlBlock profitMessage { get; init; }

    protected override void Created()
    {
        base.Created();
        LocalHub.EvtOnShaftEventFinished += OnShaftEventFinished;
        News.ShowAtHome(
            () => isDue, () => Events<ShaftEventInterfaceEvents>().OpenShaftEventFinishedWindow?.Invoke(),
            alsoAt: new GameContextCheck<ShaftEventGameContext>());
    }

    protected override void Open()
    {
        isDue = false;
        base.Open();
    }

    /// <summary>The next login brings the profit again.</summary>
    protected override void LoggedOut()
    {
        isDue = false;
        base.LoggedOut();
    }

    void OnShaftEventFinished(long eventId, MultiCurrency profit)
    {
        isDue = !element.IsVisible;
        Debug.Log(this, $"message='{Show(profitMessage, Terms.UI.ShaftEventFinishedWindow_Message, profit, "0.###")}'");
    }
}
