namespace Game;

public sealed class EntityInstancePresenter_WorldmapCloud : EntityInstancePresenter<WorldmapCloud>;

public sealed class SpriteProvider_WorldmapCloud() : SpriteProviderGeneric<WorldmapCloud>(Choose)
{
    static string Choose(WorldmapCloud cloud)
    {
        var pictures = Settings<WorldMapCloudsAsset>().cloudSprites;
        return pictures[WorldmapCloudEntityInstance.RandomFor(cloud).Next(pictures.Length)];
    }
}

/// <summary>Covers a locked sector. The cloud over the crafting sector also shows the level that unlocks it.</summary>
public sealed class WorldmapCloudEntityInstance : WorldEntityInstance<EntityInstancePresenter_WorldmapCloud, SpriteProvider_WorldmapCloud>
{
    protected override EntityComponent[] Behaviour() =>
        [new EntityComponent_CloudAnimator_World(), new EntityComponent_CloudLevelPresenter_World(), new WorldInteractableControlComponent()];

    /// <summary>A generator seeded by the cloud, so that its picture, size and motion stay the same when the map is rebuilt.</summary>
    internal static Random RandomFor(WorldmapCloud cloud) => new(10 * cloud.level + (int)cloud.gameType);
}

/// <summary>Gives a cloud its size, and a looping vertical bob with random amplitude, frequency and starting direction.</summary>
public sealed class EntityComponent_CloudAnimator_World : CurveAnimator
{
    public override void Present()
    {
        var (cloud, settings) = (Entity.GetPresenterElement<WorldmapCloud>()!, Settings<WorldMapCloudsAsset>());
        var random = WorldmapCloudEntityInstance.RandomFor(cloud);
        var share = random.NextSingle();
        Transform.LocalScale *= float.Lerp(settings.minScale, settings.maxScale, cloud.gameType == WorldmapGameType.Crafting ? 1 : share);

        var frequency = float.Lerp(settings.minFrequency, settings.maxFrequency, random.NextSingle());
        var amplitude = float.Lerp(settings.minAmplitude, settings.maxAmplitude, random.NextSingle()) * (1 - 2 * random.Next(2));
        var quarter = MathF.Tau / frequency / 4;
        var bob = new Curve((0, 0), (quarter, amplitude), (2 * quarter, 0), (3 * quarter, -amplitude), (4 * quarter, 0));
        animationCurve.Clip = new("Drift", new Track(Channel.Y, bob)) { Loops = true };
    }
}

/// <summary>Labels the middle cloud of a level with a star and the level's number, or with a plate if the level is not released yet.</summary>
public sealed class EntityComponent_CloudLevelPresenter_World : EntityAddition<WorldmapCloud>
{
    public EntityComponent_CloudLevelPresenter_World() : base(Sign) => layer = Clouds.levelTextLayer;

    static WorldMapCloudsAsset Clouds => Settings<WorldMapCloudsAsset>();

    static SceneObject? Sign(WorldmapCloud cloud) => cloud.gameType != WorldmapGameType.Crafting ? null : cloud.levelPresentation switch
    {
        LevelPresentation.NotTransparentStar => Star(cloud.level, Clouds.notTransparentStar),
        LevelPresentation.TransparentStar => Star(cloud.level, Clouds.transparentStar),
        LevelPresentation.Text => AvailableSoonPad(),
        _ => null,
    };

    static SceneObject Star(int level, float opacity)
    {
        var star = Image(Art.Ui.Kit.Star, 150).InWorld()[Label($"{level}", Skin.Price with { Size = 58, OutlineWidth = 9 }).At(Middle, 0, 8)];
        star.Opacity = opacity;
        return star;
    }

    static SceneObject AvailableSoonPad() =>
        Image(Art.Ui.Map.PlateSoon).InWorld()[FittedLabel(Terms.Screens.Worldmap_AvailableSoonText, Skin.Caption, margin: 30).At(Middle, 0, 18)];
}

// The clouds on the map.
public sealed class EntityInstanceSubitemExtractor_Worldmap_WorldmapCloud : EntityInstanceSubitemExtractor<Worldmap, WorldmapCloud>
{
    public override IEnumerable<IEnumerable<WorldmapCloud>?> Subitems(Worldmap? map) =>
        WorldmapEntityInstance.Games.Select(game => map?.gameClouds.Where(cloud => cloud.gameType == game));
}

public class EntityInstanceContainer_WorldmapCloud : EntityInstanceContainer<WorldmapCloud>
{
    public WorldmapGameType gameType { get; init; }
    public override string LayoutContainerPath => EntityPaths.LayoutPath(gameType);

    /// <summary>The slots of the sectors, raised above the sectors of all games.</summary>
    public override EntityLayoutContainer LayoutContainer
    {
        get
        {
            var layout = base.LayoutContainer;
            foreach (var slot in layout.Container) slot.Layer += WorldmapEntityInstance.Games.Length;
            return layout;
        }
    }

    public override ushort ClassOf(WorldmapCloud cloud) => cloud.level;
}

public sealed class EntityInstanceCollection_WorldmapCloud_WorldmapCloudEntityInstance
    : EntityInstanceCollection<WorldmapCloud, WorldmapCloudEntityInstance>;
