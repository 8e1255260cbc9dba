namespace Game;

using Utility.Linq;

/// <summary>The best fighters of a victory, in the order that the server gives them.</summary>
public sealed class BestDamagePlayerScrollView()
    : GeneralEntityScrollView<MonsterBattleRewardTotal, MonsterBattleFighter, MonsterBattleFighterEntry>(
        reward => reward.Top.OrderBy(fighter => fighter.Order));

/// <summary>The best fighters against a monster that escaped, in the order that the server gives them.</summary>
public sealed class BestDamageScrollView_Escaped()
    : GeneralEntityScrollView<MonsterBattleEscapeStat, MonsterBattleFighter, MonsterBattleFighterEntry>(
        stat => stat.Top.OrderBy(fighter => fighter.Order));

public sealed class MonsterBattleFighterEntry : GeneralEntityButton<MonsterBattleFighter, MonsterBattleFighterEntry>
{
    public required Text ratingNumber { get; init; }
    public required Text nickName { get; init; }
    public required Text damage { get; init; }
    public required EntityPresentationItemUI uiItemPresentation { get; init; }

    public override void Setup(MonsterBattleFighter fighter)
    {
        base.Setup(fighter);
        uiItemPresentation.Create(fighter.Class1Item);
        ratingNumber.Content = $"{fighter.Order}";
        nickName.Content = Term.Plain(fighter.Name);
        damage.Content = Power.Shown(fighter.TotalDamage);
    }

    /// <summary>Hides the entry if there is no fighter, such as for somebody who has not hit the monster.</summary>
    public void ShowIfAny(MonsterBattleFighter? fighter)
    {
        Owner.Active = fighter is not null;
        if (fighter is not null) Setup(fighter);
    }
}
