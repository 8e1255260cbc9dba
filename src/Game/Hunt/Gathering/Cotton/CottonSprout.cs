/*
 * A pooled sprout that carries its number, its zone and the mark for its reward. Setup must run
 * after each fetch from the pool, since it replaces what the last use left behind.
 */
using System.Numerics;

namespace Game;

/// <summary>Cotton on the bush. The claw feels its collider.</summary>
public sealed class CottonSprout : PoolObjectTemplate
{
    public required Sprite spriteRenderer { get; init; }
    public required ZoneReward Reward { get; init; }

    /// <summary>The sprout's number on its bush.</summary>
    public int Id { get; private set; }
    public int ZoneId { get; private set; }

    public void Setup(int id, SceneObject parent, Vector3 position, float scale, int zoneId)
    {
        (Id, ZoneId) = (id, zoneId);
        Owner.SetParent(parent, keepPlace: false);
        (Transform.LocalPosition, Transform.LocalScale) = (position, new(scale));
        var kinds = Service<UniversalSOProvider>().Get<CollectCottonSettings>().cottonSproutParams;
        // The first kind with this zone supplies the picture, so kinds that share a zone look
        // alike.
        if (Array.Find(kinds, kind => kind.zoneId == zoneId) is { } kind) spriteRenderer.Picture = kind.sprite;
    }
}
