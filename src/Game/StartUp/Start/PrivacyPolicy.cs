/*
 * Links the policy checkbox, the stored acceptance and the proceed button through
 * AuthorizationEvents. A change of the checkbox stores the accepted version and raises
 * PrivacyPolicyCheckboxSet, which enables or disables the button. PrivacyPolicyAccepted carries
 * the stored state the other way and sets the checkbox, its visibility and the button.
 */
using SkiaSharp;

namespace Game;

/// <summary>The checkbox that accepts the privacy policy. The space bar toggles it too.</summary>
public sealed class PrivacyPolicyAcceptToggle : GameComponent, ITextReceiver
{
    Toggle thisToggle => field ??= Owner.Get<Toggle>();

    protected override void Created()
    {
        thisToggle.Changed.AddListener(_ => OnValueChanged());
        Events<AuthorizationEvents>().SwitchToPrivacyPolicyAcception += () =>
        {
            // SwitchToPrivacyPolicyAcception may be raised while something covers the checkbox;
            // the focus then stays where it is.
            if (Owner.IsInFront) Scene.Display.Focus = this;
        };
    }

    public void OnValueChanged()
    {
        var version = Service<UniversalSOProvider>().Get<PrivacyPolicySettings>().privacyPolicyVersion;
        // Clearing the checkbox stores an empty version, which withdraws an earlier acceptance.
        AuthorizationPlayerPrefs.LastPrivacyPolicyAcceptedVersion = thisToggle.IsOn ? version : "";
        Events<AuthorizationEvents>().PrivacyPolicyCheckboxSet?.Invoke(thisToggle.IsOn);
    }

    void ITextReceiver.Type(string text)
    {
        if (text == " ") thisToggle.Set(!thisToggle.IsOn);
    }

    void ITextReceiver.Press(EditKey key, KeyModifiers modifiers)
    {
        // While the checkbox has the focus, Enter arrives here and is handed on to the form's
        // default button, if there is one.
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
        // The first event brings the stored state, this one the player's latest choice.
        Events<AuthorizationEvents>().PrivacyPolicyCheckboxSet += Allow;
    }

    void Allow(bool accepted) => proceedWithAuthorizeWithKeyButton.Interactable = accepted;
}
