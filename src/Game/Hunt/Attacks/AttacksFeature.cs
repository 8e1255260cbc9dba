/*
 * Registers what the attacks of a battle need: the inventory service that holds them, the spell
 * offer window, and the pool templates for attack, spell and potion entries.
 */
namespace Game;

sealed class AttacksFeature : Feature
{
    public override IPart[] Services() => [new HomeAttacksInventoryProvider()];

    public override SceneObject[] Windows() => [PurchaseOrCraftSpellWindowView.Build()];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<AttackEntry>(AttackEntryView.Build);
        pool.AddTemplate<SpellEntry>(SpellEntryView.Build);
        pool.AddTemplate<BattlePotionEntry>(BattlePotionEntryView.Build);
    }
}
