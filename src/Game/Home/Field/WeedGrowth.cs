namespace Game;

/// <summary>
/// Grows the weeds of a field one at a time. Progress is computed from timestamps, so growth continues while the field is closed. All
/// times are in UTC.
/// </summary>
sealed class WeedGrowth(byte gameLevel, List<GameCell> cells, GatherWeedsSettings settings)
{
    DateTime lastGrownTimestamp;

    /// <summary>The pad whose weed is growing, or null if the field is full.</summary>
    public GameCell? Growing { get; private set; }

    /// <summary>Call when a weed was removed: if the field was full, the next weed starts growing now.</summary>
    public void OnWeedRemoved(DateTime now) => lastGrownTimestamp = now;

    /// <summary>Applies all growth up to <paramref name="now"/>, one weed after another.</summary>
    /// <returns>Whether any weed finished growing.</returns>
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

    /// <returns>Whether the watering made the weed finish growing.</returns>
    public bool Water()
    {
        if (Growing is not { WeedInstance: { } weed } cell) return false;
        weed.Progress += settings.weedGrowDelta;
        weed.body.Poke(2);
        cell.watering.Play();
        if (weed.IsReady) cell.FinishWeed();
        return weed.IsReady;
    }

    /// <summary>Returns the pad that grows next (null if the field is full) and the time from which its growth counts.</summary>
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
