namespace Game;

/// <summary>Shows the progress of the growing weed, or that there is no room for one.</summary>
public sealed class WeedProgressBar : GameComponent
{
    public required Frame fillerImage { get; init; }
    public required Text fullText { get; init; }

    /// <summary>Tells how to make room when the player waters in vain.</summary>
    public required Remark remark { get; init; }

    protected override void Created()
    {
        var field = Events<GatherWeedEvents>();
        field.WeedGrowProgress += progress => fillerImage.FillAmount = progress;
        field.FieldFull += on => fullText.Content = on ? Terms.Screens.GatherWeeds_FullText : "";
        field.WateredInVain += () => remark.Say(Terms.Screens.GatherWeeds_WateredInVainText);
    }
}
