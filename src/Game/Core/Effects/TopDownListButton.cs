namespace Game;

/// <summary>A scroll arrow for a list without a scroll bar. Shows whether the list can scroll further in the arrow's direction.</summary>
public sealed class TopDownListButton : UIButtonActor, ILastStep
{
    const float scrollSizeRatio = 0.9f, scrollEpsilon = 0.01f;

    public required ScrollRect scroll { get; init; }
    public required bool IsDown { get; init; }

    /// <summary>The picture while the list can scroll further.</summary>
    public Picture SelectedSprite { get; init; } = Art.Ui.Kit.Plaque;

    /// <summary>The picture at the end of the list; null hides the whole button there.</summary>
    public Picture? UnselectedSprite { get; init; }

    /// <summary>Distance scrolled per click, as a fraction of the whole scroll range.</summary>
    public float OnClickScrollDistance { get; init; } = 0.1f;

    Image TargetImage => field ??= Owner.Get<Image>();
    bool IsScrollable => scroll.VisibleShare.Y <= scrollSizeRatio;

    public void ClickScroll()
    {
        if (!IsScrollable) return;
        var place = scroll.NormalizedPosition;
        scroll.NormalizedPosition = place with { Y = Math.Clamp(place.Y + (IsDown ? -OnClickScrollDistance : OnClickScrollDistance), 0, 1) };
    }

    public void CheckAndSwap()
    {
        var canScroll = IsScrollable && (IsDown ? scroll.NormalizedPosition.Y > scrollEpsilon : scroll.NormalizedPosition.Y <= 1 - scrollEpsilon);
        TargetImage.Picture = canScroll ? SelectedSprite : UnselectedSprite;
        Owner.Untouchable = TargetImage.Picture is null;
        Owner.Opacity = Owner.Untouchable ? 0 : 1;
    }

    protected override void OnClick() => ClickScroll();

    void ILastStep.LastStep() => CheckAndSwap();
}
