namespace Server;

/// <summary>Adds friends, and pays the gems that they bring by letter, up to a weekly limit.</summary>
public sealed class Friends(World world, FriendTable table, Letters letters, Push push, TimeProvider time) : ILoggingIn, ITimed, IGemsBought
{
    const byte MaxLevel = 3;
    static readonly TimeSpan Week = TimeSpan.FromDays(7);

    public MultiCurrency GetReferralBonusTotal(Player player) => new() { Premium = player.Circle.Received };

    public void GetReferrerLimit(Player player) => PushLimit(player);

    public ReferrerLimitDecrease GetRealLimitDecrease(Player player) => new()
    {
        DecreaseAfter = Math.Max(0, (player.Circle.LimitDropsAt - time.GetUtcNow()).Ticks),
        LimitDecrease = Limit(player.Circle.LimitRise) - Limit(player.Circle.LimitRise / 2),
    };

    void ILoggingIn.LoggingIn(Player player) => player.Data.ReferrerLimit = new() { Premium = Limit(player.Circle.LimitRise) };

    void IGemsBought.Bought(Player player, double gems)
    {
        player.Circle.LimitRise += gems * table.LimitRisePerGem;
        player.Circle.LimitDropsAt = time.GetUtcNow() + Week;
        PushLimit(player);
    }

    /// <summary>After a long absence the limit has dropped as often as it was due, but only one week is paid.</summary>
    void ITimed.Beat(Player player)
    {
        if (!push.IsOnline(player)) return;
        var (circle, now) = (player.Circle, time.GetUtcNow());
        if (circle.LimitRise > 0 && circle.LimitDropsAt <= now)
        {
            var weeks = 1 + (int)((now - circle.LimitDropsAt) / Week);
            circle.LimitRise /= Math.Pow(2, weeks);
            circle.LimitDropsAt += weeks * Week;
            PushLimit(player);
        }
        if (circle.WeekEndsAt == default) circle.WeekEndsAt = now + Week;
        if (circle.WeekEndsAt > now) return;
        (circle.WeekEndsAt, circle.ReceivedThisWeek) = (now + Week, 0);
        if (circle.Friends.Exists(IsOwn)) Pay(player, "Friends weekly", circle.Friends.Where(IsOwn).OrderBy(friend => friend.Bonus));
    }

    /// <summary>The newcomer is also a distant friend of those who invited the inviter.</summary>
    internal void Join(Player inviter, Account newcomer)
    {
        if (Add(inviter, newcomer, 1) is { } friend) Pay(inviter, "Friend", [friend]);
        for (byte level = 2; level <= MaxLevel && world.Player(inviter.Data.ReferralParentId) is { } next; level++)
            Add(inviter = next, newcomer, level);
    }

    /// <summary>Adds a friend who brings nothing. Returns null for somebody who is a friend already.</summary>
    internal static Friend? Add(Player player, Account newcomer, byte level)
    {
        if (newcomer == player || player.Circle.Friends.Exists(friend => friend.Id == newcomer.Data.Id)) return null;
        var friend = new Friend(newcomer.Data.Id, level);
        player.Circle.Friends.Add(friend);
        return friend;
    }

    internal static bool IsOwn(Friend friend) => friend.Level == 1;

    /// <summary>
    /// One gem from each friend, as far as the limit allows. A letter without any comes too, because it tells of the friends, but not while
    /// another one waits to be read.
    /// </summary>
    void Pay(Player player, string occasion, IEnumerable<Friend> givers)
    {
        var circle = player.Circle;
        var paying = givers.Take((int)Math.Max(0, Limit(circle.LimitRise) - circle.ReceivedThisWeek)).ToList();
        foreach (var friend in paying) friend.Bonus++;
        circle.Received += paying.Count;
        circle.ReceivedThisWeek += paying.Count;
        if (paying.Count == 0 && letters.IsUnread(player, occasion)) return;
        letters.Deliver(player, occasion,
            paying.Count == 0 ? [] : [new() { Premium = paying.Count, TransactionKind = GameTransactionKind.InternalReferral }]);
    }

    double Limit(double rise) => Math.Floor(table.WeeklyLimit + rise);

    void PushLimit(Player player)
    {
        player.Data.ReferrerLimit = new() { Premium = Limit(player.Circle.LimitRise) };
        push.To(player).OnReferrerLimitChanged(player.Data.ReferrerLimit.Premium);
    }
}
