namespace Game;

sealed class DuelFeature : Feature
{
    public override SceneObject[] Screens() => [ElementalBattleView.Build()];

    public override void AddTemplates(UniversalObjectPool pool) => pool.AddTemplate<ElementalBattleUserEntry>(ElementalBattleUserEntryView.Build);
}
