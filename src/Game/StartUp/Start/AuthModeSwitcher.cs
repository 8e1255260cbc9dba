namespace Game;

/// <summary>Opens one panel of the start screen at a time, and none when the player has left.</summary>
public sealed class AuthModeSwitcher : GameComponent
{
    public required WindowElement startMenu { get; init; }
    public required WindowElement authorizationWindow { get; init; }
    public required WindowElement registrationWindow { get; init; }
    public required WindowElement privacyPolicyAcceptionWindow { get; init; }

    protected override void Created()
    {
        var road = Events<AuthorizationEvents>();
        road.SwitchToStartMenu += () => Open(startMenu);
        road.SwitchToAuthorization += () => Open(authorizationWindow);
        road.SwitchToRegistration += () =>
        {
            Log.Info($"[{nameof(AuthModeSwitcher)}.{nameof(Open)}] Show registration window");
            Open(registrationWindow);
        };
        road.SwitchToPrivacyPolicyAcception += () => Open(privacyPolicyAcceptionWindow);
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
    }
}
