namespace Game;

/// <summary>Shows the page for guests or for registered players, without the rows of disabled features.</summary>
public sealed class PersonalSettingsPanel : AccountDisplay
{
    public required Pages pages { get; init; }
    public required SceneObject ethereumAddressPanel { get; init; }
    public required SceneObject referralIdPanel { get; init; }

    protected override void Created()
    {
        base.Created();
        var features = Service<ConfigurationManager>().Get<ReleaseFeatures>();
        ethereumAddressPanel.Active = features.ExternalEthAddressFeature;
        referralIdPanel.Active = features.ReferralsFeature;
        Events<SettingsWindowEvents>().CopyReferralId += OnCopyReferralId;
    }

    protected override void Show(AccountData account) => pages.Show(account.Guest ? 1 : 0);

    static void OnCopyReferralId()
    {
        if (Service<HomeAccountDataProvider>().Data is { ReferralId: { Length: > 0 } code }) Clipboard.Set(code);
    }
}
