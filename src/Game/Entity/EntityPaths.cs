/*
 * Turns a record into the path string under which its picture or layout is stored. The compiler
 * picks the SpritePath or LayoutPath overload from the argument's declared type, so a new kind of
 * record needs its own overload. The methods only format values: they keep no state and do not
 * check that an asset exists. Folder names, separators and number formats must therefore match the
 * stored assets exactly.
 */
namespace Game;

/// <summary>Asset paths of the pictures and layouts of records, built from their class, kind, level and similar numbers.</summary>
public static class EntityPaths
{
    public static string LayoutPath(AccountData account) => $"Visuals/Rooms/Layouts/layout.{account.Level}";
    /// <summary>
    /// Takes the view level as it is, whereas the item's sprite path raises 0 to 1.
    /// </summary>
    public static string LayoutPath(Item item) => $"Visuals/Items/Layouts/layout.{item.Class}.{item.ViewLevel}";
    /// <summary>
    /// The D format writes the number of the game type and not its name, so renumbering its values
    /// would change the path.
    /// </summary>
    public static string LayoutPath(WorldmapGameType gameType) => $"Visuals/World/Layouts/layout.{gameType:D}";

    /// <summary>The picture of the account's room.</summary>
    public static string SpritePath(AccountData account) => $"Visuals/Rooms/Sprites/{account.Level}";

    /// <summary>
    /// View levels 0 and 1 share a picture, since the last segment is never below 1; level 3 ends
    /// in "/3".
    /// </summary>
    public static string SpritePath(Item item) =>
        $"Visuals/Items/Sprites/{item.Class}/{item.Type:D}/{item.Kind}/{Math.Max((byte)1, item.ViewLevel)}";

    public static string SpritePath(ItemClass itemClass) => $"Visuals/ItemClasses/Sprites/{itemClass.Class}";

    /// <summary>An extension that fits every kind of an item class has "U" (universal) in place of the item type.</summary>
    public static string SpritePath(ItemExtension extension)
    {
        // Kind 0 means that the extension fits every kind. The kind is still written after the
        // type, so such a path contains "/U/0/", while kind 4 of type 2 gives "/2/4/".
        var type = extension.CompatibleItemKind == 0 ? "U" : $"{extension.CompatibleItemType:D}";
        return $"Visuals/Extensions/Sprites/{extension.CompatibleItemClass}/{type}/{extension.CompatibleItemKind}"
            + $"/{extension.Class}/{extension.Kind}/{Math.Max((byte)1, extension.ViewLevel)}";
    }

    /// <summary>
    /// The cast writes the kind as a number, where an enum would otherwise appear by name.
    /// </summary>
    public static string SpritePath(ItemModifier modifier) => $"Visuals/Modifiers/Sprites/{(byte)modifier.Kind}";

    public static string SpritePath(Potion potion) => $"Visuals/Potions/Sprites/{potion.Level}";
    public static string SpritePath(WeedLevel weed) => $"Visuals/Weeds/Sprites/{weed.Level}";

    /// <summary>The background picture of a game level.</summary>
    public static string SpritePath(GameLevel level) => $"Visuals/Backgrounds/Sprites/{level.Level}";

    /// <summary>
    /// The record is ignored: every world map has the same background.
    /// </summary>
    public static string SpritePath(Worldmap _) => "Visuals/World/Sprites/bg";
    public static string SpritePath(WorldmapSector sector) => $"Visuals/Pointers/Sprites/{sector.gameType:D}.{sector.level}";

    public static string SpritePath(UserMission mission) => $"Visuals/Missions/Sprites/{mission.Kind}";
    public static string SpritePath(UserMaterial material) => $"Visuals/Materials/Sprites/{material.Kind}";
    public static string SpritePath(MaterialDelta delta) => $"Visuals/Materials/Sprites/{delta.Kind}";
    public static string SpritePath(LevelCapability capability) => $"Visuals/Capabilities/Sprites/{capability.level}.{capability.id}";

    public static string ActiveSpritePath(UserAttack attack) => $"Visuals/Attacks/Sprites/{attack.AttackKind}";
    /// <summary>
    /// Differs from the active picture only in its folder, so each attack kind needs a file in
    /// both.
    /// </summary>
    public static string InactiveSpritePath(UserAttack attack) => $"Visuals/AttacksOff/Sprites/{attack.AttackKind}";
    /// <summary>
    /// The realm and the game level are combined by + into one value before formatting, so monsters
    /// with the same result share an avatar.
    /// </summary>
    public static string SpritePath(MonsterAvatar avatar) => $"Visuals/Avatars/Sprites/{avatar.monster.Realm + avatar.monster.GameLevel}";
    public static string MonsterLocationSpritePath(byte location) => $"Visuals/Locations/Sprites/{location}";

    public static string SpritePath(PremiumShopItem product) => $"Visuals/Crystals/Sprites/{product.StoreProduct.Kind}";
    /// <summary>
    /// Uses the same product kind as the crystal picture but looks in the envelope folder, so the
    /// caller chooses between the two.
    /// </summary>
    public static string LixiSpritePath(PremiumShopItem product) => $"Visuals/Envelopes/Sprites/{product.StoreProduct.Kind}";
    public static string SpritePath(ExchangeOfferProduct offer) => $"Visuals/Coins/Sprites/{offer.OfferId}";
    public static string SpritePath(LixiExchangeOfferProduct offer) => $"Visuals/EnvelopeCrystals/Sprites/{offer.OfferId}";
    /// <summary>
    /// The format 0 rounds to a whole number without group separators, so an energy of 1000 gives
    /// "1000".
    /// </summary>
    public static string SpritePath(BattleEnergyOfferProduct offer) => $"Visuals/Energy/Sprites/{offer.BattleEnergy:0}";

    public static string SpritePath(ShaftEventStatus.Running state) => $"Visuals/Shaft/Sprites/{state:D}";
}
