namespace Server;

/// <summary>
/// Rules that follow one event of the <see cref="Calendar"/>, and so switch it on. Their greeting repeats its state after every login.
/// Several listeners of one event are called in the order of their greetings.
/// </summary>
interface IEventListener : IGreeting
{
    /// <summary>The event's code in events.json.</summary>
    string Code { get; }

    /// <summary>Called once for each phase, in order. The player is offline only for phases that also begin while away.</summary>
    void Changed(Player player, EventState ended, EventState begun);
}

/// <summary>Rules that run fights. The <see cref="Calendar"/> holds its changes back during a fight.</summary>
interface IFights : IRules
{
    bool IsFighting(Player player);
}
