using System.Numerics;
using SkiaSharp;

namespace Game;

/// <summary>One zone of a target, as a ring from the pool. Unused: the target is one picture.</summary>
public sealed class CollectMetalRing : PoolObjectTemplate
{
    public required Image image { get; init; }

    public void Setup(SceneObject parent, Vector3 scale, SKColor color)
    {
        Owner.SetParent(parent, keepPlace: false);
        (Transform.LocalPosition, Transform.LocalScale) = (Vector3.Zero, scale);
        image.Color = color;
    }
}

/// <summary>Shapes the template of a <see cref="CollectMetalRing"/> between an outer and an inner line.</summary>
public sealed class RingPrefabSettings : GameComponent
{
    const float _minRealThickness = -71, _maxRealThickness = 0;

    float _realThickness = -50;

    public float circleRadius { get; set; } = 100;

    /// <summary>In per cent.</summary>
    public float circleThickness { get; set; } = 50;
    public SKColor circleColor { get; set; } = SKColors.White;

    public required SceneObject outerLine { get; init; }
    public required SceneObject innerLine { get; init; }
    public required SceneObject ringRect { get; init; }
    public required Image ringImage { get; init; }

    public void SetCircleRadius() => outerLine.Transform.SizeDelta = ringRect.Transform.SizeDelta = new(2 * circleRadius);

    /// <summary>Insets the inner line, which is stretched over the ring.</summary>
    public void SetCircleThickness()
    {
        _realThickness = float.Lerp(_minRealThickness, _maxRealThickness, circleThickness / 100);
        innerLine.Transform.SizeDelta = new(-2 * _realThickness);
        innerLine.Transform.AnchoredPosition = Vector2.Zero;
    }

    public void SetCircleColor() => ringImage.Color = circleColor;
}
