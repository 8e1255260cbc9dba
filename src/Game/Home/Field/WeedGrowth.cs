namespace Game;

/// <summary>
/// One weed of a field grows at a time, also while nobody is there: how far it is follows from the time at which the last one
/// was ready. All times are in UTC.
/// </summary>
sealed class WeedGrowth(byte gameLevel, List<GameCell> cells, GatherWeedsSettings settings)
{
    DateTime lastGrownTimestamp;

    /// <summary>On which a weed is growing now. None when the field is full.</summary>
    public GameCell? Growing { get; private set; }

    /// <summary>A weed has gone: if the field was full, the next one begins now.</summary>
    public void MakeRoom(DateTime now) => lastGrownTimestamp = now;

    /// <summary>Catches up with the time, weed after weed.</summary>
    /// <returns>Whether any has grown up.</returns>
    public bool NaturalCellGrowth(DateTime now)
    {
        for (var hasGrown = false; ; hasGrown = true)
        {
            (Growing, var start) = LastCellGrowth();
            if (Growing is null) return hasGrown;
            if (start == default || start > now) start = now; // nothing has grown here yet, or the clock was set back
            var weed = Growing.WeedInstance ?? Growing.CreateWeed(gameLevel, 0, start);
            var (before, after) = (weed.Progress, Math.Min(1, weed.Progress + (float)((now - start).TotalSeconds / settings.weedGrowTime)));
            weed.SetProgress(after, start.AddSeconds(settings.weedGrowTime * (after - before)));
            if (!weed.IsReady) return hasGrown;
            Growing.FinishWeed();
        }
    }

    /// <returns>Whether the growing weed has grown up by it.</returns>
    public bool Water(DateTime now)
    {
        if (Growing is not { WeedInstance: { } weed } cell) return false;
        weed.SetProgress(weed.Progress + settings.weedGrowDelta, now);
        weed.Body.Poke(2);
        cell.Watering.Play();
        if (weed.IsReady) cell.FinishWeed();
        return weed.IsReady;
    }

    /// <summary>Where the next weed grows or will grow, and since when.</summary>
    (GameCell? Pad, DateTime Start) LastCellGrowth()
    {
        var latest = lastGrownTimestamp;
        GameCell? firstEmpty = null;
        foreach (var cell in cells)
        {
            if (!cell.interActivity) break;
            if (cell.WeedInstance is not { } weed) firstEmpty ??= cell;
            else if (!weed.IsReady) return (cell, weed.Timestamp);
            else if (weed.Timestamp > latest) latest = weed.Timestamp;
        }
        lastGrownTimestamp = latest;
        return (firstEmpty, latest);
    }
}
