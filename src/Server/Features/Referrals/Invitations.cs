using System.Text.RegularExpressions;

namespace Server;

/// <summary>
/// Brings neighbours as friends: a few unasked, the others when the player posts the own code in the chat. A neighbour also offers a code
/// to players whom nobody has invited.
/// </summary>
public sealed partial class Invitations(
    Neighbours neighbours, FriendTable table, FriendGift gift, Friends friends, FamilyTree tree, TreeMoves treeMoves, Chat chat,
    SmallTalk smallTalk, Push push, TimeProvider time, Random random)
    : ITimed, IChatListener
{
    static readonly TimeSpan Day = TimeSpan.FromDays(1);

    void IChatListener.Said(Player speaker, string text)
    {
        if (Words().Matches(text).Any(word => word.Value.Equals(speaker.Data.ReferralId, StringComparison.OrdinalIgnoreCase)))
            speaker.Circle.NextArrivalAt ??= time.GetUtcNow().AddSeconds(random.Next(table.ArrivalSeconds / 3, table.ArrivalSeconds));
    }

    void ITimed.Beat(Player player)
    {
        if (!push.IsOnline(player)) return;
        var (circle, now) = (player.Circle, time.GetUtcNow());
        if (circle.GiftedCount < gift.GiftedReferrals && player.CreatedAt.AddMinutes((circle.GiftedCount + 1) * table.GiftEveryMinutes) <= now)
        {
            circle.GiftedCount++;
            Bring(player);
        }
        if (circle.NextArrivalAt <= now) AnswerCode(player, circle, now);
        if (player.Data.ReferralParentId == 0 && circle.NextOfferAt <= now) OfferCode(player, circle, now);
    }

    [Command("friend ID: a neighbour accepts the player's invitation")]
    internal string Friend(Player player) =>
        Bring(player) is { } friend
            ? $"{friend.Data.Name} is a friend of {player.Data.Name}"
            : throw new UsageException("Everybody is a friend already");

    void AnswerCode(Player player, FriendCircle circle, DateTimeOffset now)
    {
        circle.NextArrivalAt = null;
        circle.InvitedAt.RemoveAll(date => date <= now - Day);
        var isFull = circle.InvitedAt.Count >= table.MaxPerDay || circle.Friends.Count(Friends.IsOwn) >= table.MaxFriends;
        if (!isFull && Bring(player) is { } friend)
        {
            circle.InvitedAt.Add(now);
            chat.Say(friend, smallTalk.Unheard("Invited"), player.Data.Name);
        }
        else chat.Say(smallTalk.AnyNeighbour(), smallTalk.Unheard("NobodyInvited"), player.Data.Name);
    }

    /// <summary>The first offer comes when a new player has had time to look around.</summary>
    void OfferCode(Player player, FriendCircle circle, DateTimeOffset now)
    {
        if (circle.NextOfferAt != default && Strangers(player) is { Count: > 0 } strangers && Choose(strangers) is var inviter)
            chat.Say(inviter, smallTalk.Unheard("Invitation"), inviter.Data.ReferralId);
        circle.NextOfferAt = now.AddMinutes(circle.NextOfferAt == default ? table.OfferEveryMinutes / 10.0 : table.OfferEveryMinutes);
    }

    /// <summary>The new friend brings a friend, who brings another. Null if nobody is left.</summary>
    Neighbour? Bring(Player player)
    {
        if (Movable(player) is not { } strangers) return null;
        var friend = Choose(strangers);
        friends.Join(player, friend);
        treeMoves.Join(friend, player);
        for (byte level = 2; level <= 3 && Strangers(player) is { Count: > 0 } others; level++) Friends.Add(player, Choose(others), level);
        return friend;
    }

    List<Neighbour> Strangers(Player player) =>
    [
        .. neighbours.All.Where(other =>
            other.Id != player.Data.ReferralParentId && !player.Circle.Friends.Exists(friend => friend.Id == other.Id))
    ];

    /// <summary>
    /// Those strangers who can move onto the player's branch of the family tree and bring the fewest others along: else half the village
    /// would soon sit there, and the player could move to nobody any more.
    /// </summary>
    List<Neighbour>? Movable(Player player)
    {
        var (above, children) = (tree.Upwards(player).ToHashSet(), tree.ChildCounts());
        return Strangers(player)
            .Where(other => tree.ParentOf(other) is not null && !above.Contains(other))
            .GroupBy(other => children.GetValueOrDefault(other.Id)).MinBy(others => others.Key)?.ToList();
    }

    Neighbour Choose(List<Neighbour> from) => from[random.Next(from.Count)];

    [GeneratedRegex(@"\w+")]
    private static partial Regex Words();
}
