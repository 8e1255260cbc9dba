namespace Game;

/// <summary>
/// The parts from which <see cref="EntityPaths"/> builds asset paths: visuals root / area root / folder / the record's numbers. A new
/// record needs no root here; its path names the folder itself.
/// </summary>
public sealed class EntityPathsAsset : SettingsTemplate
{
    public string VisualsPathRoot { get; init; } = "";

    public string RoomPathRoot { get; init; } = "";
    public string ItemPathRoot { get; init; } = "";
    public string ExtensionPathRoot { get; init; } = "";
    public string ModifierPathRoot { get; init; } = "";
    public string PotionPathRoot { get; init; } = "";
    public string WeedPathRoot { get; init; } = "";
    public string ItemClassPathRoot { get; init; } = "";
    public string PremiumStoreCrystalsPathRoot { get; init; } = "";
    public string PremiumStoreCoinsPathRoot { get; init; } = "";
    public string LixiStoreLixiPathRoot { get; init; } = "";
    public string LixiStoreCrystalsPathRoot { get; init; } = "";
    public string WorldPathRoot { get; init; } = "";
    public string WorldPointerPathRoot { get; init; } = "";
    public string WorldGameBgPathRoot { get; init; } = "";
    public string MissionPathRoot { get; init; } = "";
    public string MaterialPathRoot { get; init; } = "";
    public string RareItemClassPathRoot { get; init; } = "";
    public string ActiveAttackPathRoot { get; init; } = "";
    public string InactiveAttackPathRoot { get; init; } = "";
    public string ShaftEventPathRoot { get; init; } = "";
    public string LevelCapabilityPathRoot { get; init; } = "";
    public string BattleEnergyOfferProductPathRoot { get; init; } = "";
    public string CrestShapePathRoot { get; init; } = "";
    public string CrestMaskPathRoot { get; init; } = "";
    public string CrestTexturePathRoot { get; init; } = "";
    public string CrestGradientPathRoot { get; init; } = "";
    public string CrestAccessoryPathRoot { get; init; } = "";
    public string CrestEmblemPathRoot { get; init; } = "";
    public string MonstersAvatarsPathRoot { get; init; } = "";
    public string MonstersLocationsPathRoot { get; init; } = "";
    public string DragonRewardPathRoot { get; init; } = "";

    // The folders inside each area root, and the start of every layout file name.
    public string SpritePath { get; init; } = "";
    public string LayoutPath { get; init; } = "";
    public string LayoutPrefix { get; init; } = "";

    /// <summary>The path of the picture that stands in for a missing one.</summary>
    public string Default { get; init; } = "";

    /// <summary>The path of a picture that shows nothing.</summary>
    public string Invisible { get; init; } = "";

    public string WallTapperBackground { get; init; } = "";

    /// <summary>A picture that covers less than this, in square units of its parent, is hard to hit and collides by its bounding box.</summary>
    public float areaThreshold { get; init; } = 0.2f;

    // Reserved: accepted in the file, but no path uses them.
    public string PremiumStoreSnowflakesRoot { get; init; } = "";
    public string WorldPointerShadowPathRoot { get; init; } = "";
    public string SpritePrefix { get; init; } = "";
    public string SpriteSuffix { get; init; } = "";
    public string LayoutSuffix { get; init; } = "";
    public string DefaultRareItem { get; init; } = "";
}
