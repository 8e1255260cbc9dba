using static Game.AuthorizationEvents;

namespace Game;

/// <summary>Asks the server how the village welcomes the player, but not for long.</summary>
public sealed class AuthorizationGreetingChecker : GameComponent
{
    /// <summary>Seconds.</summary>
    public float waitForShaftCheck { get; init; } = 5;

    protected override void Created() => Events<AuthorizationEvents>().CheckGreeting += action => StartRoutine(Check(action));

    IEnumerator<Wait> Check(Action? action)
    {
        var isShaftActive = BusyServerCall.GetAsync(Service<ILocalHub>().IsShaftEventActive());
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
