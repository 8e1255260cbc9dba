/*
 * Supplies the roster window and registers with the object pool how to build battle cards,
 * location entries and health entries.
 */
namespace Game;

sealed class TeamMonstersFeature : Feature
{
    public override SceneObject[] Windows() => [TeamMonstersRosterWindowView.Build()];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<TeamBattleEntry>(TeamBattleEntryView.Build);
        pool.AddTemplate<MonsterLocationEntry>(MonsterLocationEntryView.Build);
        pool.AddTemplate<MonsterHealthEntry>(MonsterHealthEntryView.Build);
    }
}
