using SkiaSharp;

namespace Game;

/// <summary>
/// One page of the rewards of a team's victory. It stands on a page's <see cref="WindowElement"/>, and shows or hides it when a page of the
/// same category is asked for.
/// </summary>
public abstract class AbstractRewardPanel : GameComponent
{
    public WindowElement panel => field ??= Owner.Get<WindowElement>();

    /// <summary>Whether a reward has something for this page.</summary>
    public abstract bool CheckRewardExistence(MonsterBattleRewardTotal? reward);

    /// <summary>Null clears the page.</summary>
    public abstract void Setup(MonsterBattleRewardTotal? reward);

    protected override void Created() => Events<MonsterHuntEvents>().ShowRewardPanel += OnShowRewardPanel;

    void OnShowRewardPanel(string category, string name)
    {
        if (category != panel.Category) return;
        if (name != panel.Name)
        {
            panel.Hide(instant: true);
            return;
        }
        panel.Show();
        foreach (var treasure in Owner.All<Treasure>()) treasure.CountUp();
    }
}

public sealed class CommonRewardPanel : AbstractRewardPanel
{
    public required RewardsListScrollView rewardsListScrollView { get; init; }

    public override bool CheckRewardExistence(MonsterBattleRewardTotal? reward) => reward?.CommonRewards is { Count: > 0 };

    public override void Setup(MonsterBattleRewardTotal? reward) => rewardsListScrollView.Setup(reward);

    public void ExtraRewardSetup(MonsterBattleRewardTotal extra) => rewardsListScrollView.ExtraRewardSetup(extra);
}

public sealed class ExperienceRewardPanel : AbstractRewardPanel
{
    public required Treasure experienceControl { get; init; }

    public override bool CheckRewardExistence(MonsterBattleRewardTotal? reward) => reward is not { ExperienceDelta: 0 };

    public override void Setup(MonsterBattleRewardTotal? reward) => experienceControl.Setup(reward?.ExperienceDelta ?? 0);
}

public sealed class MaterialRewardPanel : AbstractRewardPanel
{
    public required CollectGamePanelScrollView scrollView { get; init; }
    public SKColor amountColor { get; init; } = Skin.Cream;

    public override bool CheckRewardExistence(MonsterBattleRewardTotal? reward) => reward?.ExtraMaterialReward is not { Count: 0 };

    public override void Setup(MonsterBattleRewardTotal? reward) => scrollView.Setup(reward?.ExtraMaterialReward, amountColor);
}

public sealed class ExtraRewardPanel : AbstractRewardPanel
{
    public required Treasure uiMultiCurrencyControl { get; init; }

    /// <summary>Acorns do not count.</summary>
    public override bool CheckRewardExistence(MonsterBattleRewardTotal? reward) =>
        reward?.ExtraCurrencyReward is not { Ingame: 0, Premium: 0, Festive: 0 };

    public override void Setup(MonsterBattleRewardTotal? reward) => uiMultiCurrencyControl.Setup(reward?.ExtraCurrencyReward);
}

public sealed class SpellRewardPanel : AbstractRewardPanel
{
    public required SpellRewardScrollView scrollView { get; init; }

    public override bool CheckRewardExistence(MonsterBattleRewardTotal? reward) => reward?.SpecialReward is { Count: > 0 };

    public override void Setup(MonsterBattleRewardTotal? reward) => scrollView.Setup(reward?.SpecialReward, scrollView.amountColor);
}

public sealed class ActivityRewardPanel : AbstractRewardPanel
{
    public required ActivityDisplay display { get; init; }

    public override bool CheckRewardExistence(MonsterBattleRewardTotal? reward) =>
        reward is { ActivityType: not GameActivityType.None, ActivityReward: > 0 };

    public override void Setup(MonsterBattleRewardTotal? reward) =>
        display.Setup(reward?.ActivityType ?? GameActivityType.None, reward?.ActivityReward ?? 0, useSign: reward is not null);
}

public sealed class SeasonedRewardPanel : AbstractRewardPanel
{
    public required Treasure seasonedRewardControl { get; init; }

    public override bool CheckRewardExistence(MonsterBattleRewardTotal? reward) => reward?.SeasonedReward?.IsEmpty() == false;

    public override void Setup(MonsterBattleRewardTotal? reward) => seasonedRewardControl.Setup(reward?.SeasonedReward);
}
