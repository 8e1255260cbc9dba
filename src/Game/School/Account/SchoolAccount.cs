namespace Game;

/// <summary>The player's school as the server last told it. Read it anew each time: a fetch replaces the record and the member list.</summary>
public sealed class SchoolAccount
{
    /// <summary>Whether the player may found, join or visit a school.</summary>
    public bool available { get; set; }

    /// <summary>An empty record while the player has no school.</summary>
    public UserSchool school { get; set; } = new();

    /// <summary>The master's: all applications to the school. Anyone else's: the player's own, to any school.</summary>
    public List<SchoolApplication> applications { get; } = [];

    /// <summary>All members, including the master.</summary>
    public List<SchoolMemberItem> members { get; set; } = [];
}
