namespace Game;

// Things.
public sealed class EntityPresentationItemUI() : UIEntityPresentation<Item>(EntityPaths.SpritePath);
public sealed class EntityPresentationItemClassUI() : UIEntityPresentation<ItemClass>(EntityPaths.SpritePath);
public sealed class EntityPresentationItemExtensionUI() : UIEntityPresentation<ItemExtension>(EntityPaths.SpritePath);
public sealed class EntityPresentationItemModifierUI() : UIEntityPresentation<ItemModifier>(EntityPaths.SpritePath);

// Field and workbench.
public sealed class EntityPresentationPotionUI() : UIEntityPresentation<Potion>(EntityPaths.SpritePath);
public sealed class EntityPresentationTemporaryPotionUI() : UIEntityPresentation<TemporaryPotion>(EntityPaths.SpritePath);
public sealed class EntityPresentationUserMaterialUI() : UIEntityPresentation<UserMaterial>(EntityPaths.SpritePath);
public sealed class EntityPresentationMaterialDeltaUI() : UIEntityPresentation<MaterialDelta>(EntityPaths.SpritePath);
public sealed class EntityPresentationUserMissionUI() : UIEntityPresentation<UserMission>(EntityPaths.SpritePath);

public sealed class EntityPresentationWeedUI() : UIEntityPresentation<WeedLevel>(EntityPaths.SpritePath)
{
    /// <summary>A young weed is faint; at 0 it is not to be seen.</summary>
    public void SetTransparency(float opacity) => Image.Alpha = opacity;
}

// The shops.
public sealed class EntityPresentationStoreItemUI() : UIEntityPresentation<StoreItem>(EntityPaths.SpritePath);
public sealed class EntityPresentationStoreItemExtensionUI() : UIEntityPresentation<StoreItemExtension>(EntityPaths.SpritePath);
public sealed class EntityPresentationStoreItemModifierUI() : UIEntityPresentation<StoreItemModifier>(EntityPaths.SpritePath);
public sealed class EntityPresentationPremiumShopItemUI() : UIEntityPresentation<PremiumShopItem>(EntityPaths.SpritePath);
public sealed class EntityPresentationLixiShopItemUI() : UIEntityPresentation<PremiumShopItem>(EntityPaths.LixiSpritePath);
public sealed class EntityPresentationExchangeOfferProductUI() : UIEntityPresentation<ExchangeOfferProduct>(EntityPaths.SpritePath);
public sealed class EntityPresentationLixiExchangeOfferProductUI() : UIEntityPresentation<LixiExchangeOfferProduct>(EntityPaths.SpritePath);
public sealed class EntityPresentationBattleEnergyOfferProductUI() : UIEntityPresentation<BattleEnergyOfferProduct>(EntityPaths.SpritePath);

// Guests and how to chase them home.
public sealed class EntityPresentationActiveUserAttackUI() : UIEntityPresentation<UserAttack>(EntityPaths.ActiveSpritePath);
public sealed class EntityPresentationInactiveUserAttackUI() : UIEntityPresentation<UserAttack>(EntityPaths.InactiveSpritePath);
public sealed class EntityPresentationMonsterAvatarUI() : UIEntityPresentation<MonsterAvatar>(EntityPaths.SpritePath);
public sealed class EntityPresentationMonsterLocationUI() : UIEntityPresentation<byte>(EntityPaths.MonsterLocationSpritePath);

/// <summary>The heart is the emptier, the lower the number; below 0 there is none.</summary>
public sealed class EntityPresentationMonsterHealthUI()
    : UIEntityPresentation<int>(range => range < 0 ? Art.Ui.Common.Invisible : Art.Find($"Ui/Icons/heart-{range + 1}"));

// People.
public sealed class EntityPresentationSchoolCrestUI() : UIEntityPresentation<CrestLook>(CrestPicture.Of);

/// <summary>A thing that no picture is known of borrows that of its class, and is pale.</summary>
public sealed class EntityPresentationRareItemUI() : UIEntityPresentation<RareItem>(item => Own(item) ?? Art.Find($"Visuals/RareClasses/Sprites/{item.Class}"))
{
    public override void Create(RareItem? record)
    {
        base.Create(record);
        var isKnown = record is null || Own(record) is not null;
        Image.Alpha = isKnown ? 1 : Service<UniversalSOProvider>().Get<WorldEffectsSettings>().rareItemAlpha;
    }

    static Picture? Own(RareItem item) => Picture.Find(EntityPaths.SpritePath(item));
}
