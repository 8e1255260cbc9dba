using SkiaSharp;

namespace Game;

/// <summary>The checkbox that accepts the privacy policy. The space bar toggles it too.</summary>
public sealed class PrivacyPolicyAcceptToggle : GameComponent, ITextReceiver
{
    protected override void Created()
    {
        Owner.Get<Toggle>().Changed.AddListener(OnValueChanged);
        Events<AuthorizationEvents>().SwitchToPrivacyPolicyAcception += () =>
        {
            if (Owner.IsInFront) Scene.Display.Focus = this;
        };
    }

    static void OnValueChanged(bool on)
    {
        var version = Service<UniversalSOProvider>().Get<PrivacyPolicySettings>().privacyPolicyVersion;
        AuthorizationPlayerPrefs.LastPrivacyPolicyAcceptedVersion = on ? version : "";
        Events<AuthorizationEvents>().PrivacyPolicyCheckboxSet?.Invoke(on);
    }

    void ITextReceiver.Type(string text)
    {
        if (text == " ") Owner.Get<Toggle>().Set(!Owner.Get<Toggle>().IsOn);
    }

    void ITextReceiver.Press(EditKey key, KeyModifiers modifiers)
    {
        if (key == EditKey.Enter) Owner.FindUpwards<Form>()?.DefaultButton?.Press();
    }

    void ITextReceiver.Compose(string text, int caret) { }
    SKRect ITextReceiver.CaretArea => default;
}

/// <summary>Hides the checkbox and the policy button once the privacy policy has been accepted.</summary>
public sealed class PrivacyPolicyForm : GameComponent
{
    public required Toggle privacyPolicyAcceptToggle { get; init; }
    public required SceneObject privacyPolicyButton { get; init; }

    protected override void Created() => Events<AuthorizationEvents>().PrivacyPolicyAccepted += accepted =>
    {
        privacyPolicyAcceptToggle.SetQuietly(accepted);
        privacyPolicyAcceptToggle.Owner.Active = privacyPolicyButton.Active = !accepted;
    };
}

/// <summary>Enables the proceed button only while the privacy policy is accepted.</summary>
public sealed class PrivacyPolicyAcceptionPresenter : GameComponent
{
    public required Button proceedWithAuthorizeWithKeyButton { get; init; }

    protected override void Created()
    {
        Events<AuthorizationEvents>().PrivacyPolicyAccepted += Allow;
        Events<AuthorizationEvents>().PrivacyPolicyCheckboxSet += Allow;
    }

    void Allow(bool accepted) => proceedWithAuthorizeWithKeyButton.Interactable = accepted;
}
