using System.Numerics;

namespace Game;

/// <summary>
/// Slides its object to its place and away again, where it is hidden. While it is under way it listens to nobody who wants it
/// elsewhere.
/// </summary>
public sealed class PanelMover : Component
{
    Vector2 target;

    /// <summary>From its place to where it waits.</summary>
    public required Vector2 relativeSource { get; init; }

    /// <summary>Seconds, in both directions.</summary>
    public float showDuration { get; init; } = 0.25f;
    public bool hideAtStart { get; init; } = true;

    /// <summary>Changes at the end of a way.</summary>
    public bool IsVisible { get; private set; }

    /// <param name="onComplete">Runs when it has arrived; not at all when it stood there already.</param>
    public void ShowAnimated(Action? onComplete = null) => Slide(true, onComplete);

    /// <inheritdoc cref="ShowAnimated"/>
    public void HideAnimated(Action? onComplete = null) => Slide(false, onComplete);

    protected override void Created()
    {
        target = Transform.AnchoredPosition;
        IsVisible = !hideAtStart;
        Owner.Hidden = hideAtStart;
        if (hideAtStart) Transform.AnchoredPosition = target + relativeSource;
    }

    void Slide(bool isVisible, Action? onComplete)
    {
        if (isVisible == IsVisible) return;
        Owner.Hidden = false;
        var (start, end) = (Transform.AnchoredPosition, isVisible ? target : target + relativeSource);
        Scene.Tweens.Run(Owner, showDuration, share => Transform.AnchoredPosition = Vector2.Lerp(start, end, share), () =>
        {
            IsVisible = isVisible;
            Owner.Hidden = !isVisible;
            onComplete?.Invoke();
        });
    }
}
