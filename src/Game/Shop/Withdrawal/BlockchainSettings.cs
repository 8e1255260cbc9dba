namespace Game;

/// <summary>The outside networks to which gems can be withdrawn, in the order in which they are listed.</summary>
public sealed class BlockchainSettings : SettingsTemplate
{
    public enum ExternalBlockchainType { Vadazare = 1, Bitcoin, Ethereum }

    public sealed record BlockchainImage(ExternalBlockchainType type, Picture image);

    public BlockchainImage[] images { get; init; } = [];
}
