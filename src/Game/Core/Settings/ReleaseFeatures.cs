namespace Game;

/// <summary>Feature switches and game level limits of this release.</summary>
public sealed class ReleaseFeatures : SettingsTemplate
{
    public bool WithdrawFeature { get; init; } = true;
    public bool PremiumShopFeature { get; init; } = true;
    public bool ReferralsFeature { get; init; } = true;
    public bool ExternalEthAddressFeature { get; init; } = true;
    public bool PushNotificationsFeature { get; init; } = true;
    public bool SocialNetworksFeature { get; init; } = true;
    public bool ShopSalesFeature { get; init; } = true;
    public bool KeeperFeature { get; init; } = true;
    public bool MonsterFeature { get; init; } = true;

    /// <summary>The highest game level that exists: the last row of the server's levels.json.</summary>
    public byte maxGameLevel { get; init; } = 10;

    /// <summary>The highest game level that players can unlock.</summary>
    public byte maxAvailableGameLevel { get; init; } = 8;

    public bool SchoolFeature { get; init; } = true;
    public bool EdificationsFeature { get; init; } = true;
    public bool ElementalBattleFeature { get; init; } = true;
    public bool TeamMonstersFeature { get; init; } = true;
    public bool ArtifactFeature { get; init; } = true;
    public bool SchoolLibraryFeature { get; init; } = true;
    public bool WithdrawLixiFeature { get; init; }
    public bool PromocodeFeature { get; init; }
}
