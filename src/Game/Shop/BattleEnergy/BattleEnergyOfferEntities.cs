/*
 * Connects energy offers to their pictures: the sprite provider takes its path from here, and the
 * presentation types bind it to the offer.
 */
namespace Game;

public static partial class EntityPaths
{
    /// <summary>
    /// The amount without decimals names the sprite, so an offer of 50 energy looks for "50".
    /// </summary>
    public static string SpritePath(BattleEnergyOfferProduct offer) => Sprite(PathsAsset.BattleEnergyOfferProductPathRoot, $"{offer.BattleEnergy:0}");
}

public sealed class EntityInstancePresenter_BattleEnergyOfferProduct : EntityInstancePresenter<BattleEnergyOfferProduct>;
public sealed class SpriteProvider_BattleEnergyOfferProduct() : SpriteProviderGeneric<BattleEnergyOfferProduct>(EntityPaths.SpritePath);
public sealed class UIBattleEnergyOfferProductEntityInstance
    : UIEntityInstance<EntityInstancePresenter_BattleEnergyOfferProduct, SpriteProvider_BattleEnergyOfferProduct>;
public sealed class EntityPresentationBattleEnergyOfferProductUI
    : EntityPresentation<BattleEnergyOfferProduct, UIBattleEnergyOfferProductEntityInstance>;
