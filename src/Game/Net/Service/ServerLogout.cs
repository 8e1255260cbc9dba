namespace Game;

/// <summary>Handles a logout forced by the server, and logs out on the server when the logout screen opens.</summary>
public sealed class ServerLogout : GameComponent
{
    protected override void Created()
    {
        LocalHub.EvtOnLoggedOut += OnLoggedOut;
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
    }

    static void OnLoggedOut() => Events<GlobalUIEvents>().OpenGeneralMessageDialog?.Invoke(Terms.UI.AuthScreen_ServerLogoutMessage, null,
        () => Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(LogoutScreenGameContext), 0));

    static void OnGameContextActivated(string name, long arg)
    {
        if (name == nameof(LogoutScreenGameContext)) BusyServerCall.GetAsync(LocalHub.Logout()).Forget("Logging out");
    }
}
