namespace Game;

/// <summary>An entity drawn as an image in a window.</summary>
public abstract class UIEntityInstance<TPresenter, TProvider> : EntityInstance
    where TPresenter : EntityComponent, new() where TProvider : SpriteProviderBase, new()
{
    protected sealed override IPart[] Template() => [Box("Image").Fill()[new Image()], new TPresenter(), new TProvider(), .. Behaviour()];

    /// <summary>The sprite presenter and any further components.</summary>
    protected virtual IPart[] Behaviour() => [new UIEntitySpritePresenter()];
}

/// <summary>An item with its extensions.</summary>
public sealed class UIItemEntityInstance : UIEntityInstance<EntityInstancePresenter_Item, SpriteProvider_Item>
{
    protected override IPart[] Behaviour() =>
    [
        new UIEntitySpritePresenter(),
        new EntityInstanceSubitemExtractor_Item_ItemExtension(),
        new EntityInstanceContainer_ItemExtension { useAnyClass = true },
        new EntityInstanceCollection_ItemExtension_UIItemExtensionEntityInstance(),
        new UIInteractableControlComponent()
    ];
}

public sealed class UIRareItemEntityInstance : UIEntityInstance<EntityInstancePresenter_RareItem, SpriteProvider_RareItem>
{
    protected override IPart[] Behaviour() => [new UIEntitySpritePresenter_RareItem()];
}

/// <summary>An item of the shop, or a rare item that looks like one.</summary>
public sealed class UIStoreItemEntityInstance : UIEntityInstance<EntityInstancePresenter_StoreItem, SpriteProvider_StoreItem>
{
    protected override IPart[] Behaviour() => [new EntityInstancePresenter_RareItem(), new UIEntitySpritePresenter()];
}

public sealed class UIWeedEntityInstance : UIEntityInstance<EntityInstancePresenter_WeedLevel, SpriteProvider_WeedLevel>
{
    protected override IPart[] Behaviour() => [new UIEntitySpritePresenter(), new UISpriteProviderTransparencyEffector()];
}

// Items.
public sealed class UIItemClassEntityInstance : UIEntityInstance<EntityInstancePresenter_ItemClass, SpriteProvider_ItemClass>;
public sealed class UIItemExtensionEntityInstance : UIEntityInstance<EntityInstancePresenter_ItemExtension, SpriteProvider_ItemExtension>;
public sealed class UIItemModifierEntityInstance : UIEntityInstance<EntityInstancePresenter_ItemModifier, SpriteProvider_ItemModifier>;

// Weed field, crafting and missions.
public sealed class UIPotionEntityInstance : UIEntityInstance<EntityInstancePresenter_Potion, SpriteProvider_Potion>;
public sealed class UITemporaryPotionEntityInstance : UIEntityInstance<EntityInstancePresenter_TemporaryPotion, SpriteProvider_TemporaryPotion>;
public sealed class UIUserMaterialEntityInstance : UIEntityInstance<EntityInstancePresenter_UserMaterial, SpriteProvider_UserMaterial>;
public sealed class UIMaterialDeltaEntityInstance : UIEntityInstance<EntityInstancePresenter_MaterialDelta, SpriteProvider_MaterialDelta>;
public sealed class UIUserMissionEntityInstance : UIEntityInstance<EntityInstancePresenter_UserMission, SpriteProvider_UserMission>;

// Shops.
public sealed class UIStoreItemExtensionEntityInstance
    : UIEntityInstance<EntityInstancePresenter_StoreItemExtension, SpriteProvider_StoreItemExtension>;
public sealed class UIStoreItemModifierEntityInstance : UIEntityInstance<EntityInstancePresenter_StoreItemModifier, SpriteProvider_StoreItemModifier>;
public sealed class UIPremiumShopItemEntityInstance : UIEntityInstance<EntityInstancePresenter_PremiumShopItem, SpriteProvider_PremiumShopItem>;
public sealed class UILixiShopItemEntityInstance : UIEntityInstance<EntityInstancePresenter_PremiumShopItem, SpriteProvider_LixiShopItem>;
public sealed class UIExchangeOfferProductEntityInstance
    : UIEntityInstance<EntityInstancePresenter_ExchangeOfferProduct, SpriteProvider_ExchangeOfferProduct>;
public sealed class UILixiExchangeOfferProductEntityInstance
    : UIEntityInstance<EntityInstancePresenter_LixiExchangeOfferProduct, SpriteProvider_LixiExchangeOfferProduct>;
public sealed class UISeasonedExchangeOfferProductEntityInstance
    : UIEntityInstance<EntityInstancePresenter_SeasonedExchangeOfferProduct, SpriteProvider_SeasonedExchangeOfferProduct>;
public sealed class UIBattleEnergyOfferProductEntityInstance
    : UIEntityInstance<EntityInstancePresenter_BattleEnergyOfferProduct, SpriteProvider_BattleEnergyOfferProduct>;

// Monster hunt and schools.
public sealed class UIActiveUserAttackEntityInstance : UIEntityInstance<EntityInstancePresenter_UserAttack, ActiveSpriteProvider_UserAttack>;
public sealed class UIInactiveUserAttackEntityInstance : UIEntityInstance<EntityInstancePresenter_UserAttack, InactiveSpriteProvider_UserAttack>;
public sealed class UIMonsterAvatarEntityInstance : UIEntityInstance<EntityInstancePresenter_MonsterAvatar, SpriteProvider_MonsterAvatar>;
public sealed class UIMonsterLocationEntityInstance : UIEntityInstance<EntityInstancePresenter_MonsterLocation, SpriteProvider_MonsterLocation>;
public sealed class UIMonsterHealthEntityInstance : UIEntityInstance<EntityInstancePresenter_MonsterHealth, SpriteProvider_MonsterHealth>;
public sealed class UISchoolCrestShapeEntityInstance : UIEntityInstance<EntityInstancePresenter_SchoolCrestShape, SpriteProvider_SchoolCrestShape>;
public sealed class UISchoolCrestTextureEntityInstance
    : UIEntityInstance<EntityInstancePresenter_SchoolCrestTexture, SpriteProvider_SchoolCrestTexture>;
public sealed class UISchoolCrestGradientEntityInstance
    : UIEntityInstance<EntityInstancePresenter_SchoolCrestGradient, SpriteProvider_SchoolCrestGradient>;
public sealed class UISchoolCrestAccessoryEntityInstance
    : UIEntityInstance<EntityInstancePresenter_SchoolCrestAccessory, SpriteProvider_SchoolCrestAccessory>;
public sealed class UISchoolCrestEmblemEntityInstance
    : UIEntityInstance<EntityInstancePresenter_SchoolCrestEmblem, SpriteProvider_SchoolCrestEmblem>;
