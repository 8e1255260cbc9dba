namespace Game;

/// <summary>
/// Raises an event when the player switches the toggle on its object:
/// <c>public sealed class AutoApproveToggle() : EventToggle&lt;SchoolEvents&gt;((school, on) => school.AutoApproveToggled?.Invoke(on));</c>
/// </summary>
public abstract class EventToggle<TEvents>(Action<TEvents, bool> raise) : GameComponent where TEvents : class, IEventProvider, new()
{
    Toggle thisToggle => field ??= Owner.Get<Toggle>();

    /// <summary>Sets the toggle without raising the event.</summary>
    public void Setup(bool value) => thisToggle.SetQuietly(value);

    public void OnValueChanged() => raise(Events<TEvents>(), thisToggle.IsOn);

    protected override void Created() => thisToggle.Changed.AddListener(_ => OnValueChanged());
}
