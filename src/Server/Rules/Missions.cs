namespace Server;

/// <summary>Errands are offered, run by themselves, also while nobody plays, and are paid when the player asks for it.</summary>
public sealed class Missions(World world, Tables tables, Purse purse, Materials materials, Push push, TimeProvider time, Random chance)
    : IGreeting, ITimed, IVideoReward
{
    readonly MissionTable rules = tables.Missions;

    Greeting IGreeting.Turn => Greeting.Missions;

    AdActionType IVideoReward.Pays => AdActionType.AccelerateMission;

    void IGreeting.Greet(Player player, IClient client)
    {
        while (player.Errands.Places.Count < rules.Slots) player.Errands.Places.Add(new() { Mission = Offer(player) });
        TellAll(player, client);
        TellCooldown(player, client);
    }

    void ITimed.Beat()
    {
        var now = time.GetUtcNow();
        foreach (var player in world.Players)
        {
            foreach (var place in player.Errands.Places)
                if (place.DueAt <= now) GoOn(player, place);
            if (player.Errands.RefreshAt > now || player.Errands.RefreshAt is null) continue;
            player.Errands.RefreshAt = null;
            TellCooldown(player, push.To(player));
        }
    }

    public bool AcceptMission(Player player, long missionId)
    {
        var (place, mission) = Find(player, missionId);
        if (mission.Status == MissionStatus.Accepted) throw new Refusal(ServerError.P_MissionAlreadyAcceptedLK);
        if (mission.Status == MissionStatus.Accomplished) throw new Refusal(ServerError.P_MissionAlreadyAccomplishedLK);
        mission.Status = MissionStatus.Accepted;
        place.DueAt = time.GetUtcNow().AddSeconds(mission.FullDuration);
        push.To(player).OnMissionAccepted(mission);
        return true;
    }

    public bool ClaimMissionReward(Player player, long missionId)
    {
        var (place, mission) = Find(player, missionId);
        if (mission.Status != MissionStatus.Accomplished) throw new Refusal(ServerError.P_MissionNotAccomplishedLK);
        (place.Mission, place.DueAt) = (null, time.GetUtcNow().AddSeconds(rules.NewAfterSeconds));
        push.To(player).OnMissionRewarded(missionId);
        purse.Give(player, mission.Reward);
        if (mission.Material is { } found) materials.Give(player, found.Kind, found.Amount);
        return true;
    }

    /// <summary>Who asks too early hears how long it still takes.</summary>
    public void RefreshUnacceptedMissions(Player player)
    {
        if (player.Errands.RefreshAt is null)
        {
            Exchange(player);
            player.Errands.RefreshAt = time.GetUtcNow().AddSeconds(rules.RefreshCooldown);
        }
        TellCooldown(player, push.To(player));
    }

    void IVideoReward.Give(Player player, long missionId)
    {
        var (place, mission) = Find(player, missionId);
        if (mission.Status != MissionStatus.Accepted) throw new Refusal(ServerError.P_MissionAlreadyAccomplishedLK);
        GoOn(player, place);
    }

    /// <summary>Other errands for all that nobody has begun, and for the free places.</summary>
    internal void Exchange(Player player)
    {
        var places = player.Errands.Places.FindAll(place => place.Mission is null or { Status: MissionStatus.Ready });
        var seen = places.Select(place => place.Mission?.Name).ToList();
        foreach (var place in places) place.Mission = null;
        foreach (var place in places) (place.Mission, place.DueAt) = (Offer(player, seen), null);
        TellAll(player, push.To(player));
    }

    void GoOn(Player player, ErrandPlace place)
    {
        place.DueAt = null;
        if (place.Mission is { } mission)
        {
            (mission.Status, mission.Duration) = (MissionStatus.Accomplished, 0);
            push.To(player).OnMissionAccomplished(mission);
        }
        else push.To(player).OnMissionCreated(place.Mission = Offer(player));
    }

    /// <summary>Nothing that hangs there already and, if there is a choice, nothing that has just been seen.</summary>
    UserMission Offer(Player player, List<string?>? seen = null)
    {
        var (level, board) = (player.Data.Level, player.Errands.Places);
        var others = rules.Missions.Where(row => row.AccessLevel <= level && !board.Exists(place => place.Mission?.Name == row.Name)).ToList();
        if (others.FindAll(row => seen?.Contains(row.Name) != true) is { Count: > 0 } unseen) others = unseen;
        var row = others[chance.Next(others.Count)];
        return new()
        {
            Id = world.NewId(),
            Kind = row.Kind,
            Name = row.Name,
            Duration = row.Seconds,
            FullDuration = row.Seconds,
            Reward = new() { Ingame = Math.Round(row.Coins * (1 + rules.LevelFactor * (level - 1))), Premium = row.Gems },
            Material = new() { Kind = row.Material[0], Amount = (ulong)row.Material[1] },
        };
    }

    /// <summary>Free places as well.</summary>
    void TellAll(Player player, IClient client)
    {
        foreach (var place in player.Errands.Places)
            if (place is { Mission: { Status: MissionStatus.Accepted } mission, DueAt: { } end }) mission.Duration = time.SecondsUntil(end);
        client.OnMissionsAvailable([.. player.Errands.Places.Select(place => place.Mission!)]);
    }

    void TellCooldown(Player player, IClient client) => client.OnMissionRefreshCooldown(time.SecondsUntil(player.Errands.RefreshAt ?? default));

    static (ErrandPlace Place, UserMission Mission) Find(Player player, long id) =>
        player.Errands.Places.Find(place => place.Mission?.Id == id) is { Mission: { } mission } place
            ? (place, mission)
            : throw new Refusal(ServerError.P_MissionNotFoundLK);
}

/// <summary>Other errands at once, however long the next free exchange takes.</summary>
public sealed class MissionsForVideo(Missions missions) : IVideoReward
{
    AdActionType IVideoReward.Pays => AdActionType.RefreshMissions;

    void IVideoReward.Give(Player player, long id) => missions.Exchange(player);
}
