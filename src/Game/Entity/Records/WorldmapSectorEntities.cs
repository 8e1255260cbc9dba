using System.Numerics;
using SkiaSharp;

namespace Game;

public static partial class EntityPaths
{
    public static string SpritePath(WorldmapSector sector) => Sprite(PathsAsset.WorldPointerPathRoot, $"{sector.gameType:D}.{sector.level}");
}

public sealed class EntityInstancePresenter_WorldmapSector : EntityInstancePresenter<WorldmapSector>;

/// <summary>The sector's icon on a plaque, cached.</summary>
public sealed class SpriteProvider_WorldmapSector() : SpriteProviderGeneric<WorldmapSector>(EntityPaths.SpritePath)
{
    static readonly Dictionary<string, Picture> Pointers = [];

    public override Picture GetSprite()
    {
        var path = SpritePath;
        if (Pointers.TryGetValue(path, out var pointer)) return pointer;
        var (plaque, picture) = (new Image(Art.Ui.Kit.Plaque), new Image(base.GetSprite()) { KeepsAspect = true });
        return Pointers[path] = Picture.Painted(path, 132, 132, canvas =>
        {
            plaque.Draw(canvas, SKRect.Create(132, 132));
            picture.Draw(canvas, SKRect.Create(19, 19, 94, 94));
        });
    }
}

/// <summary>A map button that enters one game of a game level, with a status marker. The crafting sector also shows the level's name.</summary>
public sealed class WorldmapSectorEntityInstance : WorldEntityInstance<EntityInstancePresenter_WorldmapSector, SpriteProvider_WorldmapSector>
{
    protected override EntityComponent[] Behaviour() =>
    [
        new EntityAddition<WorldmapSector>(sector => sector.gameType == WorldmapGameType.Crafting ? Name(sector.level) : null),
        new EntityAddition<WorldmapSector>(sector => sector.gameType == WorldmapGameType.GatherWeeds ? Light() : null) { Layer = -1 },
        new WorldInteractableControlComponent(),
        new ClickableComponent_WorldmapSector_World(),
        .. Enum.GetValues<WorldmapSectorStatus>().Where(status => status != WorldmapSectorStatus.None)
            .Select(status => new ParticleAnimator_WorldmapSector { indicatedStatus = status })
    ];

    static SceneObject Name(int level) => Label(PlaceName.Of(level), Skin.LargeCaption with { Size = 32 }).InWorld().At(Middle, 0, 0.85f);

    /// <summary>Light rays behind the weed icon, which is hard to see against the grass otherwise.</summary>
    static SceneObject Light() => Image(Art.Ui.Common.Rays, 340).InWorld().At(Middle);
}

public sealed class ClickableComponent_WorldmapSector_World : ClickableComponent
{
    protected override void OnClickAction(Vector3 pointerPosition)
    {
        if (Entity.GetPresenterElement<WorldmapSector>() is { enabled: true } sector)
            Events<WorldMapEvents>().WorldmapSectorClicked?.Invoke(sector.gameType, sector.level);
    }
}

// The sectors on the map.
public sealed class EntityInstanceSubitemExtractor_Worldmap_WorldmapSector : EntityInstanceSubitemExtractor<Worldmap, WorldmapSector>
{
    public override IEnumerable<IEnumerable<WorldmapSector>?> Subitems(Worldmap? map) =>
        WorldmapEntityInstance.Games.Select(game => map?.gameSectors.Where(sector => sector.gameType == game));
}

public class EntityInstanceContainer_WorldmapSector : EntityInstanceContainer<WorldmapSector>
{
    public WorldmapGameType gameType { get; set; }
    public override string LayoutContainerPath => EntityPaths.LayoutPath(gameType);
    public override ushort ClassOf(WorldmapSector sector) => sector.level;
}

public sealed class EntityInstanceCollection_WorldmapSector_WorldmapSectorEntityInstance
    : EntityInstanceCollection<WorldmapSector, WorldmapSectorEntityInstance>;
