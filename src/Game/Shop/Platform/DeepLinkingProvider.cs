namespace Game;

/// <summary>Keeps the invitation code with which the game was opened, until a screen uses it.</summary>
public sealed class DeepLinkingProvider : ServiceProvider<DeepLinkingProvider>
{
    /// <summary>The query parameter of invitation links that holds the code.</summary>
    public string ReferralCodeParameterName => "reflink_code";

    public string ReferralCode { get; set; } = "";

    /// <summary>Whether a code has arrived that no screen has used yet. Whoever uses it sets this to false.</summary>
    public bool ReferralCodeAvailable { get; set; }
}
