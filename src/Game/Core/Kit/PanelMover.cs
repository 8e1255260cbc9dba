using System.Numerics;

namespace Game;

/// <summary>
/// Slides its object between its layout position and an offset where it is hidden. A request to reverse is ignored while a slide is running.
/// </summary>
public sealed class PanelMover : Component
{
    Vector2 source, target;

    /// <summary>Offset from the shown position to the hidden position.</summary>
    public required Vector2 relativeSource { get; init; }

    /// <summary>Duration of a slide in either direction, in seconds.</summary>
    public float showDuration { get; init; } = 0.25f;
    public bool hideAtStart { get; init; } = true;

    /// <summary>Changes only when a slide has finished.</summary>
    public bool IsVisible { get; set; }

    /// <param name="onComplete">Runs when the slide ends; not called if the panel is already in the requested state.</param>
    public void ShowAnimated(Action? onComplete = null) => Slide(true, onComplete);

    /// <inheritdoc cref="ShowAnimated"/>
    public void HideAnimated(Action? onComplete = null) => Slide(false, onComplete);

    protected override void Created()
    {
        target = Transform.AnchoredPosition;
        source = target + relativeSource;
        IsVisible = !hideAtStart;
        Owner.Hidden = hideAtStart;
        if (hideAtStart) Transform.AnchoredPosition = source;
    }

    void Slide(bool isVisible, Action? onComplete)
    {
        if (isVisible == IsVisible) return;
        Owner.Hidden = false;
        var (start, end) = (Transform.AnchoredPosition, isVisible ? target : source);
        Scene.Tweens.Run(Owner, showDuration, share => Transform.AnchoredPosition = Vector2.Lerp(start, end, share), () =>
        {
            IsVisible = isVisible;
            Owner.Hidden = !isVisible;
            onComplete?.Invoke();
        });
    }
}
