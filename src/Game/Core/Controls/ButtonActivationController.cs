namespace Game;

/// <summary>
/// Takes the button on its object out of play while something is under way, and gives it back as it was. Others address
/// it by its class name, so a subclass needs nothing but that:
/// <c>public sealed class CraftButtonActivator : ButtonActivationController;</c>
/// </summary>
public abstract class ButtonActivationController : GameComponent
{
    bool prevState = true;

    Button button => field ??= Owner.Get<Button>();

    protected override void Created()
    {
        Events<GlobalUIEvents>().SetControlInteractivity += OnSetControlInteractivity;
        Events<GlobalUIEvents>().ResetControlInteractivity += () => SetButtonInteractivity(true);
        Events<SystemEvents>().AccountDataAvailable += _ => SetButtonInteractivity(true);
    }

    /// <summary>For whoever knows the button's proper state: it stays like this whenever the lock is taken off.</summary>
    public void SetDefaultInteractivity(bool on) => prevState = button.Interactable = on;

    void OnSetControlInteractivity(string name, bool isActive)
    {
        if (name == GetType().Name) SetButtonInteractivity(isActive);
    }

    void SetButtonInteractivity(bool on)
    {
        if (on) button.Interactable = prevState;
        else if (button.Interactable)
        {
            prevState = true;
            button.Interactable = false;
        }
    }
}

/// <summary>Notes a request for a control whose name no activator has.</summary>
sealed class ControlNameCheck : GameComponent
{
    protected override void Created() => Events<GlobalUIEvents>().SetControlInteractivity += (name, _) =>
    {
        if (!Registry.Activators.Contains(name)) Log.Warning($"There is no activator '{name}'");
    };
}

/// <summary>
/// Locks all controls with one activator for as long as something takes, whatever its end:
/// <c>using (new Locked&lt;CraftButtonActivator&gt;()) await ...</c>
/// </summary>
public readonly struct Locked<TActivator> : IDisposable where TActivator : ButtonActivationController
{
    public Locked() => Set(false);

    public void Dispose() => Set(true);

    /// <summary>For a lock that outlasts the call.</summary>
    public static void Set(bool isActive) => EVGlobal.Events<GlobalUIEvents>().SetControlInteractivity?.Invoke(typeof(TActivator).Name, isActive);
}
