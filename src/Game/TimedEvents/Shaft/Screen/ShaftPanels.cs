namespace Game;

/// <summary>How the player stands in the shaft.</summary>
/// <param name="Levels">The efficiency levels, the lowest first; empty if the server did not tell them.</param>
/// <param name="Pickaxe">Null if it is not in the room.</param>
/// <param name="Place">The player's place in the rating, from 1; 0 without one.</param>
public sealed record ShaftProgress(ShaftEventStatus Status, ShaftEfficiencyLevel[] Levels, Item? Pickaxe, int Place);

/// <summary>A part of the shaft's screen. <see cref="Setup"/> is called whenever the server has told how the player stands.</summary>
public interface IShaftPanel
{
    void Setup(ShaftProgress progress);
}

/// <summary>Shows the player's title among the diggers.</summary>
public sealed class MinerTitlePanel : GameComponent, IShaftPanel
{
    public required Text minerTitleText { get; init; }

    public void Setup(ShaftProgress progress)
    {
        var title = Service<UniversalSOProvider>().Get<ShaftTitleSettings>().GetTitle(progress.Place);
        Owner.Active = title is not null;
        minerTitleText.Content = title ?? "";
    }
}

/// <summary>Shows the gems that the player has paid, and those that count only from the next round on.</summary>
public sealed class ShaftInvestmentsPanel : GameComponent, IShaftPanel
{
    public required Text currentInvestmentsValue { get; init; }
    public required SceneObject futureInvestmentsPad { get; init; }
    public required Text futureInvestmentsValue { get; init; }

    public void Setup(ShaftProgress progress)
    {
        var paid = progress.Status.ParticipantInvestments.Premium;
        var pending = progress.Status.ProspectiveParticipantInvesments.Premium - paid;
        currentInvestmentsValue.Content = Numbers.Write(paid, "0.##");
        futureInvestmentsPad.Active = pending > 0;
        futureInvestmentsValue.Content = "+" + Numbers.Write(pending, "0.##");
    }
}

/// <summary>Shows the efficiency level, and the share of each level as a ladder.</summary>
public sealed class ShaftLadderPanel : GameComponent, IShaftPanel
{
    public required Text currentEfficiencyValue { get; init; }

    /// <summary>One for each level, the lowest first.</summary>
    public required ProfitUIObject[] profitStripes { get; init; }

    public void Setup(ShaftProgress progress)
    {
        currentEfficiencyValue.Content = $"{progress.Status.ProspectiveEfficiencyLevel}";
        foreach (var level in progress.Levels)
            if (level.Level >= 1 && level.Level <= profitStripes.Length) profitStripes[level.Level - 1].ProfitValue = level.Share * 100;

        var (ratio, isNext) = (progress.Status.ProfitRatio * 100, false);
        foreach (var stripe in profitStripes)
        {
            stripe.Show(isReached: stripe.ProfitValue <= ratio, isActive: isNext || stripe.ProfitValue == ratio);
            isNext = stripe.ProfitValue == ratio;
        }
    }

    /// <summary>A rung of the ladder. The player's own share and the next one are written large, higher ones small.</summary>
    public sealed record ProfitUIObject(Text InactiveValueText, SceneObject GreenStripe, Text ActiveValueText)
    {
        /// <summary>The level's share in percent.</summary>
        public float ProfitValue { get; set; }

        public void Show(bool isReached, bool isActive)
        {
            InactiveValueText.Content = ActiveValueText.Content = Numbers.Percent(ProfitValue / 100, "0.#");
            GreenStripe.Active = isReached;
            InactiveValueText.Owner.Active = !isReached && !isActive;
            ActiveValueText.Owner.Active = isActive;
        }
    }
}

/// <summary>Shows the state of the shaft, if it has to be repaired at all.</summary>
public sealed class ShaftRepairPanel : GameComponent, IShaftPanel
{
    public void Setup(ShaftProgress progress) => Owner.Active = progress.Status.RepairCost.Premium != 0;
}

