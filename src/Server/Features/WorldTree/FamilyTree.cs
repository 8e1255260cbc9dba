namespace Server;

/// <summary>
/// The tree in which every account sits below another, but for players who are still in the tutorial. Above a root there is nobody, or an
/// account that was removed.
/// </summary>
public sealed class FamilyTree(Accounts accounts) : IRules
{
    internal Account? ParentOf(Account account) => account.TreeParentId is > 0 and var id ? accounts.Find(id) : null;

    /// <summary>Ordered by id.</summary>
    internal List<Account> ChildrenOf(Account parent) => Ordered(account => account.TreeParentId == parent.Data.Id);

    /// <summary>All accounts with the same parent, including this one, ordered by id. Roots are each other's siblings.</summary>
    internal List<Account> SiblingsOf(Account account)
    {
        if (ParentOf(account) is { } parent) return ChildrenOf(parent);
        var ids = accounts.All.Select(other => other.Data.Id).ToHashSet(); // finding each parent by itself takes too long with thousands of players
        return Ordered(other => !ids.Contains(other.TreeParentId ?? 0));
    }

    /// <summary>The account, its parent and so on, up to the root.</summary>
    internal IEnumerable<Account> Upwards(Account account)
    {
        for (var next = account; next is not null; next = ParentOf(next)) yield return next;
    }

    /// <summary>The number of children of each account that has some, by its id.</summary>
    internal Dictionary<long, int> ChildCounts() => accounts.All.Where(IsPlaced).CountBy(account => account.TreeParentId ?? 0).ToDictionary();

    /// <summary>Whether the account is <paramref name="branch"/> or one of its descendants.</summary>
    internal bool IsOn(Account account, Account branch) => Upwards(account).Contains(branch);

    /// <summary>The account and all its descendants. Faster than <see cref="IsOn"/> for many accounts.</summary>
    internal HashSet<Account> BranchOf(Account account)
    {
        var children = accounts.All.ToLookup(child => child.TreeParentId);
        var branch = new HashSet<Account> { account };
        for (var row = new List<Account> { account }; row.Count > 0;)
            row = [.. row.SelectMany(parent => children[parent.Data.Id]).Where(branch.Add)];
        return branch;
    }

    /// <summary>The accounts one step away: the children, the parent and the nearest sibling on each side.</summary>
    internal IEnumerable<Account> NextTo(Account account)
    {
        var siblings = SiblingsOf(account);
        var place = siblings.IndexOf(account);
        Account?[] others = [ParentOf(account), siblings.ElementAtOrDefault(place - 1), siblings.ElementAtOrDefault(place + 1)];
        return ChildrenOf(account).Concat(others.OfType<Account>());
    }

    List<Account> Ordered(Func<Account, bool> choice) =>
    [
        .. accounts.All.Where(account => IsPlaced(account) && choice(account)).OrderBy(account => account.Data.Id)
    ];

    static bool IsPlaced(Account account) => account is not Player { Data.TutorialFinished: false };
}
