namespace Game;

public sealed class PrivacyPolicySettings : SettingsTemplate
{
    /// <summary>Where the document can be read, {0} being the language. What names no server lies on the one that the game plays with.</summary>
    public string privacyPolicyURL { get; init; } = "/privacy/{0}";

    /// <summary>Another version is accepted anew.</summary>
    public string privacyPolicyVersion { get; init; } = "v1";

    public string AddressFor(string language) =>
        new Uri(EVGlobal.Instance.Get<ConfigurationManager>().Get<NetworkSettings>().Endpoint, string.Format(privacyPolicyURL, language)).AbsoluteUri;
}
