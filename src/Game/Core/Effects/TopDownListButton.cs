namespace Game;

/// <summary>An arrow at one end of a list that has no bar. It is there while the list goes on behind that end.</summary>
public sealed class TopDownListButton : UIButtonActor, ILastStep
{
    const float scrollSizeRatio = 0.9f, scrollEpsilon = 0.01f;

    public required ScrollRect scroll { get; init; }
    public required bool IsDown { get; init; }

    /// <summary>How far one press goes, as a share of the way through the list.</summary>
    public float OnClickScrollDistance { get; init; } = 0.1f;

    bool GoesOn =>
        scroll.VisibleShare.Y <= scrollSizeRatio
        && (IsDown ? scroll.NormalizedPosition.Y > scrollEpsilon : scroll.NormalizedPosition.Y <= 1 - scrollEpsilon);

    protected override void OnClick()
    {
        var place = scroll.NormalizedPosition;
        scroll.NormalizedPosition = place with { Y = Math.Clamp(place.Y + (IsDown ? -OnClickScrollDistance : OnClickScrollDistance), 0, 1) };
    }

    void ILastStep.LastStep()
    {
        var goesOn = GoesOn;
        Owner.Opacity = goesOn ? 1 : 0;
        Owner.Untouchable = !goesOn;
    }
}
