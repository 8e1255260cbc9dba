using static Game.AuthorizationEvents;

namespace Game;

/// <summary>
/// Asks the server whether the shaft event is active and sets the greeting. On a timeout the normal greeting is used until the answer comes.
/// </summary>
public sealed class AuthorizationGreetingChecker : GameComponent
{
    /// <summary>How long to wait for the answer, in seconds.</summary>
    public float waitForShaftCheck { get; init; } = 5;

    protected override void Created() => Events<AuthorizationEvents>().CheckGreeting += action => StartRoutine(OnCheckGreeting(action));

    IEnumerator<Wait> OnCheckGreeting(Action? action)
    {
        var isShaftActive = BusyServerCall.GetAsync(LocalHub.IsShaftEventActive());
        var end = Scene.Clock.Time + waitForShaftCheck;
        yield return Wait.Until(() => isShaftActive.IsCompleted || Scene.Clock.Time >= end);
        SetAuthorizationGreeting(isShaftActive is { IsCompleted: true, Result: true });
        action?.Invoke();
        if (isShaftActive.IsCompleted) yield break;

        Debug.Log(this, "Server did not respond, set shaftEventActive to false");
        yield return Wait.Until(isShaftActive);
        SetAuthorizationGreeting(isShaftActive.Result);
    }

    static void SetAuthorizationGreeting(bool shaftEventActive) =>
        Events<AuthorizationEvents>().SetGreeting?.Invoke(shaftEventActive ? GreetingType.Shaft : GreetingType.Normal);
}
