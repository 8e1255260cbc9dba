namespace Game;

public enum WorldmapGameType : byte { None, GatherWeeds, Crafting, MonsterHunt }

/// <summary>Selects the marker shown on a sector.</summary>
public enum WorldmapSectorStatus : byte
{
    None,
    PotionReady,
    CollectWoodFreeAttemptReady,
    CollectCottonFreeAttemptReady,
    CollectMetalFreeAttemptReady,
    PersonalMonsterActiveBattle,
    TeamMonsterActiveBattle,
    PersonalMonsterInactiveReady,
    TeamMonsterInactiveReady,
}

/// <summary>How a cloud displays the account level that removes it.</summary>
public enum LevelPresentation : byte { None, TransparentStar, NotTransparentStar, Text }

public sealed class Worldmap
{
    public List<WorldmapSector> gameSectors { get; } = [];

    /// <summary>The clouds over the game levels that are still locked.</summary>
    public List<WorldmapCloud> gameClouds { get; } = [];

    /// <summary>Builds the map for a player of the given account level.</summary>
    public static Worldmap Of(byte accountLevel, ReleaseFeatures features, Func<WorldmapGameType, byte, WorldmapSector> sectorOf)
    {
        var map = new Worldmap();
        WorldmapGameType[] games = [WorldmapGameType.GatherWeeds, WorldmapGameType.Crafting, WorldmapGameType.MonsterHunt];
        var open = features.MonsterFeature ? games : games[..^1];
        for (var level = 1; level <= accountLevel; level++) // no byte, which would never pass level 255
            foreach (var game in open) map.gameSectors.Add(sectorOf(game, (byte)level));
        foreach (var game in games)
            for (var level = accountLevel + 1; level <= features.maxGameLevel; level++)
                map.gameClouds.Add(new(game, (byte)level, PresentationOf(level, accountLevel, features.maxAvailableGameLevel)));
        return map;
    }

    static LevelPresentation PresentationOf(int level, byte accountLevel, byte maxAvailableLevel) =>
        accountLevel == maxAvailableLevel ? LevelPresentation.Text
        : level == accountLevel + 1 ? LevelPresentation.NotTransparentStar
        : level <= maxAvailableLevel ? LevelPresentation.TransparentStar
        : LevelPresentation.None;
}

/// <summary>The entrance to one activity of a game level: weed field, collect game or monster hunt.</summary>
public sealed record WorldmapSector(
    WorldmapGameType gameType, byte level, bool enabled = true, WorldmapSectorStatus status = WorldmapSectorStatus.None);

public sealed record WorldmapCloud(WorldmapGameType gameType, byte level, LevelPresentation levelPresentation);

/// <summary>Assigns a collect game to a game level.</summary>
public sealed record CraftSector(byte level, WorldMap.CraftGameType gameType);
