using static Game.WorldMap;

namespace Game;

/// <summary>Tracks each sector's status from the server's pushes: a finished potion, a free attempt or a monster.</summary>
public sealed class WorldMapMarks : GameComponent
{
    readonly Dictionary<byte, bool> temporaryPotions = [];
    readonly Dictionary<byte, bool> availableAttempts = [];
    readonly Dictionary<byte, MonsterStatus> monsterStatuses = [];

    public required CraftSector[] craftSectors { get; init; }

    /// <summary>Raised when a tracked value has changed.</summary>
    public event Action? Changed;

    public WorldmapSectorStatus StatusOf(WorldmapGameType game, byte level) => game switch
    {
        WorldmapGameType.GatherWeeds when temporaryPotions.GetValueOrDefault(level) => WorldmapSectorStatus.PotionReady,
        WorldmapGameType.Crafting when availableAttempts.GetValueOrDefault(level) => AttemptAt(level),
        WorldmapGameType.MonsterHunt when monsterStatuses.TryGetValue(level, out var status) => MarkOf(status),
        _ => WorldmapSectorStatus.None
    };

    protected override void Created()
    {
        LocalHub.EvtOnPotionBrewed += potion => Set(temporaryPotions, (potion.GameLevel, potion.ReadyAfter <= 0));
        LocalHub.EvtOnPotionRemovedFromGamefield += (_, level) => Set(temporaryPotions, (level, false));
        LocalHub.EvtOnCraftAttemptsChanged +=
            attempts => Set(availableAttempts, [.. attempts.Select(attempt => (attempt.GameLevel, attempt.Attempts > 0))]);
        Events<MonsterHuntEvents>().MonsterChanged += (_, monster) =>
        {
            if (monster.OwnerId == Account?.Id) Set(monsterStatuses, (monster.GameLevel, monster.Status));
        };
        Events<SystemEvents>().AccountDataAvailable += _ => Forget(); // the login tells everything again
        Events<SystemEvents>().AccountDataUnavailable += Forget;
    }

    void Forget()
    {
        temporaryPotions.Clear();
        availableAttempts.Clear();
        monsterStatuses.Clear();
    }

    WorldmapSectorStatus AttemptAt(byte level) => craftSectors.FirstOrDefault(sector => sector.level == level)?.gameType switch
    {
        CraftGameType.CollectWood => WorldmapSectorStatus.CollectWoodFreeAttemptReady,
        CraftGameType.CollectCotton => WorldmapSectorStatus.CollectCottonFreeAttemptReady,
        CraftGameType.CollectMetal => WorldmapSectorStatus.CollectMetalFreeAttemptReady,
        _ => WorldmapSectorStatus.None
    };

    static WorldmapSectorStatus MarkOf(MonsterStatus status) => status switch
    {
        MonsterStatus.InactivePersonal or MonsterStatus.InactiveTeam => WorldmapSectorStatus.PersonalMonsterInactiveReady,
        MonsterStatus.ActivePersonal or MonsterStatus.ActiveTeam => WorldmapSectorStatus.PersonalMonsterActiveBattle,
        _ => WorldmapSectorStatus.None
    };

    /// <summary>Stores all values of one push, and raises <see cref="Changed"/> at most once.</summary>
    void Set<T>(Dictionary<byte, T> marks, params ReadOnlySpan<(byte Level, T Value)> values) where T : struct
    {
        var isChanged = false;
        foreach (var (level, value) in values)
        {
            isChanged |= !marks.TryGetValue(level, out var before) || !before.Equals(value);
            marks[level] = value;
        }
        if (isChanged) Changed?.Invoke();
    }
}
