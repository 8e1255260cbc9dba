namespace Game;

/// <summary>Lists what has brought or cost the player activity points, newest first. Gains that round to 0 are left out.</summary>
public sealed class ActivityLogScrollView : GeneralEntityScrollView<byte, GameActivityStats, ActivityEntry>
{
    public override async Task<IEnumerable<GameActivityStats>?> GetEntityListAsync(byte level) =>
        await BusyServerCall.GetAsync(LocalHub.GetActivityStats(secondsBeforeNow: -1));

    protected override List<GameActivityStats> BuildEntityList(IEnumerable<GameActivityStats>? gains) =>
        [.. (gains ?? []).Where(gain => Math.Abs(gain.ActivityGain) >= 0.5).OrderByDescending(gain => gain.Timestamp)];
}

public sealed class ActivityEntry : GeneralEntityButton<GameActivityStats, ActivityEntry>
{
    public required ActivityDisplay display { get; init; }

    public override void Setup(GameActivityStats item)
    {
        base.Setup(item);
        display.Setup(item.ActivityType, item.ActivityGain, useSign: false);
    }
}
