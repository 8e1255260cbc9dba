namespace Game;

/// <summary>Leads from a sector of the map to the screen behind it.</summary>
public sealed class WorldMapWays : GameComponent
{
    public required CraftSector[] craftSectors { get; init; }

    protected override void Created() => Events<WorldMapEvents>().WorldmapSectorClicked += OnWorldmapSectorClicked;

    void OnWorldmapSectorClicked(WorldmapGameType game, byte level)
    {
        if (Service<HomeAccountDataProvider>().Data is null) return;
        if (game == WorldmapGameType.GatherWeeds) Go(nameof(GatherWeedsGameContext), level);
        if (game == WorldmapGameType.MonsterHunt) Go(nameof(MonsterHuntGameContext), level, Terms.Screens.Worldmap_MonsterHuntClosedText);
        if (game == WorldmapGameType.Crafting) RunCraftGame(level);
    }

    void RunCraftGame(byte level)
    {
        Log.Info($"[{nameof(WorldMap)}.{nameof(RunCraftGame)}] Collect game level {level} clicked");
        if (craftSectors.FirstOrDefault(sector => sector.level == level) is not { } sector) return;
        var context = sector.gameType switch
        {
            CraftGameType.CollectWood => nameof(CollectWoodGameContext),
            CraftGameType.CollectMetal => nameof(CollectMetalGameContext),
            CraftGameType.CollectCotton => nameof(CollectCottonGameContext),
            _ => null
        };
        if (context is null) Tell(Terms.Screens.Worldmap_NoSuchCollectGameText);
        else Go(context, level, Terms.Screens.Worldmap_CraftingClosedText);
    }

    /// <param name="closed">Said while there is no such screen yet.</param>
    static void Go(string context, byte level, Term closed = default)
    {
        if (closed != default && !Service<GameContextSelector>().Has(context)) Tell(closed);
        else Events<GameContextEvents>().ActivateGameContext?.Invoke(context, level);
    }

    static void Tell(Term words) => Events<GlobalUIEvents>().OpenGeneralMessageDialog?.Invoke(words, null, null);
}
