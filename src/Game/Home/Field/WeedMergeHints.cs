namespace Game;

/// <summary>
/// Hints at possible merges. Weeds of the dragged weed's level lean towards it, more strongly when it is near. While no weed is dragged,
/// one matching pair leans together periodically.
/// </summary>
public sealed class WeedMergeHints : GameComponent, IFrameStep
{
    /// <summary>Seconds between two idle hints, and the duration of one.</summary>
    const double HintInterval = 6, HintDuration = 1;

    Weed? carried;
    double nextHint;

    public required GameField field { get; init; }

    protected override void Created()
    {
        Events<GatherWeedEvents>().WeedLifted += weed => carried = weed;
        Events<GatherWeedEvents>().WeedLetGo += () =>
        {
            carried = null;
            StandUp();
        };
        Events<GatherWeedEvents>().WateredInVain += () => nextHint = Scene.Clock.Time;
    }

    void IFrameStep.FrameStep()
    {
        if (field.gameLevel == 0) return;
        if (carried is not null) LeanTo(carried);
        else if (Scene.Clock.Time > nextHint + HintDuration) StandUp();
        else if (Scene.Clock.Time > nextHint && FindPair() is { } pair)
        {
            LeanTo(pair.First, pair.Second);
            LeanTo(pair.Second, pair.First);
        }
    }

    void LeanTo(Weed weed)
    {
        foreach (var cell in field.Cells)
            if (cell is { WeedReady: true, WeedInstance: { } partner } && partner != weed && partner.Level == weed.Level) LeanTo(weed, partner);
    }

    static void LeanTo(Weed weed, Weed partner)
    {
        var offset = weed.Transform.WorldPosition - partner.Transform.WorldPosition;
        var nearness = 1 / (1 + offset.Length() / 200);
        partner.body.Lean = -Math.Clamp(offset.X / 10, -14, 14) * (0.5f + nearness);
        partner.body.Stretch = 0.04f + 0.16f * nearness;
    }

    /// <summary>Two ripe weeds that can be merged, or null.</summary>
    public (Weed First, Weed Second)? FindPair()
    {
        for (var i = 0; i < field.Cells.Count; i++)
            for (var other = i + 1; other < field.Cells.Count; other++)
                if (field.Cells[i] is { WeedReady: true, WeedInstance: { } first }
                    && field.Cells[other] is { WeedReady: true, WeedInstance: { } second }
                    && first.Level == second.Level) return (first, second);
        return null;
    }

    void StandUp()
    {
        nextHint = Scene.Clock.Time + HintInterval;
        foreach (var cell in field.Cells) cell.WeedInstance?.body.StandUp();
    }
}
