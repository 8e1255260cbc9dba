namespace Game;

public sealed class SpriteProvider_AccountData() : SpriteProviderGeneric<AccountData>(EntityPaths.SpritePath);
public sealed class SpriteProvider_BattleEnergyOfferProduct() : SpriteProviderGeneric<BattleEnergyOfferProduct>(EntityPaths.SpritePath);
public sealed class SpriteProvider_ExchangeOfferProduct() : SpriteProviderGeneric<ExchangeOfferProduct>(EntityPaths.SpritePath);
public sealed class SpriteProvider_GameLevel() : SpriteProviderGeneric<GameLevel>(EntityPaths.SpritePath);
public sealed class SpriteProvider_Item() : SpriteProviderGeneric<Item>(EntityPaths.SpritePath);
public sealed class SpriteProvider_ItemClass() : SpriteProviderGeneric<ItemClass>(EntityPaths.SpritePath);
public sealed class SpriteProvider_ItemExtension() : SpriteProviderGeneric<ItemExtension>(EntityPaths.SpritePath);
public sealed class SpriteProvider_ItemModifier() : SpriteProviderGeneric<ItemModifier>(EntityPaths.SpritePath);
public sealed class SpriteProvider_LixiExchangeOfferProduct() : SpriteProviderGeneric<LixiExchangeOfferProduct>(EntityPaths.SpritePath);
public sealed class SpriteProvider_MaterialDelta() : SpriteProviderGeneric<MaterialDelta>(EntityPaths.SpritePath);
public sealed class SpriteProvider_MonsterAvatar() : SpriteProviderGeneric<MonsterAvatar>(EntityPaths.SpritePath);
public sealed class SpriteProvider_Potion() : SpriteProviderGeneric<Potion>(EntityPaths.SpritePath);
public sealed class SpriteProvider_PremiumShopItem() : SpriteProviderGeneric<PremiumShopItem>(EntityPaths.SpritePath);
public sealed class SpriteProvider_SeasonedExchangeOfferProduct() : SpriteProviderGeneric<SeasonedExchangeOfferProduct>(EntityPaths.SpritePath);
public sealed class SpriteProvider_ShaftEvent() : SpriteProviderGeneric<ShaftEventStatus.Running>(EntityPaths.SpritePath);
public sealed class SpriteProvider_StoreItemExtension() : SpriteProviderGeneric<StoreItemExtension>(EntityPaths.SpritePath);
public sealed class SpriteProvider_StoreItemModifier() : SpriteProviderGeneric<StoreItemModifier>(EntityPaths.SpritePath);
public sealed class SpriteProvider_TemporaryPotion() : SpriteProviderGeneric<TemporaryPotion>(EntityPaths.SpritePath);
public sealed class SpriteProvider_UserMaterial() : SpriteProviderGeneric<UserMaterial>(EntityPaths.SpritePath);
public sealed class SpriteProvider_UserMission() : SpriteProviderGeneric<UserMission>(EntityPaths.SpritePath);
public sealed class SpriteProvider_WeedLevel() : SpriteProviderGeneric<WeedLevel>(EntityPaths.SpritePath);
public sealed class SpriteProvider_Worldmap() : SpriteProviderGeneric<Worldmap>(EntityPaths.SpritePath);

public sealed class SpriteProvider_DragonReward() : SpriteProviderGeneric<byte>(_ => EntityPaths.DragonRewardSpritePath());
public sealed class SpriteProvider_LixiShopItem() : SpriteProviderGeneric<PremiumShopItem>(EntityPaths.LixiSpritePath);
public sealed class SpriteProvider_MonsterLocation() : SpriteProviderGeneric<byte>(EntityPaths.MonsterLocationSpritePath);
public sealed class SpriteProvider_WallTapper() : SpriteProviderGeneric<bool>(_ => EntityPaths.PathsAsset.WallTapperBackground);
public sealed class ActiveSpriteProvider_UserAttack() : SpriteProviderGeneric<UserAttack>(EntityPaths.ActiveSpritePath);
public sealed class InactiveSpriteProvider_UserAttack() : SpriteProviderGeneric<UserAttack>(EntityPaths.InactiveSpritePath);

/// <summary>The icon of a health range, by its index; a negative index shows nothing.</summary>
public sealed class SpriteProvider_MonsterHealth() : SpriteProviderGeneric<int>(
    range => range < 0 ? EntityPaths.PathsAsset.Invisible : Settings<MonsterHuntSettings>().monsterHPRanges[range].icon);

/// <summary>Nothing: the parts of the crest draw it.</summary>
public sealed class SpriteProvider_SchoolCrest : SpriteProviderGeneric<SchoolCrest>
{
    public override Picture GetSprite() => Art.Find(EntityPaths.PathsAsset.Invisible);
}

public sealed class SpriteProvider_SchoolCrestMask() : SpriteProviderGeneric<SchoolCrest.Mask>(EntityPaths.MaskSpritePath);

/// <summary>A single part of a crest. A part without a picture shows nothing.</summary>
public abstract class SpriteProvider_SchoolCrestPart<T>(Func<T, string> path) : SpriteProviderGeneric<T>(path) where T : SchoolCrest.CrestPart
{
    public override Picture Default => Art.Find(EntityPaths.PathsAsset.Invisible);
}

public sealed class SpriteProvider_SchoolCrestShape() : SpriteProvider_SchoolCrestPart<SchoolCrest.Shape>(EntityPaths.ShapeSpritePath);
public sealed class SpriteProvider_SchoolCrestTexture() : SpriteProvider_SchoolCrestPart<SchoolCrest.Texture>(EntityPaths.TextureSpritePath);
public sealed class SpriteProvider_SchoolCrestGradient() : SpriteProvider_SchoolCrestPart<SchoolCrest.Gradient>(EntityPaths.GradientSpritePath);
public sealed class SpriteProvider_SchoolCrestAccessory() : SpriteProvider_SchoolCrestPart<SchoolCrest.Accessory>(EntityPaths.AccessorySpritePath);
public sealed class SpriteProvider_SchoolCrestEmblem() : SpriteProvider_SchoolCrestPart<SchoolCrest.Emblem>(EntityPaths.EmblemSpritePath);

public sealed class SpriteProvider_StoreItem : SpriteProviderGeneric<StoreItem>
{
    public override string SpritePath => EntityPaths.SpritePath(Element ?? (Item)Entity.GetPresenterElement<RareItem>()!);
}

/// <summary>A rare item's own picture or, if it has none, that of its class.</summary>
public sealed class SpriteProvider_RareItem() : SpriteProviderGeneric<RareItem>(EntityPaths.SpritePath)
{
    /// <summary>True once the class's picture was used in place of the item's.</summary>
    public bool unknown { get; private set; }

    public override Picture Default
    {
        get
        {
            unknown = true;
            return Picture.Find(EntityPaths.ClassSpritePath(Element)) ?? base.Default;
        }
    }

    public override void Init(EntityInstance entityInstance)
    {
        base.Init(entityInstance);
        unknown = false;
    }
}
