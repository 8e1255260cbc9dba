namespace Game;

// Records shown in windows: Box("Prize").Size(200, 200)[new EntityPresentationItemUI().As(out var prize)], then prize.Create(item).

// Items.
public sealed class EntityPresentationItemUI : EntityPresentation<Item, UIItemEntityInstance>;
public sealed class EntityPresentationItemClassUI : EntityPresentation<ItemClass, UIItemClassEntityInstance>;
public sealed class EntityPresentationItemExtensionUI : EntityPresentation<ItemExtension, UIItemExtensionEntityInstance>;
public sealed class EntityPresentationItemModifierUI : EntityPresentation<ItemModifier, UIItemModifierEntityInstance>;
public sealed class EntityPresentationRareItemUI : EntityPresentation<RareItem, UIRareItemEntityInstance>;

// Weed field, crafting and missions.
public sealed class EntityPresentationPotionUI : EntityPresentation<Potion, UIPotionEntityInstance>;
public sealed class EntityPresentationTemporaryPotionUI : EntityPresentation<TemporaryPotion, UITemporaryPotionEntityInstance>;
public sealed class EntityPresentationUserMaterialUI : EntityPresentation<UserMaterial, UIUserMaterialEntityInstance>;
public sealed class EntityPresentationMaterialDeltaUI : EntityPresentation<MaterialDelta, UIMaterialDeltaEntityInstance>;
public sealed class EntityPresentationUserMissionUI : EntityPresentation<UserMission, UIUserMissionEntityInstance>;

// Shops.
public sealed class EntityPresentationStoreItemUI : EntityPresentation<StoreItem, UIStoreItemEntityInstance>;
public sealed class EntityPresentationLegendsWallItemUI : EntityPresentation<RareItem, UIStoreItemEntityInstance>;
public sealed class EntityPresentationStoreItemExtensionUI : EntityPresentation<StoreItemExtension, UIStoreItemExtensionEntityInstance>;
public sealed class EntityPresentationStoreItemModifierUI : EntityPresentation<StoreItemModifier, UIStoreItemModifierEntityInstance>;
public sealed class EntityPresentationPremiumShopItemUI : EntityPresentation<PremiumShopItem, UIPremiumShopItemEntityInstance>;
public sealed class EntityPresentationLixiShopItemUI : EntityPresentation<PremiumShopItem, UILixiShopItemEntityInstance>;
public sealed class EntityPresentationExchangeOfferProductUI : EntityPresentation<ExchangeOfferProduct, UIExchangeOfferProductEntityInstance>;
public sealed class EntityPresentationLixiExchangeOfferProductUI
    : EntityPresentation<LixiExchangeOfferProduct, UILixiExchangeOfferProductEntityInstance>;
public sealed class EntityPresentationSeasonedExchangeOfferProductUI
    : EntityPresentation<SeasonedExchangeOfferProduct, UISeasonedExchangeOfferProductEntityInstance>;
public sealed class EntitySeasonedPresentationExchangeOfferProductUI
    : EntityPresentation<SeasonedExchangeOfferProduct, UISeasonedExchangeOfferProductEntityInstance>;
public sealed class EntityPresentationBattleEnergyOfferProductUI
    : EntityPresentation<BattleEnergyOfferProduct, UIBattleEnergyOfferProductEntityInstance>;

// Monster hunt and schools.
public sealed class EntityPresentationActiveUserAttackUI : EntityPresentation<UserAttack, UIActiveUserAttackEntityInstance>;
public sealed class EntityPresentationInactiveUserAttackUI : EntityPresentation<UserAttack, UIInactiveUserAttackEntityInstance>;
public sealed class EntityPresentationMonsterAvatarUI : EntityPresentation<MonsterAvatar, UIMonsterAvatarEntityInstance>;
public sealed class EntityPresentationMonsterLocationUI : EntityPresentation<byte, UIMonsterLocationEntityInstance>;
public sealed class EntityPresentationMonsterHealthUI : EntityPresentation<int, UIMonsterHealthEntityInstance>;
public sealed class EntityPresentationSchoolCrestUI : EntityPresentation<SchoolCrest, UISchoolCrestEntityInstance>;
public sealed class EntityPresentationSchoolCrestShapeUI()
    : EntityPresentationCrestPart<SchoolCrest.Shape, UISchoolCrestShapeEntityInstance>(crest => crest.ShapePart);
public sealed class EntityPresentationSchoolCrestTextureUI()
    : EntityPresentationCrestPart<SchoolCrest.Texture, UISchoolCrestTextureEntityInstance>(crest => crest.TexturePart);
public sealed class EntityPresentationSchoolCrestGradientUI()
    : EntityPresentationCrestPart<SchoolCrest.Gradient, UISchoolCrestGradientEntityInstance>(crest => crest.GradientPart);
public sealed class EntityPresentationSchoolCrestAccessoryUI()
    : EntityPresentationCrestPart<SchoolCrest.Accessory, UISchoolCrestAccessoryEntityInstance>(crest => crest.AccessoryPart);
public sealed class EntityPresentationSchoolCrestEmblemUI()
    : EntityPresentationCrestPart<SchoolCrest.Emblem, UISchoolCrestEmblemEntityInstance>(crest => crest.EmblemPart);

public abstract class EntityPresentationCrestPart<TPart, TEntity>(Func<SchoolCrest, TPart> part) : EntityPresentation<TPart, TEntity>
    where TEntity : EntityInstance, new()
{
    /// <summary>Shows only this part of a crest.</summary>
    public void Create(SchoolCrest crest, int layer) => Create(part(crest), layer);
}

public sealed class EntityPresentationWeedUI : EntityPresentation<WeedLevel, UIWeedEntityInstance>
{
    /// <summary>Sets the opacity: 0 is invisible, 1 is opaque.</summary>
    public void SetTransparency(float a)
    {
        // Called every frame while the weed grows; a query would allocate.
        for (var i = 0; i < Entity?.Components.Count; i++)
            if (Entity.Components[i] is SpriteProviderTransparencyEffector { Enabled: true } effector) effector.SetTransparency(a);
    }
}
