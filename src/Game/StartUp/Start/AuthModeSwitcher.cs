namespace Game;

/// <summary>Shows one panel of the start screen at a time, and hides them all when another screen opens.</summary>
public sealed class AuthModeSwitcher : GameComponent
{
    public required WindowElement startMenu { get; init; }
    public required WindowElement authorizationWindow { get; init; }
    public required WindowElement registrationWindow { get; init; }
    public required WindowElement privacyPolicyAcceptionWindow { get; init; }

    /// <summary>Hangs where the forms are.</summary>
    public required SceneObject shaftSign { get; init; }

    protected override void Created()
    {
        var authorization = Events<AuthorizationEvents>();
        authorization.SwitchToStartMenu += () => Open(startMenu);
        authorization.SwitchToAuthorization += () => Open(authorizationWindow);
        authorization.SwitchToRegistration += () =>
        {
            Debug.Log(this, "Show registration window", nameof(Open));
            Open(registrationWindow);
        };
        authorization.SwitchToPrivacyPolicyAcception += () => Open(privacyPolicyAcceptionWindow);
        Events<GameContextEvents>().GameContextActivated += (name, _) =>
        {
            if (name is not (nameof(AuthorizationScreenGameContext) or nameof(LogoutScreenGameContext))) Open(null);
        };
    }

    void Open(WindowElement? panel)
    {
        foreach (var other in (ReadOnlySpan<WindowElement>)[startMenu, authorizationWindow, registrationWindow, privacyPolicyAcceptionWindow])
        {
            if (other == panel) continue;
            other.Hide();
            other.Owner.ForgetPasswords();
        }
        panel?.Show();
        shaftSign.Hidden = panel != startMenu;
    }
}
