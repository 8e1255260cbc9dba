namespace Game;

/// <summary>A scroll arrow for a list without a scroll bar. Visible only while the list can scroll further in the arrow's direction.</summary>
public sealed class TopDownListButton : UIButtonActor, ILastStep
{
    const float scrollSizeRatio = 0.9f, scrollEpsilon = 0.01f;

    public required ScrollRect scroll { get; init; }
    public required bool IsDown { get; init; }

    /// <summary>Distance scrolled per click, as a fraction of the whole scroll range.</summary>
    public float OnClickScrollDistance { get; init; } = 0.1f;

    bool CanScroll =>
        scroll.VisibleShare.Y <= scrollSizeRatio
        && (IsDown ? scroll.NormalizedPosition.Y > scrollEpsilon : scroll.NormalizedPosition.Y <= 1 - scrollEpsilon);

    protected override void OnClick()
    {
        var place = scroll.NormalizedPosition;
        scroll.NormalizedPosition = place with { Y = Math.Clamp(place.Y + (IsDown ? -OnClickScrollDistance : OnClickScrollDistance), 0, 1) };
    }

    void ILastStep.LastStep()
    {
        var canScroll = CanScroll;
        Owner.Opacity = canScroll ? 1 : 0;
        Owner.Untouchable = !canScroll;
    }
}
