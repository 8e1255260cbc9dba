namespace Server;

/// <summary>One player's victory over a monster.</summary>
/// <param name="Type">Whether the battle was personal, for the player's own team monster, or for another one.</param>
/// <param name="Share">The player's share of the damage, from 0 to 1.</param>
public sealed record Victory(Player Player, Monster Monster, GameActivityType Type = GameActivityType.PersonalMonsterVictory, double Share = 1)
{
    /// <summary>The battle is still to be fought. A prize that depends on chance is not promised.</summary>
    public bool IsPromise { get; init; }

    /// <summary>What the player did best in a team battle.</summary>
    public IReadOnlyList<MonsterBattleRewardKind> Merits { get; init; } = [];
}

/// <summary>Rules that add a prize to a victory.</summary>
interface IVictoryPrize : IRules
{
    /// <summary>These rules' part of the reward, or null. It must change nothing, because it is also asked for promised rewards.</summary>
    MonsterBattleRewardTotal? PrizeFor(Victory victory);

    /// <summary>Called when the part has been paid: the place to count it towards a daily limit, or to book activity points.</summary>
    void Paid(Victory victory, MonsterBattleRewardTotal part) { }
}
