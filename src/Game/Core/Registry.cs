namespace Game;

/// <summary>
/// Tables of the classes that the game looks up at run time: event groups, contexts, button activators, settings, features and hub modules.
/// tools/Registry generates them during the build.
/// </summary>
static partial class Registry
{
    /// <summary>Returns a function that looks up the group's events by name, or null if there is no such group.</summary>
    public static partial Func<string, NamedEvent?>? FindEventGroup(string name);
}

/// <summary>An event that was found by its name.</summary>
/// <param name="AddHandler">Subscribes a handler that ignores the event's arguments.</param>
/// <param name="Handlers">Returns the current handlers. Null for an event with arguments, which cannot be raised by name.</param>
sealed record NamedEvent(Action<Action> AddHandler, Func<EVEvent?>? Handlers);
