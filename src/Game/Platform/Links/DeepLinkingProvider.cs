using System.Text.Json.Serialization;
using System.Web;

namespace Game;

/// <summary>
/// Keeps the invitation code of the link with which the game was opened, until a screen uses it. The code stands in the link itself, or, as
/// app stores write it, in a referrer text inside the link.
/// </summary>
public sealed class DeepLinkingProvider : ServiceProvider<DeepLinkingProvider>, IFirstStep
{
    const int MaxAddressLength = 2000, MaxCodeLength = 32;

    public string referralCodeParameterName { get; init; } = "reflink_code";
    public string googleplayReferrerParam { get; init; } = "referrer";
    public string googleplayReferrerSubparam { get; init; } = "utm_content";

    // Unused: the preference that marks a first start, and the address at which iOS devices ask for their referrer.
    public string firstStartKey { get; init; } = "FirstStart";
    public string iOSGetReferrerUrl { get; init; } = "";

    /// <summary>The query parameter of invitation links that holds the code.</summary>
    public string ReferralCodeParameterName => referralCodeParameterName;

    public string ReferralCode { get; set; } = "";

    /// <summary>Whether a code has arrived that no screen has used yet. Whoever uses it sets this to false.</summary>
    public bool ReferralCodeAvailable { get; set; }

    void IFirstStep.FirstStep()
    {
        if (Service<ConfigurationManager>().Get<LinkSettings>().OpenedAddress is { Length: > 0 } address) OnLinkActivated(address);
    }

    void OnLinkActivated(string address)
    {
        if (address.Length > MaxAddressLength || !Uri.TryCreate(address, UriKind.Absolute, out var link))
        {
            Debug.LogWarning(this, "The link with which the game was opened is no valid address");
            return;
        }
        var query = HttpUtility.ParseQueryString(link.Query);
        if (query[googleplayReferrerParam] is { } referrer)
        {
            Debug.Log(this, "GooglePlay style URI detected");
            ProcessReferrer(referrer);
        }
        if (query[referralCodeParameterName] is not { } code) Debug.Log(this, $"No {referralCodeParameterName} in URI");
        else if (ReferralCode != "") Debug.Log(this, $"ReferralCode has already been set to {ReferralCode}");
        else Capture(code);
    }

    /// <param name="referrer">Pairs such as "utm_source=mail&amp;utm_content=T1004".</param>
    void ProcessReferrer(string referrer)
    {
        var code = HttpUtility.UrlDecode(referrer).Split('&').Select(piece => piece.Split('='))
            .FirstOrDefault(pair => pair.Length > 1 && pair[0] == googleplayReferrerSubparam)?[1];
        if (code is null) Debug.Log(this, $"No {referralCodeParameterName} in referrer param");
        else Capture(code);
    }

    void Capture(string code)
    {
        if (code.Length is 0 or > MaxCodeLength || !code.All(char.IsAsciiLetterOrDigit))
        {
            Debug.LogWarning(this, "The link holds no valid invitation code");
            return;
        }
        ReferralCode = code;
        Debug.Log(this, $"Captured {code}");
        ReferralCodeAvailable = true;
        Events<AuthorizationEvents>().ExternalReferralCodeAvailable?.Invoke(code);
    }
}

public sealed class LinkSettings : StartSettings
{
    /// <summary>The link with which the game was opened; empty without one.</summary>
    [JsonIgnore]
    public string OpenedAddress { get; init; } = "";
}
