using System.Numerics;
using SkiaSharp;

namespace Game;

public static partial class EntityPaths
{
    public static string SpritePath(WorldmapSector sector) => Sprite(PathsAsset.WorldPointerPathRoot, $"{sector.gameType:D}.{sector.level}");
}

public sealed class EntityInstancePresenter_WorldmapSector : EntityInstancePresenter<WorldmapSector>;

/// <summary>The sector's icon on a board, cached.</summary>
public sealed class SpriteProvider_WorldmapSector() : SpriteProviderGeneric<WorldmapSector>(EntityPaths.SpritePath)
{
    static readonly Dictionary<string, Picture> Pointers = [];

    public override Picture GetSprite()
    {
        var path = SpritePath;
        if (Pointers.TryGetValue(path, out var pointer)) return pointer;
        var (sign, picture) = (new Image(Art.Ui.Map.Sign), new Image(base.GetSprite()) { KeepsAspect = true });
        return Pointers[path] = Picture.Painted(path, 112, 112, canvas =>
        {
            sign.Draw(canvas, SKRect.Create(112, 112));
            picture.Draw(canvas, SKRect.Create(15, 13, 82, 82));
        });
    }
}

/// <summary>
/// A map button that enters one game of a game level, with a status marker. Those of a level stand side by side as one sign, below which the
/// crafting sector shows the level's name.
/// </summary>
public sealed class WorldmapSectorEntityInstance : WorldEntityInstance<EntityInstancePresenter_WorldmapSector, SpriteProvider_WorldmapSector>
{
    protected override EntityComponent[] Behaviour() =>
    [
        new EntityAddition<WorldmapSector>(sector => sector.gameType == WorldmapGameType.Crafting ? Name(sector.level) : null),
        new WorldInteractableControlComponent(),
        new ClickableComponent_WorldmapSector_World(),
        .. Enum.GetValues<WorldmapSectorStatus>().Where(status => status != WorldmapSectorStatus.None)
            .Select(status => new ParticleAnimator_WorldmapSector { indicatedStatus = status })
    ];

    static SceneObject Name(int level) => Label(PlaceName.Of(level), Skin.LargeCaption with { Size = 32 }).InWorld().At(Middle, 0, 0.75f);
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
    public WorldmapGameType gameType { get; init; }
    public override string LayoutContainerPath => EntityPaths.LayoutPath(gameType);
    public override ushort ClassOf(WorldmapSector sector) => sector.level;
}

public sealed class EntityInstanceCollection_WorldmapSector_WorldmapSectorEntityInstance
    : EntityInstanceCollection<WorldmapSector, WorldmapSectorEntityInstance>;
