/*
 * Registers the four windows that report a defeat or a victory, with a team variant of each, and
 * the pool templates for the reward and fighter entries.
 */
namespace Game;

sealed class BattleResultsFeature : Feature
{
    public override SceneObject[] Windows() =>
    [
        MonsterBattleDefeatWindowView.Build(),
        TeamMonsterBattleDefeatWindowView.Build(),
        MonsterBattleVictoryWindowView.Build(),
        TeamMonsterBattleVictoryWindowView.Build()
    ];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<RewardEntry>(RewardEntryView.Build);
        pool.AddTemplate<RewardUserAttackEntry>(RewardUserAttackEntryView.Build);
        pool.AddTemplate<MonsterBattleFighterEntry>(MonsterBattleFighterEntryView.Build);
    }
}
