namespace Game;

/// <summary>
/// Tables of the classes that the game looks up at run time: event groups, contexts, button activators, settings, features and hub modules.
/// tools/Registry generates them during the build.
/// </summary>
static partial class Registry
{
    /// <summary>Returns the event group with this class name, or null.</summary>
    public static partial EventRealm? FindEventGroup(string name);
}

/// <summary>An event group that was found by its name. Returns the group's event with the given field name, or null.</summary>
public delegate NamedEvent? EventRealm(string eventName);

/// <summary>An event that was found by its name.</summary>
/// <param name="AddHandler">Subscribes a handler that ignores the event's arguments.</param>
/// <param name="Handlers">Returns the current handlers. Null for an event with arguments, which cannot be raised by name.</param>
public sealed record NamedEvent(Action<Action> AddHandler, Func<EVEvent?>? Handlers);
