namespace RPC;

/// <summary>Numbers that the game shows or keeps to, and that the server checks.</summary>
public static class Limits
{
    /// <summary>The weed pads of each game level before any are bought.</summary>
    public const int InitialWeedPads = 6;

    public const int WeedsInCauldron = 10;

    /// <summary>How often a receipt can be crafted at once.</summary>
    public const int CraftedAtOnce = 10;

    /// <summary>In UTF-16 code units.</summary>
    public const int ChatLineLength = 500;

    /// <summary>Above the length of any valid wallet address. Decoding takes quadratic time.</summary>
    public const int WalletAddressLength = 64;
}
