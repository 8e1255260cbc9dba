namespace Game;

/// <summary>Shows the page for guests or for registered players, without the rows of disabled features.</summary>
public sealed class PersonalSettingsPanel : AccountDisplay
{
    public required Pages pages { get; init; }
    public required SceneObject ethereumAddressPanelActivator { get; init; }
    public required SceneObject referralIdPanelActivator { get; init; }

    protected override void Created()
    {
        base.Created();
        var features = Service<ConfigurationManager>().Get<ReleaseFeatures>();
        ethereumAddressPanelActivator.Active = features.ExternalEthAddressFeature;
        referralIdPanelActivator.Active = features.ReferralsFeature;
        Events<SettingsWindowEvents>().CopyReferralId += OnCopyReferralId;
    }

    public void Setup() => pages.Show(Account is { Guest: false } ? 0 : 1);

    protected override void Show(AccountData account) => Setup();

    static void OnCopyReferralId()
    {
        if (Account is { ReferralId: { Length: > 0 } code }) Clipboard.Set(code);
    }
}
