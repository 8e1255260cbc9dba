namespace Game;

/// <summary>Shows the progress of the growing weed.</summary>
public sealed class WeedProgressBar : GameComponent
{
    public required Frame fillerImage { get; init; }

    protected override void Created() => Events<GatherWeedEvents>().WeedGrowProgress += progress => fillerImage.FillAmount = progress;
}
