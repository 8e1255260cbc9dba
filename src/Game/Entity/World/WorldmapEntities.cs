/*
 * Draws the world map as one entity with two kinds of children: buttons that enter a game, and
 * clouds over locked levels. The map entity sorts the map's sectors and clouds into one collection
 * per game, and each child then builds its picture and extras from its own record. A click on an
 * enabled button leaves through WorldMapEvents, while drags go to the map's camera component.
 * Button pictures are cached for all sectors together, and a cloud's random values depend only on
 * its level and game.
 */
using SkiaSharp;

namespace Game;

/// <summary>Shows the world map with its sectors, and clouds over the levels that are still locked.</summary>
public class WorldmapEntityPresentation : EntityPresentation<Worldmap, WorldmapEntityInstance>;

public sealed class WorldmapEntityInstance() : WorldEntityInstance<Worldmap>(EntityPaths.SpritePath)
{
    /// <summary>
    /// A sector or cloud whose game type is missing here gets no entity, because each collection
    /// below keeps just the records of one of these games.
    /// </summary>
    static readonly WorldmapGameType[] Games = [WorldmapGameType.GatherWeeds, WorldmapGameType.Crafting, WorldmapGameType.MonsterHunt];

    protected override EntityComponent[] Behaviour()
    {
        // Kept in a local because the drag callback must scroll through the same component that is
        // listed below: it passes on the picture of the entity that owns it.
        var camera = new InitialCameraSet { cameraAnchor = GlobalUIEvents.CameraPositionAnchor.Left }; // level 1 is at the left edge
        // Each game needs its own collections, since the key within a layout is the level alone.
        // The sectors of level 5 in two games share the key 5 and are told apart by their games'
        // layout paths.
        return
        [
            .. Games.Select(game => new EntityInstanceCollection<Worldmap, WorldmapSector, WorldmapSectorEntityInstance>(
                map => map.gameSectors.Where(sector => sector.gameType == game), _ => EntityPaths.LayoutPath(game), sector => sector.level)),
            .. Games.Select(game => new EntityInstanceCollection<Worldmap, WorldmapCloud, WorldmapCloudEntityInstance>(
                map => map.gameClouds.Where(cloud => cloud.gameType == game), _ => EntityPaths.LayoutPath(game), cloud => cloud.level)),
            new WorldInteractableControlComponent<Worldmap> { Dragged = (_, phase, pointer) => camera.ScrollCamera(phase, pointer) },
            camera
        ];
    }
}

/// <summary>A map button that enters one game of a game level, with a status marker. The crafting sector also shows the level's name.</summary>
public sealed class WorldmapSectorEntityInstance() : WorldEntityInstance<WorldmapSector>(Pointer)
{
    /// <summary>
    /// Shared by all sectors and never emptied. The key holds everything that changes the painting,
    /// so a new visual difference must be added to it, or sectors would get each other's pictures.
    /// </summary>
    static readonly Dictionary<(string Path, bool IsClosed), Picture> Pointers = [];

    static readonly SKColor Dim = SKColor.Parse("#8f8aa6");

    /// <summary>
    /// Grows to 1.15 at 0.4, is back at 1 by 0.9 and rests until 1.6. It starts and ends at 1, so
    /// the loop does not jump.
    /// </summary>
    static readonly AnimationClip Pulse =
        new("Pulse", new Track(Channel.Scale, new Curve((0, 1), (0.4f, 1.15f), (0.9f, 1), (1.6f, 1)))) { Loops = true };

    /// <summary>
    /// An addition that returns null shows nothing for that sector. There is no drag callback:
    /// while a button is not draggable, a drag that begins on it is passed to the next gesture
    /// target above, so the map can still be scrolled from there.
    /// </summary>
    protected override EntityComponent[] Behaviour() =>
    [
        new EntityAddition<WorldmapSector>(sector => sector.gameType == WorldmapGameType.Crafting ? Name(sector.level) : null),
        new EntityAddition<WorldmapSector>(sector => sector.gameType == WorldmapGameType.GatherWeeds ? Light() : null) { Layer = -1 },
        new WorldInteractableControlComponent<WorldmapSector> { Clicked = (sector, _) => Enter(sector) },
        new ExternalAnimatorComponent<WorldmapSector>(sector => sector.IsClosed || sector.status == WorldmapSectorStatus.None ? null : Mark(sector.status))
    ];

    static void Enter(WorldmapSector sector)
    {
        // Only the event is held back for a sector that is not enabled; a clickable button still
        // wobbles when pressed.
        if (sector.enabled) Events<WorldMapEvents>().WorldmapSectorClicked?.Invoke(sector.gameType, sector.level);
    }

    /// <summary>The sector's icon on a plaque, cached. A closed sector is smaller, dimmed and has a lock.</summary>
    static Picture Pointer(WorldmapSector sector)
    {
        var path = EntityPaths.SpritePath(sector);
        if (Pointers.TryGetValue((path, sector.IsClosed), out var pointer)) return pointer;
        var (plaque, picture) = (new Image(Art.Ui.Kit.Plaque), new Image(Art.Find(path)) { KeepsAspect = true });
        if (sector.IsClosed) plaque.Color = picture.Color = Dim;
        return Pointers[(path, sector.IsClosed)] = Picture.Painted(sector.IsClosed ? $"{path}, closed" : path, 132, 132, canvas =>
        {
            // Must come before the drawing, so that all parts shrink together around the centre
            // (66, 66). The plaque then spans about 16 to 116 instead of 0 to 132.
            if (sector.IsClosed) canvas.Scale(0.76f, 0.76f, 66, 66);
            plaque.Draw(canvas, SKRect.Create(132, 132));
            picture.Draw(canvas, SKRect.Create(19, 19, 94, 94));
            // Reaches to 78 + 62 = 140, beyond the 132 of the picture, but the scaling above
            // brings that edge in to about 122.
            if (sector.IsClosed) new Image(Art.Ui.Icons.Lock).Draw(canvas, SKRect.Create(78, 78, 62, 62));
        });
    }

