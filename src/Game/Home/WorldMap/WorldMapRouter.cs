using static Game.WorldMap;

namespace Game;

/// <summary>Opens the screen that belongs to a clicked sector of the world map.</summary>
public sealed class WorldMapRouter : GameComponent
{
    public required CraftSector[] craftSectors { get; init; }

    protected override void Created() => Events<WorldMapEvents>().WorldmapSectorClicked += OnWorldmapSectorClicked;

    void OnWorldmapSectorClicked(WorldmapGameType game, byte level)
    {
        if (Account is null) return;
        if (game == WorldmapGameType.Crafting) RunCraftGame(level);
        else Go(game, level);
    }

    void RunCraftGame(byte level)
    {
        Debug.Log(typeof(WorldMap), $"Collect game level {level} clicked");
        if (CraftGameAt(level) is not { } game) return;
        if (Enum.IsDefined(game)) Go(WorldmapGameType.Crafting, level);
        else Events<GlobalUIEvents>().ShowMessage(Terms.Screens.Worldmap_NoSuchCollectGameText);
    }

    void Go(WorldmapGameType game, byte level)
    {
        if (ContextOf(game, level) is { } context) Events<GameContextEvents>().ActivateGameContext?.Invoke(context, level);
    }

    string? ContextOf(WorldmapGameType game, byte level) => (game, CraftGameAt(level)) switch
    {
        (WorldmapGameType.GatherWeeds, _) => nameof(GatherWeedsGameContext),
        (WorldmapGameType.MonsterHunt, _) => nameof(MonsterHuntGameContext),
        (WorldmapGameType.Crafting, CraftGameType.CollectWood) => nameof(CollectWoodGameContext),
        (WorldmapGameType.Crafting, CraftGameType.CollectMetal) => nameof(CollectMetalGameContext),
        (WorldmapGameType.Crafting, CraftGameType.CollectCotton) => nameof(CollectCottonGameContext),
        _ => null
    };

    CraftGameType? CraftGameAt(byte level) => craftSectors.FirstOrDefault(sector => sector.level == level)?.gameType;
}
