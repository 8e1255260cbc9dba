using System.Numerics;

namespace Game;

/// <summary>Hides its object by scaling it to zero, so that the object's components keep running.</summary>
public class GameObjectHider : GameComponent
{
    Vector3 originalScale;

    protected override void Created()
    {
        originalScale = Transform.LocalScale;
        SubscribeToActivationEvent();
    }

    protected virtual void SubscribeToActivationEvent() { }

    public void SetGOActive(bool on) => SetGOActive(on, null);

    /// <param name="action">Called with whether the object is now shown.</param>
    public virtual void SetGOActive(bool on, Action<bool>? action)
    {
        Transform.LocalScale = on ? originalScale : Vector3.Zero;
        action?.Invoke(on);
    }
}

/// <summary>
/// Shows or hides its object according to an event's argument:
/// <c>public sealed class MissionButtonHider() : EventHider&lt;MissionEvents&gt;((mission, show) => mission.SetMissionButtonActive += show);</c>
/// </summary>
public abstract class EventHider<TEvents>(Action<TEvents, EVEvent<bool>> follow) : GameObjectHider
    where TEvents : class, IEventProvider, new()
{
    protected override void SubscribeToActivationEvent() => follow(Events<TEvents>(), SetGOActive);
}
