namespace Server;

/// <summary>
/// Links a player to the player or neighbour who invited them, and lists the friends who came the other way. The inviter has a new friend only
/// when that one has finished the tutorial: until then anybody could make them up.
/// </summary>
public sealed class Referrals(World world, Accounts accounts, Friends friends, TreeMoves treeMoves, Push push) : IRules
{
    const int MaxListed = 100;

    public bool SetReferralParent(Player player, string referralParent)
    {
        if (player.Data.ReferralParentId != 0) throw new Refusal(ServerError.P_ReferralLinkAlreadyLinkedLK);
        var parent = Find(referralParent) ?? throw new Refusal(ServerError.P_InvalidReferralLinkLK);
        if (parent == player) throw new Refusal(ServerError.P_CannotBecomeSelfReferrerLK);
        if (HasInvited(player, parent)) throw new Refusal(ServerError.P_ReferrerIsAlreadyAReferralLK);
        Link(player, parent);
        push.To(player).OnReferralParentChanged(player.Data.ReferralParent, player.Data.ReferralParentId);
        return true;
    }

    /// <summary>The levels take turns, so that a short list has friends of each.</summary>
    public ReferralInfo[] GetReferrals(Player player, int count) =>
    [
        .. player.Circle.Friends.GroupBy(friend => friend.Level)
            .SelectMany(level => level.Reverse().Select((friend, turn) => (friend, turn)))
            .OrderBy(place => place.turn).ThenBy(place => place.friend.Level)
            .Select(place => Describe(place.friend)).OfType<ReferralInfo>()
            .Take(Math.Clamp(count, 0, MaxListed))
    ];

    /// <summary>Links a new player to the inviter. An empty or invalid link is ignored.</summary>
    internal void LinkNewPlayer(Player newcomer, string link)
    {
        if (Find(link) is { } parent && parent != newcomer) Link(newcomer, parent);
    }

    /// <summary>Tells the inviter, if there is one, of a newcomer who has finished the tutorial.</summary>
    internal void Arrive(Player newcomer)
    {
        if (accounts.Find(newcomer.Data.ReferralParentId) is { } parent) Join(newcomer, parent);
    }

    void Link(Player player, Account parent)
    {
        (player.Data.ReferralParent, player.Data.ReferralParentId) = (parent.Data.ReferralId, parent.Data.Id);
        if (player.Data.TutorialFinished) Join(player, parent);
    }

    void Join(Player player, Account parent)
    {
        if (parent is Player inviter) friends.Join(inviter, player);
        treeMoves.Join(player, parent);
    }

    /// <summary>Whether the other account was invited by the player, or by somebody whom the player invited, and so on.</summary>
    bool HasInvited(Player player, Account other)
    {
        var inviters = new HashSet<Account>(); // worlds of earlier servers can hold a closed ring
        for (var next = other; next is not null && inviters.Add(next); next = world.Player(next.Data.ReferralParentId)) { }
        return inviters.Contains(player) || player.Circle.Friends.Exists(friend => friend.Id == other.Data.Id);
    }

    /// <summary>Null if the account has been removed since.</summary>
    ReferralInfo? Describe(Friend friend) => accounts.Find(friend.Id)?.Data is not { } data ? null : new()
    {
        UserId = friend.Id,
        Level = friend.Level,
        Nick = data.Name,
        ReferralBonusSum = new() { Premium = friend.Bonus },
        ReferralId = data.ReferralId,
    };

    /// <summary>Finds the inviter by a referral code, or by a URL that ends with the code.</summary>
    Account? Find(string link)
    {
        var code = link.Trim().Split('/', '=')[^1];
        return code == "" ? null : accounts.All.FirstOrDefault(account => account.Data.ReferralId.Equals(code, StringComparison.OrdinalIgnoreCase));
    }
}
