using System.Numerics;

namespace Game;

/// <summary>The trunk with its coloured segments, and the axe that swings up and down beside it.</summary>
public sealed class CollectWoodTrunk : GameComponent
{
    /// <summary>Seconds from the beginning of the strike until the axe is in the wood.</summary>
    const float BiteTime = 0.16f;

    const float LargestReward = 72;

    readonly List<CollectWoodSegment> segments = [];
    readonly List<SegmentChance> chances = [];

    /// <summary>From 1 at the top to -1 at the bottom.</summary>
    float axePosition;

    /// <summary>In radians. The next swing goes on where the last one was stopped.</summary>
    float phase;
    UserMaterialReward[] rewards = [];
    Routine? swing;

    /// <param name="chance">The share of the trunk's height.</param>
    /// <param name="zoneId">The type of the wood.</param>
    public sealed record SegmentChance(float chance, int zoneId);

    /// <summary>Holds the segments.</summary>
    public required SceneObject colorZones { get; init; }

    /// <summary>Stands with the middle of its edge at the height that counts.</summary>
    public required SceneObject axeImage { get; init; }
    public required ClipPlayer axeAnimation { get; init; }
    public required ParticleSystem splinters { get; init; }

    // The ends of the swing, as shares of the trunk's height from its middle.
    public float topAxePosition { get; init; } = 0.5f;
    public float bottomAxePosition { get; init; } = -0.5f;

    static CollectWoodSettings Settings => Service<UniversalSOProvider>().Get<CollectWoodSettings>();

    protected override void Created()
    {
        var wood = Events<CollectWoodEvents>();
        wood.OpenGame += Setup;
        wood.CloseGame += OnCloseGame;
        wood.MovePointer += OnMovePointer;
    }

    /// <summary>Builds the trunk of a game level.</summary>
    public void Setup(int level)
    {
        foreach (var segment in segments) Service<UniversalObjectPool>().PutObject(segment);
        segments.Clear();
        chances.Clear();
        Debug.Log(this, $"Setting {Settings.regularWoodTypes.Length} wooden segments");
        var (top, height) = (0.5f, Settings.regularWoodTypes.Sum(type => type.chance));
        foreach (var type in Settings.regularWoodTypes)
        {
            if (type.type != Settings.centralWoodSegmentType) Add(type, type.chance);
            else AddCentral(type);
        }
        PlaceAxe(Transform.Size.Y);
        ShowRewards(rewards);

        void Add(WoodType type, float chance)
        {
            if (chance <= 0) return;
            AddSegment(type, chance / height, top, level);
            top -= chance / height;
        }

        void AddCentral(WoodType central)
        {
            var special = Settings.specialWoodType;
            var rest = Math.Max(0, central.chance - special.chance);
            var offset = (2 * Random.Shared.NextSingle() - 1) * Settings.specialWoodTypeDistance;
            var above = Math.Clamp(rest / 2 - offset, 0, rest);
            Add(central, above);
            Add(special, special.chance);
            Add(central, rest - above);
        }
    }

    /// <summary>Marks the segments with what they give.</summary>
    public void ShowRewards(UserMaterialReward[] newRewards)
    {
        rewards = newRewards;
        for (var i = 0; i < segments.Count; i++)
        {
            var reward = Array.Find(rewards, reward => reward.ZoneId == chances[i].zoneId);
            segments[i].reward.Show(reward, Math.Min(LargestReward, segments[i].Transform.Size.Y - 4));
        }
    }

    /// <summary>The type of the wood beside the axe; 0 at the very bottom.</summary>
    public byte HitZone()
    {
        var (height, upper) = ((axePosition + 1) / 2, 1f);
        foreach (var (chance, zoneId) in chances)
        {
            if (height > upper - chance && height <= upper) return (byte)zoneId;
            upper -= chance;
        }
        return 0;
    }

    void AddSegment(WoodType type, float share, float top, int level)
    {
        var segment = Service<UniversalObjectPool>().GetObject<CollectWoodSegment>();
        var whole = segment.originalSizeDelta;
        segment.Owner.SetParent(colorZones, keepPlace: false);
        segment.Owner.SiblingIndex = 0; // its top lies under the rim of the piece above
        segment.rectTransform.SizeDelta = whole with { Y = whole.Y * share };
        segment.rectTransform.LocalPosition = new(0, whole.Y * (top - share / 2), 0);
        segment.image.Transform.LocalPosition = -segment.rectTransform.LocalPosition; // the grain runs on through the whole trunk
        segment.image.Color = segment.rim.Color =
            Settings.segmentsColors[Math.Clamp(type.type + ColorOffset(level) - 1, 0, Settings.segmentsColors.Length - 1)];
        segment.glitter.Active = type.type == Settings.specialWoodType.type;
        segments.Add(segment);
        chances.Add(new(share, type.type));
    }

    static int ColorOffset(int level) => Array.FindIndex(Settings.woodLevels, tree => tree.level == level);

    void OnCloseGame()
    {
        StopRoutines();
        axeAnimation.Stop(); // puts the axe back
        swing = null;
    }

    void OnMovePointer(bool on)
    {
        if (on == swing is not null) return;
        if (on) swing = StartRoutine(Swing());
        else
        {
            swing!.Stop();
            swing = null;
            StartRoutine(Strike());
        }
    }

    IEnumerator<Wait> Swing()
    {
        var height = Transform.Size.Y;
        while (true)
        {
            yield return Wait.Frame;
            var velocity = float.Lerp(Settings.minimumVelocity, Settings.maximumVelocity, Random.Shared.NextSingle());
            phase = (phase + velocity * Scene.Clock.Delta) % MathF.Tau;
            PlaceAxe(height);
        }
    }

    void PlaceAxe(float height)
    {
        axePosition = MathF.Cos(phase);
        var place = axeImage.Transform.LocalPosition;
        place.Y = float.Lerp(bottomAxePosition, topAxePosition, (axePosition + 1) / 2) * height;
        axeImage.Transform.LocalPosition = place;
    }

    IEnumerator<Wait> Strike()
    {
        axeAnimation.Play();
        yield return Wait.Seconds(BiteTime);
        splinters.Transform.WorldPosition = splinters.Transform.WorldPosition with { Y = axeImage.Transform.WorldPosition.Y };
        splinters.Play();
        yield return Wait.Until(() => !axeAnimation.IsPlaying);
        Events<CollectWoodEvents>().TargetZoneHit?.Invoke(HitZone());
    }
}
