using static RPC.ServerError;

namespace Server;

/// <summary>Finds newcomers a place in the tree, and moves players and their friends. Never changes who has invited whom.</summary>
public sealed class TreeMoves(
    FamilyTree tree, Accounts accounts, Neighbours neighbours, Keepers keepers, FeeTable fees, Purse purse, Push push) : ILoggingIn
{
    readonly Fee fee = fees.ChangeParent;

    /// <summary>The price of either move. The first is free.</summary>
    public MultiCurrency GetChangeParentFee(Player player) =>
        player.TreeMoves == 0 ? new() : fee.After(Math.Min(player.TreeMoves - 1, fee.Most));

    public bool ChangeParent(Player player, long newParentId)
    {
        var parent = accounts.Find(newParentId) ?? throw new Refusal(P_InvalidUserLK);
        if (parent == player) throw new Refusal(P_ErrorChangingParentSelfParentLK);
        if (parent == tree.ParentOf(player)) throw new Refusal(P_ErrorChangingParentAlreadyParentLK);
        if (tree.IsOn(parent, player)) throw new Refusal(P_ErrorChangingParentDescendantLK);
        PayAndMove(player, newParentId);
        push.To(player).OnUserMoved(player.Data.Id, newParentId);
        return true;
    }

    public bool CreateNewTree(Player player)
    {
        if (tree.ParentOf(player) is null) throw new Refusal(P_ErrorChangingParentAlreadyRootLK);
        PayAndMove(player, newParentId: 0);
        push.To(player).OnNewTreeCreated(player.Data.Id);
        return true;
    }

    /// <summary>Moves somebody onto the branch of the inviter. Players who have chosen a place themselves stay there.</summary>
    internal void Join(Account invited, Account inviter)
    {
        if (invited is Player { TreeMoves: > 0 } || tree.ParentOf(invited) == inviter || tree.IsOn(inviter, invited)) return;
        invited.TreeParentId = inviter.Data.Id;
        foreach (var player in new[] { invited, inviter }.OfType<Player>())
        {
            keepers.ChooseNewWay(player);
            push.To(player).OnUserMoved(invited.Data.Id, inviter.Data.Id);
        }
    }

    /// <summary>Places players who have finished the tutorial since, or whose world is older than the tree.</summary>
    void ILoggingIn.LoggingIn(Player player)
    {
        if (player is not { TreeParentId: null, Data.TutorialFinished: true }) return;
        foreach (var friend in player.Circle.Friends.Where(Friends.IsOwn))
            if (accounts.Find(friend.Id) is Neighbour { TreeParentId: > 0 } neighbour) neighbour.TreeParentId = player.Data.Id; // roots stay
        var inviter = accounts.Find(player.Data.ReferralParentId);
        player.TreeParentId = (inviter is not null && !tree.IsOn(inviter, player) ? inviter : Beginner(player))?.Data.Id ?? 0;
    }

    /// <summary>A neighbour of low level whose children keep the newcomer company.</summary>
    Neighbour? Beginner(Player newcomer)
    {
        var (branch, children) = (tree.BranchOf(newcomer), tree.ChildCounts());
        return neighbours.All.Where(neighbour => children.ContainsKey(neighbour.Id) && !branch.Contains(neighbour))
            .MinBy(neighbour => (neighbour.Data.Level, children[neighbour.Id]));
    }

    void PayAndMove(Player player, long newParentId)
    {
        purse.Pay(player, GetChangeParentFee(player));
        player.TreeMoves++;
        player.TreeParentId = newParentId;
        keepers.ChooseNewWay(player);
    }
}
