namespace Game;

public sealed class PrivacyPolicySettings : SettingsTemplate
{
    /// <summary>URL of the privacy policy; {0} is the language. A relative URL is resolved against the game server.</summary>
    public string privacyPolicyURL { get; init; } = "/privacy/{0}";

    /// <summary>When the version changes, players must accept the policy again.</summary>
    public string privacyPolicyVersion { get; init; } = "v1";

    public string AddressFor(string language) =>
        new Uri(EVGlobal.Instance.Get<ConfigurationManager>().Get<NetworkSettings>().Endpoint, string.Format(privacyPolicyURL, language)).AbsoluteUri;
}
