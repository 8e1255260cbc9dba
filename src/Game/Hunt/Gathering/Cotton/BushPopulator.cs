using System.Numerics;

namespace Game;

/// <summary>Covers the bush with cotton. The sprite on its own object is as large as the bush and marks the area.</summary>
public sealed class BushPopulator : GameComponent
{
    /// <summary>The width of the marks on the sprouts, in pixels of the land.</summary>
    const float RewardWidth = 88;

    readonly List<CottonSprout> sprouts = [];
    UserMaterialReward[] rewards = [];

    /// <summary>The share of the area, in both directions, on which cotton grows.</summary>
    public float innerSproutAreaFactor { get; init; } = 0.75f;
    public required Sprite bushImage { get; init; }

    static CollectCottonSettings Settings => Service<UniversalSOProvider>().Get<CollectCottonSettings>();

    protected override void Created()
    {
        var cotton = Events<CollectCottonEvents>();
        cotton.OpenGame += () =>
        {
            while (sprouts.Count > 0) Remove(sprouts[^1]);
            Populate();
        };
        cotton.StartGame += Populate;
        cotton.RemoveSproutId += id =>
        {
            if (sprouts.Find(sprout => sprout.Id == id) is { } sprout) Remove(sprout);
        };
        Events<GameContextEvents>().ActivateGameContext += (name, level) =>
        {
            if (name != nameof(CollectCottonGameContext)) return;
            if (Array.Find(Settings.cottonLevels, bush => bush.level == (byte)level) is { } bush) bushImage.Picture = bush.sprite;
        };
    }

    /// <summary>Marks the sprouts with what they give.</summary>
    public void ShowRewards(UserMaterialReward[] newRewards)
    {
        rewards = newRewards;
        foreach (var sprout in sprouts)
            sprout.Reward.Show(
                Array.Find(rewards, reward => reward.ZoneId == sprout.ZoneId),
                RewardWidth / Sprite.PixelsPerUnit / sprout.Transform.LocalScale.X);
    }

    void Remove(CottonSprout sprout)
    {
        sprouts.Remove(sprout);
        Service<UniversalObjectPool>().PutObject(sprout);
    }

    /// <summary>Lets new cotton grow once all of it has been picked.</summary>
    void Populate()
    {
        if (sprouts.Count > 0) return;
        var (points, kinds) = (Points(), Settings.cottonSproutParams);
        for (var id = 0; id < Settings.sproutCount; id++)
        {
            var (point, kind) = (Random.Shared.Next(points.Count), kinds[Random.Shared.Next(kinds.Length)]);
            var sprout = Service<UniversalObjectPool>().GetObject<CottonSprout>();
            sprout.Setup(id, Owner, new(points[point], 0), kind.scale, kind.zoneId);
            points.RemoveAt(point);
            sprouts.Add(sprout);
        }
        ShowRewards(rewards);
    }

    /// <summary>One point near the middle of each cell.</summary>
    List<Vector2> Points()
    {
        var (points, cells) = (new List<Vector2>(), new Vector2(Settings.gridXCells, Settings.gridYCells));
        var area = Owner.Get<Sprite>().Bounds.Size * innerSproutAreaFactor;
        for (var y = 0; y < Settings.gridYCells; y++)
            for (var x = 0; x < Settings.gridXCells; x++)
            {
                var scatter = new Vector2(Random.Shared.NextSingle() - 0.5f, Random.Shared.NextSingle() - 0.5f) * Settings.maxCenterDisplacement;
                points.Add(area * (new Vector2(x + 0.5f, y + 0.5f) + scatter) / cells - area / 2);
            }
        return points;
    }
}
