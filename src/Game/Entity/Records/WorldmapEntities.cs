using SkiaSharp;

namespace Game;

/// <summary>Shows the world map with its sectors, and clouds over the levels that are still locked.</summary>
public class WorldmapEntityPresentation : EntityPresentation<Worldmap, WorldmapEntityInstance>;

public sealed class WorldmapEntityInstance : WorldEntityInstance<EntityInstancePresenter_Worldmap, SpriteProvider_Worldmap>
{
    /// <summary>The game types on the map, in the order of their containers. Each has its own layout file.</summary>
    internal static readonly WorldmapGameType[] Games = [WorldmapGameType.GatherWeeds, WorldmapGameType.Crafting, WorldmapGameType.MonsterHunt];

    protected override EntityComponent[] Behaviour() =>
    [
        new EntityInstanceSubitemExtractor_Worldmap_WorldmapSector(),
        .. Games.Select(game => new EntityInstanceContainer_WorldmapSector { gameType = game, useAnyClass = true }),
        new EntityInstanceCollection_WorldmapSector_WorldmapSectorEntityInstance(),
        new EntityInstanceSubitemExtractor_Worldmap_WorldmapCloud(),
        .. Games.Select(game => new EntityInstanceContainer_WorldmapCloud { gameType = game, useAnyClass = true }),
        new EntityInstanceCollection_WorldmapCloud_WorldmapCloudEntityInstance(),
        new WorldInteractableControlComponent(),
        new DraggableComponent_CameraOverSpriteDragger(),
        new InitialCameraSet
        {
            cameraAnchor = GlobalUIEvents.CameraPositionAnchor.Left, // level 1 is at the left edge
            Surroundings = Surroundings.Stretched // there is only sea at the edges
        },
        new SnowAnimationComponent()
    ];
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

    static SceneObject Name(int level) => Label(new Term($"Entities/PlaceLK_{level:00}"), Skin.LargeCaption with { Size = 32 }).InWorld().At(Middle, 0, 0.85f);

    /// <summary>Light rays behind the weed icon, which is hard to see against the grass otherwise.</summary>
    static SceneObject Light() => Image(Art.Ui.Common.Rays, 340).InWorld().At(Middle);
}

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
