namespace Game;

/// <summary>
/// Disables the button on its object during an operation and restores its state afterwards. Requests address an activator by its class name, so
/// a subclass can be empty: <c>public sealed class CraftButtonActivator : ButtonActivationController;</c>
/// </summary>
public abstract class ButtonActivationController : GameComponent
{
    bool prevState = true;

    Button button => field ??= Owner.Get<Button>();

    protected override void Created()
    {
        Events<GlobalUIEvents>().SetControlInteractivity += OnSetControlInteractivity;
        Events<GlobalUIEvents>().ResetControlInteractivity += OnResetControlInteractivity;
        Events<SystemEvents>().AccountDataAvailable += OnAccountDataAvailable;
    }

    /// <summary>Enables or disables the button, and makes that the state it returns to when unlocked.</summary>
    public void SetDefaultInteractivity(bool on) => prevState = button.Interactable = on;

    protected virtual void OnAccountDataAvailable(AccountData data) => SetButtonInteractivity(true);

    protected virtual void OnResetControlInteractivity() => SetButtonInteractivity(true);

    protected virtual void OnSetControlInteractivity(string name, bool isActive)
    {
        if (name == GetType().Name) SetButtonInteractivity(isActive);
    }

    protected virtual void SetButtonInteractivity(bool on)
    {
        if (on) button.Interactable = prevState;
        else if (button.Interactable)
        {
            prevState = true;
            button.Interactable = false;
        }
    }
}

/// <summary>Logs a warning when a lock request names an activator class that does not exist.</summary>
sealed class ControlNameCheck : GameComponent
{
    protected override void Created() => Events<GlobalUIEvents>().SetControlInteractivity += (name, _) =>
    {
        if (!Registry.Activators.Contains(name)) Log.Warning($"There is no activator '{name}'");
    };
}

/// <summary>Disables all buttons that have this activator until disposed: <c>using (new Locked&lt;CraftButtonActivator&gt;()) await ...</c></summary>
public readonly struct Locked<TActivator> : IDisposable where TActivator : ButtonActivationController
{
    public Locked() => Set(false);

    public void Dispose() => Set(true);

    /// <summary>Locks (false) or unlocks (true) the buttons, for a lock that does not fit a <c>using</c> block.</summary>
    public static void Set(bool isActive) => EVGlobal.Events<GlobalUIEvents>().SetControlInteractivity?.Invoke(typeof(TActivator).Name, isActive);

    /// <summary>A routine that unlocks the buttons after some time.</summary>
    public static IEnumerator<Wait> UnlockAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Set(isActive: true);
    }
}
