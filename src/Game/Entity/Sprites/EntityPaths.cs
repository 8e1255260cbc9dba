namespace Game;

/// <summary>Asset paths of the pictures and layouts of records, built from their class, kind, level and similar numbers.</summary>
public static class EntityPaths
{
    public static EntityPathsAsset PathsAsset => EVGlobal.Instance.Get<UniversalSOProvider>().Get<EntityPathsAsset>();

    public static string LayoutPath(AccountData account) => Layout(PathsAsset.RoomPathRoot, $"{account.Level}");
    public static string LayoutPath(Item item) => Layout(PathsAsset.ItemPathRoot, $"{item.Class}.{item.ViewLevel}");
    public static string LayoutPath(WorldmapGameType gameType) => Layout(PathsAsset.WorldPathRoot, $"{gameType:D}");

    /// <summary>The picture of the account's room.</summary>
    public static string SpritePath(AccountData account) => Sprite(PathsAsset.RoomPathRoot, $"{account.Level}");

    public static string SpritePath(Item item) =>
        Sprite(PathsAsset.ItemPathRoot, $"{item.Class}/{item.Type:D}/{item.Kind}/{Math.Max((byte)1, item.ViewLevel)}");

    public static string SpritePath(ItemClass itemClass) => Sprite(PathsAsset.ItemClassPathRoot, $"{itemClass.Class}");

    /// <summary>An extension that fits every kind of an item class has "U" (universal) in place of the item type.</summary>
    public static string SpritePath(ItemExtension extension)
    {
        var type = extension.CompatibleItemKind == 0 ? "U" : $"{extension.CompatibleItemType:D}";
        return Sprite(PathsAsset.ExtensionPathRoot, $"{extension.CompatibleItemClass}/{type}/{extension.CompatibleItemKind}")
            + $"/{extension.Class}/{extension.Kind}/{Math.Max((byte)1, extension.ViewLevel)}";
    }

    public static string SpritePath(ItemModifier modifier) => Sprite(PathsAsset.ModifierPathRoot, $"{(byte)modifier.Kind}");

    public static string SpritePath(Potion potion) => Sprite(PathsAsset.PotionPathRoot, $"{potion.Level}");
    public static string SpritePath(WeedLevel weed) => Sprite(PathsAsset.WeedPathRoot, $"{weed.Level}");

    /// <summary>The background picture of a game level.</summary>
    public static string SpritePath(GameLevel level) => Sprite(PathsAsset.WorldGameBgPathRoot, $"{level.Level}");

    public static string SpritePath(Worldmap _) => Sprite(PathsAsset.WorldPathRoot, "bg");
    public static string SpritePath(WorldmapSector sector) => Sprite(PathsAsset.WorldPointerPathRoot, $"{sector.gameType:D}.{sector.level}");

    public static string SpritePath(UserMission mission) => Sprite(PathsAsset.MissionPathRoot, $"{mission.Kind}");
    public static string SpritePath(UserMaterial material) => Sprite(PathsAsset.MaterialPathRoot, $"{material.Kind}");
    public static string SpritePath(MaterialDelta delta) => Sprite(PathsAsset.MaterialPathRoot, $"{delta.Kind}");
    public static string SpritePath(LevelCapability capability) => Sprite(PathsAsset.LevelCapabilityPathRoot, $"{capability.level}.{capability.id}");

    public static string ActiveSpritePath(UserAttack attack) => Sprite(PathsAsset.ActiveAttackPathRoot, $"{attack.AttackKind}");
    public static string InactiveSpritePath(UserAttack attack) => Sprite(PathsAsset.InactiveAttackPathRoot, $"{attack.AttackKind}");
    public static string SpritePath(MonsterAvatar avatar) =>
        Sprite(PathsAsset.MonstersAvatarsPathRoot, $"{avatar.monster.Realm + avatar.monster.GameLevel}");
    public static string MonsterLocationSpritePath(byte location) => Sprite(PathsAsset.MonstersLocationsPathRoot, $"{location}");

    public static string SpritePath(PremiumShopItem product) => Sprite(PathsAsset.PremiumStoreCrystalsPathRoot, $"{product.StoreProduct.Kind}");
    public static string LixiSpritePath(PremiumShopItem product) => Sprite(PathsAsset.LixiStoreLixiPathRoot, $"{product.StoreProduct.Kind}");
    public static string SpritePath(ExchangeOfferProduct offer) => Sprite(PathsAsset.PremiumStoreCoinsPathRoot, $"{offer.OfferId}");
    public static string SpritePath(LixiExchangeOfferProduct offer) => Sprite(PathsAsset.LixiStoreCrystalsPathRoot, $"{offer.OfferId}");
    /// <summary>The season provides the picture; between seasons it is the default one.</summary>
    public static string SpritePath(SeasonedExchangeOfferProduct offer) =>
        EVGlobal.Instance.Get<SeasonedManager>().CurrentEventSettings?.SeasonedExchangeOfferProductSpritePath(offer) ?? PathsAsset.Default;
    public static string SpritePath(BattleEnergyOfferProduct offer) => Sprite(PathsAsset.BattleEnergyOfferProductPathRoot, $"{offer.BattleEnergy:0}");

    public static string SpritePath(ShaftEventStatus.Running state) => Sprite(PathsAsset.ShaftEventPathRoot, $"{state:D}");
    public static string DragonRewardSpritePath() => Sprite(PathsAsset.DragonRewardPathRoot, "bg");

    // The parts of a school's crest.
    public static string ShapeSpritePath(SchoolCrest.Shape shape) => Sprite(PathsAsset.CrestShapePathRoot, $"{shape.Kind}");
    public static string MaskSpritePath(SchoolCrest.Mask mask) => Sprite(PathsAsset.CrestMaskPathRoot, $"{mask.Kind}");
    public static string TextureSpritePath(SchoolCrest.Texture texture) => Sprite(PathsAsset.CrestTexturePathRoot, $"{texture.Kind}");
    public static string GradientSpritePath(SchoolCrest.Gradient gradient) => Sprite(PathsAsset.CrestGradientPathRoot, $"{gradient.Kind}");
    public static string AccessorySpritePath(SchoolCrest.Accessory accessory) =>
        Sprite(PathsAsset.CrestAccessoryPathRoot, $"{accessory.Kind}.{accessory.ShapeKind}");
    public static string EmblemSpritePath(SchoolCrest.Emblem emblem) => Sprite(PathsAsset.CrestEmblemPathRoot, $"{emblem.Kind}");

    /// <summary>The picture of a rare item's class, for items without one of their own.</summary>
    public static string ClassSpritePath(RareItem item) => Sprite(PathsAsset.RareItemClassPathRoot, $"{item.Class}");

    static string Sprite(string root, string name) => $"{PathsAsset.VisualsPathRoot}/{root}/{PathsAsset.SpritePath}/{name}";
    static string Layout(string root, string name) => $"{PathsAsset.VisualsPathRoot}/{root}/{PathsAsset.LayoutPath}/{PathsAsset.LayoutPrefix}{name}";
}
