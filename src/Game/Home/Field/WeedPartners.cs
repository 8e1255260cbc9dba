namespace Game;

/// <summary>
/// Whoever could become one with the weed in the player's hand leans towards it, the more the nearer it is. While nobody does
/// anything, two that belong together look at each other now and then.
/// </summary>
public sealed class WeedPartners : GameComponent, IFrameStep
{
    /// <summary>Seconds from one glance to the next, and how long it lasts.</summary>
    const double Patience = 6, Glance = 1;

    Weed? carried;
    double nextGlance;

    public required GameField Field { get; init; }

    protected override void Created()
    {
        Events<GatherWeedEvents>().WeedLifted += weed => carried = weed;
        Events<GatherWeedEvents>().WeedLetGo += () =>
        {
            carried = null;
            StandUp();
        };
    }

    void IFrameStep.FrameStep()
    {
        if (Field.gameLevel == 0) return;
        if (carried is not null) LeanTo(carried);
        else if (Scene.Clock.Time > nextGlance + Glance) StandUp();
        else if (Scene.Clock.Time > nextGlance && FindPair() is { } pair)
        {
            LeanTo(pair.First, pair.Second);
            LeanTo(pair.Second, pair.First);
        }
    }

    void LeanTo(Weed weed)
    {
        foreach (var cell in Field.Cells)
            if (cell is { WeedReady: true, WeedInstance: { } partner } && partner != weed && partner.Level == weed.Level) LeanTo(weed, partner);
    }

    static void LeanTo(Weed weed, Weed partner)
    {
        var way = weed.Transform.WorldPosition - partner.Transform.WorldPosition;
        var nearness = 1 / (1 + way.Length() / 200);
        partner.Body.Lean = -Math.Clamp(way.X / 10, -14, 14) * (0.5f + nearness);
        partner.Body.Stretch = 0.04f + 0.16f * nearness;
    }

    (Weed First, Weed Second)? FindPair()
    {
        for (var i = 0; i < Field.Cells.Count; i++)
            for (var other = i + 1; other < Field.Cells.Count; other++)
                if (Field.Cells[i] is { WeedReady: true, WeedInstance: { } first } && Field.Cells[other] is { WeedReady: true, WeedInstance: { } second }
                    && first.Level == second.Level) return (first, second);
        return null;
    }

    void StandUp()
    {
        nextGlance = Scene.Clock.Time + Patience;
        foreach (var cell in Field.Cells) cell.WeedInstance?.Body.StandUp();
    }
}
