namespace Game;

/// <summary>Shows the player tree's button as by day or by night. The server tells it together with the time until the next party.</summary>
public sealed class WorldTreeButtonIconChanger : GameComponent
{
    public required Image treeButton { get; init; }
    public required Picture dayIcon { get; init; }
    public required Picture nightIcon { get; init; }

    protected override void Created()
    {
        treeButton.Picture = nightIcon;
        LocalHub.EvtOnPrizePartyTimerSet += (_, treeActive) => treeButton.Picture = treeActive ? dayIcon : nightIcon;
    }
}