    /// <summary>
    /// The level is padded to two digits, so level 3 looks up Entities/PlaceLK_03.
    /// </summary>
    static SceneObject Name(int level) => Label(new Term($"Entities/PlaceLK_{level:00}"), Skin.LargeCaption).InWorld().At(Middle, 0, 0.88f);

    /// <summary>Light rays behind the weed icon, which is hard to see against the grass otherwise.</summary>
    static SceneObject Light() => Image(Art.Ui.Common.Rays, 340).InWorld().At(Middle);

    /// <summary>
    /// The D format writes the number of the status, so a status with value 2 loads
    /// Ui/Map/status-2. Renumbering the enum would change which icon is shown.
    /// </summary>
    static SceneObject Mark(WorldmapSectorStatus status) =>
        Image(Art.Ui.Particles.Burst, 130).InWorld().At(Middle, 0, -0.79f)
        [
            Image(Art.Find($"Ui/Map/status-{status:D}"), 76).At(Middle),
            new ClipPlayer(Pulse) { PlaysFromStart = true, IsRelative = true }
        ];
}

/// <summary>Covers a locked sector. The cloud over the crafting sector also shows the level that unlocks it.</summary>
public sealed class WorldmapCloudEntityInstance() : WorldEntityInstance<WorldmapCloud>(cloud => Clouds[RandomFor(cloud).Next(Clouds.Length)])
{
    /// <summary>
    /// The number and order of the pictures decide which one a cloud gets, so adding one can change
    /// the look of existing clouds.
    /// </summary>
    static readonly Picture[] Clouds = [Art.Ui.Map.Cloud1, Art.Ui.Map.Cloud2, Art.Ui.Map.Cloud3];

    static WorldMapCloudsAsset Settings => Service<UniversalSOProvider>().Get<WorldMapCloudsAsset>();

    public override void Present()
    {
        base.Present();
        if (GetPresenterElement<WorldmapCloud>() is not { } cloud) return;
        var isInMiddle = cloud.gameType == WorldmapGameType.Crafting;
        // Every use starts a new generator from the same seed, so an extra random draw here would
        // not alter the cloud's picture or motion.
        Transform.LocalScale *= isInMiddle ? Settings.maxScale : Between(Settings.minScale, Settings.maxScale, RandomFor(cloud));
    }

    /// <summary>
    /// The layer is read when this list is built, but the scale settings are read at each Present.
    /// </summary>
    protected override EntityComponent[] Behaviour() =>
    [
        new EntityAddition<WorldmapCloud>(cloud => cloud.gameType == WorldmapGameType.Crafting ? Sign(cloud) : null) { Layer = Settings.levelTextLayer },
        new CurveAnimator<WorldmapCloud>(cloud => Drift(RandomFor(cloud)))
    ];

    /// <summary>A generator seeded by the cloud, so that its picture, size and motion stay the same when the map is rebuilt.</summary>
    static Random RandomFor(WorldmapCloud cloud) => new(10 * cloud.level + (int)cloud.gameType);

    /// <summary>A looping vertical bob with random amplitude, frequency and starting direction.</summary>
    static AnimationClip Drift(Random random)
    {
        // The frequency is angular: 2 gives a period of 6.28 / 2 = 3.14 and a quarter of about
        // 0.79. It must not be 0, which would make the curve's times infinite.
        var quarter = MathF.Tau / Between(Settings.minFrequency, Settings.maxFrequency, random) / 4;
        // The order of the draws matters: frequency, amplitude, then direction. Swapping them
        // would change every cloud's motion.
        var height = Between(Settings.minAmplitude, Settings.maxAmplitude, random) * (random.Next(2) == 0 ? 1 : -1);
        return new("Drift", new Track(Channel.Y, new Curve((0, 0), (quarter, height), (2 * quarter, 0), (3 * quarter, -height), (4 * quarter, 0)))) { Loops = true };
    }

    /// <summary>
    /// Any other presentation leaves the cloud without a sign.
    /// </summary>
    static SceneObject? Sign(WorldmapCloud cloud) => cloud.levelPresentation switch
    {
        LevelPresentation.NotTransparentStar => Star(Art.Ui.Kit.Star, cloud.level),
        LevelPresentation.TransparentStar => Star(Art.Ui.Kit.StarOff, cloud.level),
        LevelPresentation.Text => Plate(Terms.Screens.General_AccessLevelText.With(cloud.level)),
        _ => null,
    };

    static SceneObject Star(Picture star, int level) => Image(star, 150).InWorld()[Label($"{level}", Skin.Title).At(Middle, 0, 8)];

    static SceneObject Plate(Term words) =>
        Image(Art.Ui.Map.PlateSoon).InWorld()[FittedLabel(words, Skin.Caption, margin: 30).At(Middle, 0, 18)];

    /// <summary>
    /// NextSingle gives at least 0 and less than 1; a draw of 0.25 between 1 and 2 returns 1.25.
    /// </summary>
    static float Between(float min, float max, Random random) => float.Lerp(min, max, random.NextSingle());
}