/// <summary>Shows the player's pickaxe, and leads to its window.</summary>
public sealed class ShaftPickaxePanel : GameComponent, IShaftPanel
{
    public required EntityPresentationItemUI specialItemEntityPresentation { get; init; }
    public required Text specialItemLevelText { get; init; }

    /// <summary>Shown while the pickaxe can become better; otherwise <see cref="viewPickaxeButton"/> is.</summary>
    public required SceneObject upgradePickaxeButton { get; init; }
    public required SceneObject viewPickaxeButton { get; init; }

    public void Setup(ShaftProgress progress)
    {
        var canUpgrade = progress.Pickaxe is { } pickaxe && pickaxe.Level < pickaxe.MaxLevel;
        specialItemEntityPresentation.Create(progress.Pickaxe);
        specialItemLevelText.Content = $"{progress.Pickaxe?.Level ?? 0}";
        (upgradePickaxeButton.Active, viewPickaxeButton.Active) = (canUpgrade, !canUpgrade);
    }
}

/// <summary>Shows what the shaft has brought so far, and what this round and the next will bring.</summary>
public sealed class ShaftProfitPanel : GameComponent, IShaftPanel
{
    public required Text currentProfitValue { get; init; }
    public required Text todayProfitValue { get; init; }
    public required Text tomorrowProfitValue { get; init; }

    public void Setup(ShaftProgress progress)
    {
        currentProfitValue.Content = Gems(progress.Status.ParticipantProfit);
        todayProfitValue.Content = Gems(progress.Status.ProspectiveParticipantProfit, "+");
        tomorrowProfitValue.Content = Gems(progress.Status.NextDayParticipantProfit, "+");
    }

    /// <param name="sign">Stands before an amount above 0.</param>
    static string Gems(MultiCurrency sum, string sign = "") => $"{{gem}} {(sum.Premium > 0 ? sign : "")}{Numbers.Write(sum.Premium, "0.##")}";
}

/// <summary>Shows how many friends dig, and how many are needed to keep the level or to reach the next.</summary>
public sealed class ShaftReferralsPanel : GameComponent, IShaftPanel
{
    public required SceneObject referralsCountMaintenanceLabel { get; init; }
    public required SceneObject referralsCountUpgradeLabel { get; init; }

    // Shown at the highest level, for which no more friends are needed.
    public required SceneObject referralsCountMaxLabel { get; init; }
    public required SceneObject referralsCountMaxText { get; init; }
    public required Text referralsCountText { get; init; }

    // The same bar in three colours, of which one is seen.
    public required Frame referralsCountGreenStripe { get; init; }
    public required Frame referralsCountYellowStripe { get; init; }
    public required Frame referralsCountOrangeStripe { get; init; }

    public void Setup(ShaftProgress progress)
    {
        var status = progress.Status;
        var (current, next) = (status.EfficiencyLevel, status.ProspectiveEfficiencyLevel);
        var isHighest = progress.Levels is [.., var highest] && highest.Level == next;
        referralsCountMaxLabel.Active = referralsCountMaxText.Active = isHighest;
        referralsCountText.Owner.Active = !isHighest;
        referralsCountMaintenanceLabel.Active = !isHighest && next < current;
        referralsCountUpgradeLabel.Active = !isHighest && next >= current;

        var target = isHighest ? null : Array.Find(progress.Levels, level => level.Level == (next < current ? current : next + 1));
        var have = target is null ? status.ReferralsCount : target.Referral1Count - status.RequiredReferralsForNewLevel;
        referralsCountText.Content = target is null ? $"{have}" : $"{have}/{target.Referral1Count}";
        FillBar(isHighest ? 1 : target is null ? 0 : (float)have / target.Referral1Count);
    }

    void FillBar(float share)
    {
        referralsCountGreenStripe.FillAmount = share >= 0.5f ? share : 0;
        referralsCountYellowStripe.FillAmount = share is >= 0.25f and < 0.5f ? share : 0;
        referralsCountOrangeStripe.FillAmount = share < 0.25f ? share : 0;
    }
}
