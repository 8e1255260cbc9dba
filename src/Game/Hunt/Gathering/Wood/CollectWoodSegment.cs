using System.Numerics;

namespace Game;

/// <summary>One coloured piece of the trunk. Its template is as large as the whole trunk.</summary>
public sealed class CollectWoodSegment : PoolObjectTemplate
{
    Vector2? _originalSizeDelta;

    public required Image image { get; init; }
    public required Image rim { get; init; }

    /// <summary>Glitters on the special segment.</summary>
    public required SceneObject glitter { get; init; }

    public required ZoneReward reward { get; init; }

    public Transform rectTransform => Transform;
    public Vector2 originalSizeDelta => _originalSizeDelta ??= Transform.SizeDelta;

    public override void Revive()
    {
        _originalSizeDelta ??= Transform.SizeDelta;
        base.Revive();
    }
}
