namespace Server;

/// <param name="GiftEveryMinutes">The time between the friends who come without an invitation, counted from the account's creation.</param>
/// <param name="ArrivalSeconds">The longest time between the player's code in the chat and the neighbour who follows it.</param>
/// <param name="MaxFriends">The number of own friends from which neighbours no longer follow the player's code.</param>
/// <param name="OfferEveryMinutes">The time between the codes that neighbours offer to a player whom nobody has invited.</param>
/// <param name="WeeklyLimit">The gems that friends can bring in a week.</param>
/// <param name="LimitRisePerGem">The rise of that limit for each bought gem.</param>
[Table("friends")]
public sealed record FriendTable(
    int GiftEveryMinutes, int ArrivalSeconds, int MaxPerDay, int MaxFriends, int OfferEveryMinutes, double WeeklyLimit, double LimitRisePerGem);

/// <summary>The number of friends who come without an invitation, so that the mine shaft can be played alone.</summary>
[Table("shaft")]
public sealed record FriendGift(int GiftedReferrals);
