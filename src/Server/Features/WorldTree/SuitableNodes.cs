using System.Runtime.CompilerServices;

namespace Server;

/// <summary>Suggests accounts of about the player's power as parents. The next request brings others.</summary>
public sealed class SuitableNodes(FamilyTree tree, Accounts accounts, Random random) : IRules
{
    /// <summary>The suggestions are drawn from so many accounts, those whose power is nearest.</summary>
    const int Choice = 12;
    const int MaxCount = 6;

    readonly ConditionalWeakTable<Player, Account[]> latest = [];

    public TopListItem[] GetSuitableNodesToLink(Player player, int count)
    {
        var (parent, branch) = (tree.ParentOf(player), tree.BranchOf(player));
        var candidates = accounts.All
            .Where(account => account.TreeParentId is not null && account != parent && !branch.Contains(account))
            .Except(latest.TryGetValue(player, out var known) ? known : [])
            .OrderBy(account => Math.Abs(account.Data.FullPower - player.Data.FullPower))
            .Take(Choice).ToArray();
        random.Shuffle(candidates);
        var suggested = candidates[..Math.Clamp(count, 0, Math.Min(MaxCount, candidates.Length))];
        latest.AddOrUpdate(player, suggested);
        return [.. suggested.Select(Describe)];
    }

    static TopListItem Describe(Account account, int place) => new()
    {
        UserId = account.Data.Id,
        Order = place + 1,
        Class1Item = account.Cauldron(),
        Nick = account.Data.Name,
        Power = account.Data.FullPower,
    };
}
