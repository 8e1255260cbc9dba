namespace Game;

public enum WorldmapGameType : byte { None, GatherWeeds, Crafting, MonsterHunt }

/// <summary>What waits at a sector.</summary>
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

/// <summary>How a cloud tells the level that blows it away.</summary>
public enum LevelPresentation : byte { None, TransparentStar, NotTransparentStar, Text }

public sealed class Worldmap
{
    public List<WorldmapSector> gameSectors { get; } = [];

    /// <summary>Over what is not open yet.</summary>
    public List<WorldmapCloud> gameClouds { get; } = [];

    /// <summary>As a player of this level sees it.</summary>
    public static Worldmap Of(byte accountLevel, ReleaseFeatures features, Func<WorldmapGameType, byte, WorldmapSector> sectorOf)
    {
        var map = new Worldmap();
        WorldmapGameType[] games = [WorldmapGameType.GatherWeeds, WorldmapGameType.Crafting, WorldmapGameType.MonsterHunt];
        var open = features.MonsterFeature ? games : games[..^1];
        for (byte level = 1; level <= accountLevel; level++)
            foreach (var game in open) map.gameSectors.Add(sectorOf(game, level));
        foreach (var game in games)
            for (var level = (byte)(accountLevel + 1); level <= features.maxGameLevel; level++)
                map.gameClouds.Add(new(game, level, PresentationOf(level, accountLevel, features.maxAvailableGameLevel)));
        return map;
    }

    static LevelPresentation PresentationOf(byte level, byte accountLevel, byte maxAvailableLevel) =>
        accountLevel == maxAvailableLevel ? LevelPresentation.Text
        : level == accountLevel + 1 ? LevelPresentation.NotTransparentStar
        : level <= maxAvailableLevel ? LevelPresentation.TransparentStar
        : LevelPresentation.None;
}

/// <summary>A way into a place: to its field, its gathering game or its guest.</summary>
/// <param name="IsClosed">It only tells that there is nothing behind it yet.</param>
public sealed record WorldmapSector(
    WorldmapGameType gameType, byte level, bool enabled = true, WorldmapSectorStatus status = WorldmapSectorStatus.None, bool IsClosed = false);

public sealed record WorldmapCloud(WorldmapGameType gameType, byte level, LevelPresentation levelPresentation);

/// <summary>Which of the gathering games is played in a place.</summary>
public sealed record CraftSector(byte level, CraftGameType gameType);

public enum CraftGameType { CollectWood = 1, CollectMetal, CollectCotton }
