namespace Game;

/// <summary>
/// What the game finds by name at run time: event groups and their events, screens, activators, settings, features. The build
/// writes the tables (tools/Registry).
/// </summary>
static partial class Registry
{
    /// <summary>Finds the events of a group by their names; null when there is no such group.</summary>
    public static partial Func<string, NamedEvent?>? FindEventGroup(string name);
}

/// <summary>An event that was found by its name.</summary>
/// <param name="Hear">Adds a handler, which gets none of the event's arguments.</param>
/// <param name="Handlers">Those who hear it now; null for an event with arguments, which cannot be raised by its name alone.</param>
sealed record NamedEvent(Action<Action> Hear, Func<EVEvent?>? Handlers);
