namespace Server;

/// <summary>Offers missions, completes accepted ones after their duration (also offline) and pays the reward when it is claimed.</summary>
public sealed class Missions(World world, MissionTable table, Purse purse, Materials materials, Push push, TimeProvider time, Random random)
    : IGreeting, ITimed, IVideoReward
{
    Greeting IGreeting.Order => Greeting.Missions;

    AdActionType IVideoReward.Action => AdActionType.AccelerateMission;

    void IGreeting.Greet(Player player, IClient client)
    {
        while (player.Missions.Slots.Count < table.Slots) player.Missions.Slots.Add(new() { Mission = Offer(player) });
        PushBoard(player, client);
        PushCooldown(player, client);
    }

    void ITimed.Beat(Player player)
    {
        var now = time.GetUtcNow();
        foreach (var slot in player.Missions.Slots)
            if (slot.DueAt <= now) Advance(player, slot);
        if (player.Missions.RefreshAt > now || player.Missions.RefreshAt is null) return;
        player.Missions.RefreshAt = null;
        PushCooldown(player, push.To(player));
    }

    public bool AcceptMission(Player player, long missionId)
    {
        var (slot, mission) = Find(player, missionId);
        if (mission.Status == MissionStatus.Accepted) throw new Refusal(ServerError.P_MissionAlreadyAcceptedLK);
        if (mission.Status == MissionStatus.Accomplished) throw new Refusal(ServerError.P_MissionAlreadyAccomplishedLK);
        mission.Status = MissionStatus.Accepted;
        slot.DueAt = time.GetUtcNow().AddSeconds(mission.FullDuration);
        push.To(player).OnMissionAccepted(mission);
        return true;
    }

    public bool ClaimMissionReward(Player player, long missionId)
    {
        var (slot, mission) = Find(player, missionId);
        if (mission.Status != MissionStatus.Accomplished) throw new Refusal(ServerError.P_MissionNotAccomplishedLK);
        (slot.Mission, slot.DueAt) = (null, time.GetUtcNow().AddSeconds(table.NewAfterSeconds));
        push.To(player).OnMissionRewarded(missionId);
        PushBoard(player, push.To(player)); // the game offers to refresh an empty slot only when it receives the board
        purse.Give(player, mission.Reward);
        if (mission.Material is { } found) materials.Give(player, found.Kind, found.Amount);
        return true;
    }

    /// <summary>During the cooldown only the remaining time is pushed.</summary>
    public void RefreshUnacceptedMissions(Player player)
    {
        if (player.Missions.RefreshAt is null)
        {
            ReplaceUnaccepted(player);
            player.Missions.RefreshAt = time.GetUtcNow().AddSeconds(table.RefreshCooldown);
        }
        PushCooldown(player, push.To(player));
    }

    void IVideoReward.Give(Player player, long missionId)
    {
        var (slot, mission) = Find(player, missionId);
        if (mission.Status != MissionStatus.Accepted) throw new Refusal(ServerError.P_MissionAlreadyAccomplishedLK);
        Advance(player, slot);
    }

    /// <summary>Offers new missions in all slots that are empty or hold an unaccepted mission.</summary>
    internal void ReplaceUnaccepted(Player player)
    {
        var slots = player.Missions.Slots.FindAll(slot => slot.Mission is null or { Status: MissionStatus.Ready });
        var seen = slots.Select(slot => slot.Mission?.Name).ToList();
        foreach (var slot in slots) slot.Mission = null;
        foreach (var slot in slots) (slot.Mission, slot.DueAt) = (Offer(player, seen), null);
        PushBoard(player, push.To(player));
    }

    /// <summary>Completes the slot's mission, or offers a new mission in an empty slot.</summary>
    void Advance(Player player, MissionSlot slot)
    {
        slot.DueAt = null;
        if (slot.Mission is { } mission)
        {
            (mission.Status, mission.Duration) = (MissionStatus.Accomplished, 0);
            push.To(player).OnMissionAccomplished(mission);
        }
        else push.To(player).OnMissionCreated(slot.Mission = Offer(player));
    }

    /// <summary>Picks a mission that is not on the board and, if possible, not named in <paramref name="seen"/>.</summary>
    UserMission Offer(Player player, List<string?>? seen = null)
    {
        var (level, board) = (player.Data.Level, player.Missions.Slots);
        var others = table.Missions.Where(row => row.AccessLevel <= level && !board.Exists(slot => slot.Mission?.Name == row.Name)).ToList();
        if (others.FindAll(row => seen?.Contains(row.Name) != true) is { Count: > 0 } unseen) others = unseen;
        var row = others[random.Next(others.Count)];
        return new()
        {
            Id = world.NewId(),
            Kind = row.Kind,
            Name = row.Name,
            Duration = row.Seconds,
            FullDuration = row.Seconds,
            Reward = new() { Ingame = Math.Round(row.Coins * (1 + table.LevelFactor * (level - 1))), Premium = row.Gems },
            Material = new() { Kind = row.Material[0], Amount = (ulong)row.Material[1] },
        };
    }

    /// <summary>Pushes all slots; an empty slot is sent as null.</summary>
    void PushBoard(Player player, IClient client)
    {
        foreach (var slot in player.Missions.Slots)
            if (slot is { Mission: { Status: MissionStatus.Accepted } mission, DueAt: { } end }) mission.Duration = time.SecondsUntil(end);
        client.OnMissionsAvailable([.. player.Missions.Slots.Select(slot => slot.Mission!)]);
    }

    void PushCooldown(Player player, IClient client) => client.OnMissionRefreshCooldown(time.SecondsUntil(player.Missions.RefreshAt ?? default));

    static (MissionSlot Slot, UserMission Mission) Find(Player player, long id) =>
        player.Missions.Slots.Find(slot => slot.Mission?.Id == id) is { Mission: { } mission } slot
            ? (slot, mission)
            : throw new Refusal(ServerError.P_MissionNotFoundLK);
}

/// <summary>The video reward that replaces unaccepted missions regardless of the cooldown.</summary>
public sealed class MissionsForVideo(Missions missions) : IVideoReward
{
    AdActionType IVideoReward.Action => AdActionType.RefreshMissions;

    void IVideoReward.Give(Player player, long id) => missions.ReplaceUnaccepted(player);
}
