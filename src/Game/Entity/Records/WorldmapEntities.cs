namespace Game;

public static partial class EntityPaths
{
    public static string SpritePath(Worldmap _) => Sprite(PathsAsset.WorldPathRoot, "bg");

    /// <summary>The places of a game's sectors.</summary>
    public static string LayoutPath(WorldmapGameType gameType) => Layout(PathsAsset.WorldPathRoot, $"{gameType:D}");
}

public sealed class EntityInstancePresenter_Worldmap : EntityInstancePresenter<Worldmap>;
public sealed class SpriteProvider_Worldmap() : SpriteProviderGeneric<Worldmap>(EntityPaths.SpritePath);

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
