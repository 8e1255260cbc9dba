/*
 * Registers the energy shop window and the template from which its offer buttons are pooled.
 */
namespace Game;

sealed class BattleEnergyFeature : Feature
{
    public override SceneObject[] Windows() => [BattleEnergyShopWindowView.Build()];

    public override void AddTemplates(UniversalObjectPool pool) => pool.AddTemplate<BattleEnergyOfferButton>(BattleEnergyOfferButtonView.Build);
}
