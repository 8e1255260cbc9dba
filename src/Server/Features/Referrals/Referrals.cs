namespace Server;

/// <summary>Links a player to the player who invited them.</summary>
public sealed class Referrals(World world, Push push) : IRules
{
    public bool SetReferralParent(Player player, string referralParent)
    {
        if (player.Data.ReferralParentId != 0) throw new Refusal(ServerError.P_ReferralLinkAlreadyLinkedLK);
        var parent = Find(referralParent) ?? throw new Refusal(ServerError.P_InvalidReferralLinkLK);
        if (parent == player) throw new Refusal(ServerError.P_CannotBecomeSelfReferrerLK);
        if (parent.Data.ReferralParentId == player.Data.Id) throw new Refusal(ServerError.P_ReferrerIsAlreadyAReferralLK);
        Link(player, parent);
        push.To(player).OnReferralParentChanged(player.Data.ReferralParent, player.Data.ReferralParentId);
        return true;
    }

    /// <summary>Links a new player to the inviter. An empty or invalid link is ignored.</summary>
    internal void LinkNewPlayer(Player newcomer, string link)
    {
        if (Find(link) is { } parent && parent != newcomer) Link(newcomer, parent);
    }

    static void Link(Player player, Player parent) =>
        (player.Data.ReferralParent, player.Data.ReferralParentId) = (parent.Data.ReferralId, parent.Data.Id);

    /// <summary>Finds the inviter by a referral code, or by a URL that ends with the code.</summary>
    Player? Find(string link)
    {
        var code = link.Trim().Split('/', '=')[^1];
        return code == "" ? null : world.Players.Find(player => player.Data.ReferralId.Equals(code, StringComparison.OrdinalIgnoreCase));
    }
}
