namespace Game;

/// <summary>How far the newest weed has grown.</summary>
public sealed class WeedProgressBar : GameComponent
{
    public required Frame fillerImage { get; init; }

    protected override void Created() => Events<GatherWeedEvents>().WeedGrowProgress += progress => fillerImage.FillAmount = progress;
}
