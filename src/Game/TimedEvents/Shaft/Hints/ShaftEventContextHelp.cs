namespace Game;

/// <summary>Explains the shaft on several pages. One of them has the table of the levels, as the server tells them.</summary>
public sealed class ShaftEventContextHelp() : HelpWindow<ShaftEventInterfaceEvents>(
    (shaft, open) => shaft.OpenContextHelp += open, (shaft, close) => shaft.CloseContextHelp += close,
    (shaft, flip) => shaft.ContextHelpFlipPage += flip)
{
    // The table of the levels, one text per row.
    public required Text[] ruleLevelCells { get; init; }
    public required Text[] ruleReferralCells { get; init; }
    public required Text[] ruleProfitCells { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<SystemEvents>().AccountDataAvailable += _ => SetupRuleTable().Forget("Getting the levels of the shaft");
    }

    public void Show(ShaftEfficiencyLevel[] levels)
    {
        foreach (var (row, level) in levels.Take(ruleLevelCells.Length).Index())
        {
            ruleLevelCells[row].Content = $"{level.Level}";
            ruleReferralCells[row].Content = $"{level.Referral1Count}";
            ruleProfitCells[row].Content = Numbers.Percent(level.Share, "0.#");
        }
    }

    /// <summary>Without an answer the table keeps its texts.</summary>
    async Task SetupRuleTable()
    {
        if (await BusyServerCall.GetAsync(LocalHub.GetShaftEfficiencyLevels()) is { } levels) Show(levels);
    }
}

public sealed class ShaftEventCloseContextHelpButton() : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.CloseContextHelp?.Invoke());

public sealed class ShaftEventContextHelpFlipPageButton : UIButtonActor
{
    /// <summary>Counts from 1.</summary>
    public required int pageIndex { get; init; }

    protected override void OnClick() => Events<ShaftEventInterfaceEvents>().ContextHelpFlipPage?.Invoke(pageIndex);
}
