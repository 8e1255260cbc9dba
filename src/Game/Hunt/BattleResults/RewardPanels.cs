using SkiaSharp;

namespace Game;

using Utility.Linq;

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

/// <summary>The common rewards of a team's victory, each with its reason.</summary>
public sealed class RewardsListScrollView()
    : GeneralEntityScrollView<MonsterBattleRewardTotal, MonsterBattleCommonReward, RewardEntry>(reward => reward.CommonRewards)
{
    /// <summary>Shows what a video has added, beside the reward of the same kind.</summary>
    public void ExtraRewardSetup(MonsterBattleRewardTotal extra)
    {
        foreach (var reward in extra.CommonRewards.ToList())
            foreach (var entry in entityButtonList)
                if (entry.Kind == reward.Kind) entry.ExtraRewardSetup(reward);
    }
}

public sealed class RewardEntry : GeneralEntityButton<MonsterBattleCommonReward, RewardEntry>
{
    public required Text rewardName { get; init; }
    public required UIMultiCurrencyControl rewardValue { get; init; }
    public required Text extraRewardValue { get; init; }

    public MonsterBattleRewardKind Kind { get; private set; }

    public override void Setup(MonsterBattleCommonReward reward)
    {
        base.Setup(reward);
        extraRewardValue.Owner.Active = false;
        Kind = reward.Kind;
        rewardName.Content = Service<UniversalSOProvider>().Get<MonsterHuntSettings>().NameOf(reward.Kind);
        rewardValue.Setup(reward.Amount);
    }

    public void ExtraRewardSetup(MonsterBattleCommonReward reward)
    {
        extraRewardValue.Owner.Active = true;
        extraRewardValue.Content = $"+{reward.Amount.Ingame:0}";
    }
}

/// <summary>Spells won in a battle.</summary>
public sealed class SpellRewardScrollView()
    : GeneralEntityScrollView<List<UserAttack>, UserAttack, RewardUserAttackEntry>(attacks => attacks.OrderBy(attack => attack.AttackKind))
{
    public SKColor amountColor { get; private set; } = Skin.Cream;

    public void Setup(List<UserAttack>? attacks, SKColor textColor, Action? postSetup = null)
    {
        amountColor = textColor;
        Setup(attacks, postSetup: postSetup);
    }

    protected override void SetupButton(RewardUserAttackEntry button, UserAttack item) => button.Setup(item, amountColor);
}

public sealed class RewardUserAttackEntry : GeneralEntityButton<UserAttack, RewardUserAttackEntry>
{
    public required EntityPresentationActiveUserAttackUI entityPresentationActiveUserAttackUI { get; init; }
    public required Text amountText { get; init; }

    public void Setup(UserAttack attack, SKColor textColor)
    {
        Setup(attack);
        entityPresentationActiveUserAttackUI.Create(attack);
        amountText.Content = $"{attack.Amount}";
        amountText.Color = textColor;
    }
}
