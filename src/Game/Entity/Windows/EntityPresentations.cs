namespace Game;

// Items.
public sealed class EntityPresentationItemUI() : UIEntityPresentation<Item>(EntityPaths.SpritePath);
public sealed class EntityPresentationItemClassUI() : UIEntityPresentation<ItemClass>(EntityPaths.SpritePath);
public sealed class EntityPresentationItemExtensionUI() : UIEntityPresentation<ItemExtension>(EntityPaths.SpritePath);
public sealed class EntityPresentationItemModifierUI() : UIEntityPresentation<ItemModifier>(EntityPaths.SpritePath);

// Weed field, crafting and missions.
public sealed class EntityPresentationPotionUI() : UIEntityPresentation<Potion>(EntityPaths.SpritePath);
public sealed class EntityPresentationTemporaryPotionUI() : UIEntityPresentation<TemporaryPotion>(EntityPaths.SpritePath);
public sealed class EntityPresentationUserMaterialUI() : UIEntityPresentation<UserMaterial>(EntityPaths.SpritePath);
public sealed class EntityPresentationMaterialDeltaUI() : UIEntityPresentation<MaterialDelta>(EntityPaths.SpritePath);
public sealed class EntityPresentationUserMissionUI() : UIEntityPresentation<UserMission>(EntityPaths.SpritePath);

public sealed class EntityPresentationWeedUI() : UIEntityPresentation<WeedLevel>(EntityPaths.SpritePath)
{
    /// <summary>Sets the opacity: 0 is invisible, 1 is opaque.</summary>
    public void SetTransparency(float opacity) => Image.Alpha = opacity;
}

// Shops.
public sealed class EntityPresentationStoreItemUI() : UIEntityPresentation<StoreItem>(EntityPaths.SpritePath);
public sealed class EntityPresentationStoreItemExtensionUI() : UIEntityPresentation<StoreItemExtension>(EntityPaths.SpritePath);
public sealed class EntityPresentationStoreItemModifierUI() : UIEntityPresentation<StoreItemModifier>(EntityPaths.SpritePath);
public sealed class EntityPresentationPremiumShopItemUI() : UIEntityPresentation<PremiumShopItem>(EntityPaths.SpritePath);
public sealed class EntityPresentationLixiShopItemUI() : UIEntityPresentation<PremiumShopItem>(EntityPaths.LixiSpritePath);
public sealed class EntityPresentationExchangeOfferProductUI() : UIEntityPresentation<ExchangeOfferProduct>(EntityPaths.SpritePath);
public sealed class EntityPresentationLixiExchangeOfferProductUI() : UIEntityPresentation<LixiExchangeOfferProduct>(EntityPaths.SpritePath);
public sealed class EntityPresentationBattleEnergyOfferProductUI() : UIEntityPresentation<BattleEnergyOfferProduct>(EntityPaths.SpritePath);

// Monster hunt.
public sealed class EntityPresentationActiveUserAttackUI() : UIEntityPresentation<UserAttack>(EntityPaths.ActiveSpritePath);
public sealed class EntityPresentationInactiveUserAttackUI() : UIEntityPresentation<UserAttack>(EntityPaths.InactiveSpritePath);
public sealed class EntityPresentationMonsterAvatarUI() : UIEntityPresentation<MonsterAvatar>(EntityPaths.SpritePath);
public sealed class EntityPresentationMonsterLocationUI() : UIEntityPresentation<byte>(EntityPaths.MonsterLocationSpritePath);

/// <summary>Shows a heart for the index of a health range: 0 is the emptiest, and a negative index shows nothing.</summary>
public sealed class EntityPresentationMonsterHealthUI()
    : UIEntityPresentation<int>(range => range < 0 ? Art.Ui.Common.Invisible : Art.Find($"Ui/Icons/heart-{range + 1}"));

// Schools and rare items.
public sealed class EntityPresentationSchoolCrestUI() : UIEntityPresentation<CrestLook>(CrestPicture.Of);

/// <summary>Shows a rare item. An item without a picture of its own gets the picture of its class, semi-transparent.</summary>
public sealed class EntityPresentationRareItemUI()
    : UIEntityPresentation<RareItem>(item => OwnPicture(item) ?? Art.Find($"Visuals/RareClasses/Sprites/{item.Class}"))
{
    public override void Create(RareItem? record)
    {
        base.Create(record);
        var isKnown = record is null || OwnPicture(record) is not null;
        Image.Alpha = isKnown ? 1 : Service<UniversalSOProvider>().Get<WorldEffectsSettings>().rareItemAlpha;
    }

    static Picture? OwnPicture(RareItem item) => Picture.Find(EntityPaths.SpritePath(item));
}
