using System.Numerics;

namespace Game;

/// <summary>Hides its object by scale; what runs on it goes on.</summary>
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

    /// <param name="action">Hears whether the object is shown afterwards.</param>
    public virtual void SetGOActive(bool on, Action<bool>? action)
    {
        Transform.LocalScale = on ? originalScale : Vector3.Zero;
        action?.Invoke(on);
    }
}

/// <summary>
/// Hides and shows its object as an event tells it:
/// <c>public sealed class MissionButtonHider() : EventHider&lt;MissionEvents&gt;((mission, show) => mission.SetMissionButtonActive += show);</c>
/// </summary>
public abstract class EventHider<TEvents>(Action<TEvents, EVEvent<bool>> follow) : GameObjectHider
    where TEvents : class, IEventProvider, new()
{
    protected override void SubscribeToActivationEvent() => follow(Events<TEvents>(), SetGOActive);
}
