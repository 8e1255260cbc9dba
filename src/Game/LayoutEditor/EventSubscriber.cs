using Game;

namespace Editor;

/// <summary>Checks that an event of the game can be found by its name, and logs each time that it is raised.</summary>
public sealed class EventSubscriber : GameComponent, IFirstStep
{
    public void SubscribeToEvent(string group, string name)
    {
        if (Registry.FindEventGroup(group) is not { } events) return;
        Debug.Log(this, $"IEventProvider {group} found");
        if (events(name) is not { } found) return;
        Debug.Log(this, $"Field {group}.{name} found");
        found.AddHandler(PrivateDelegate);
    }

    static void PrivateDelegate() => Log.Info($"Calling {nameof(PrivateDelegate)}");

    void IFirstStep.FirstStep() => SubscribeToEvent(nameof(RoomEvents), nameof(RoomEvents.ChangePowerDisplay));
}
