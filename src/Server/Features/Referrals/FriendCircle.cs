namespace Server;

/// <summary>The friends of a player, and the saved state of the rules that bring them and pay for them.</summary>
public sealed class FriendCircle
{
    /// <summary>The oldest first.</summary>
    public List<Friend> Friends { get; set; } = [];

    /// <summary>The number of friends who came without an invitation.</summary>
    public int GiftedCount { get; set; }

    /// <summary>When the neighbour arrives who has read the player's code in the chat; null if nobody has.</summary>
    public DateTimeOffset? NextArrivalAt { get; set; }

    /// <summary>When the latest neighbours came by the player's code.</summary>
    public List<DateTimeOffset> InvitedAt { get; set; } = [];

    /// <summary>When a neighbour next offers the player a code.</summary>
    public DateTimeOffset NextOfferAt { get; set; }

    /// <summary>All gems that friends have brought.</summary>
    public double Received { get; set; }

    public double ReceivedThisWeek { get; set; }
    public DateTimeOffset WeekEndsAt { get; set; }

    /// <summary>The part of the weekly limit that comes from bought gems.</summary>
    public double LimitRise { get; set; }

    /// <summary>When <see cref="LimitRise"/> is next halved.</summary>
    public DateTimeOffset LimitDropsAt { get; set; }
}

/// <param name="Id">The account, real or invented.</param>
/// <param name="Level">1 for the player's own friends, 2 for their friends, 3 for the friends of those.</param>
public sealed record Friend(long Id, byte Level)
{
    /// <summary>The gems that this friend has brought.</summary>
    public double Bonus { get; set; }
}
