namespace Game;

public sealed class SchoolEvents : IEventProvider
{
    /// <summary>Whether the player belongs to a school, and the school's id or 0. Raised whenever that is known or changes.</summary>
    public EVEvent<bool, long>? SchoolMember;
}
