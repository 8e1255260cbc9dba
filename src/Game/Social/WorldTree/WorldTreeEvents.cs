namespace Game;

/// <summary>Events of the player tree. A long argument is a user id.</summary>
public sealed class WorldTreeEvents : IEventProvider
{
    /// <summary>Asks the player whether to move below this user.</summary>
    public EVEvent<long>? MakeParent;
}
