namespace Game;

sealed class MonsterHuntFeature : Feature
{
    public override IPart[] Services() => [new HomeMonstersProvider()];

    public override SceneObject[] Screens() => [MonsterHuntView.Build()];

    public override SceneObject[] Windows() => [PurchaseOrCraftSpellWindowView.Build()];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<AttackEntry>(AttackEntryView.Build);
        pool.AddTemplate<SpellEntry>(SpellEntryView.Build);
        pool.AddTemplate<BattlePotionEntry>(BattlePotionEntryView.Build);
        pool.AddTemplate<DamageBubble>(DamageBubbleView.Build);
    }
}
