namespace Server;

/// <summary>Describes the surroundings of one account in the tree, as far as they fit on the screen.</summary>
public sealed class TreeFrames(FamilyTree tree, Accounts accounts, Keepers keepers) : IRules
{
    const int MaxShoulder = 5, MaxHistory = 100;

    /// <summary>An unknown cursor stands for the player.</summary>
    public NavigationFrame GetNavigationFrame(Player player, NavigationRequest request)
    {
        var cursor = accounts.Find(request.CursorId) ?? player;
        var (across, layers) = (Math.Clamp(request.HorizontalShoulder, 0, MaxShoulder), Math.Clamp(request.VerticalShoulder, 0, MaxShoulder));
        var preferred = (request.ChildrenNavigation ?? []).Take(MaxHistory).ToList();
        var wayHome = tree.Upwards(player).ToHashSet();
        long[] footprints = player.Data.MyKeeper is { NotAtHome: true } ? [player.Data.Id, .. keepers.Trail(player)] : [];

        var siblings = tree.SiblingsOf(cursor);
        var place = siblings.IndexOf(cursor);
        return new()
        {
            Cursor = Layer(cursor),
            Left = ChildLayer(siblings.ElementAtOrDefault(place - 1)),
            Right = ChildLayer(siblings.ElementAtOrDefault(place + 1)),
            Class1CursorItem = cursor.Cauldron(),
            Parents = [.. tree.Upwards(cursor).Skip(1).Take(layers).Select(Layer)],
            Children = [.. Downwards(cursor).Take(layers).Select(Layer)],
        };

        NavigationLayer? ChildLayer(Account? parent) => parent is not null && MiddleChild(parent) is { } child ? Layer(child) : null;

        IEnumerable<Account> Downwards(Account account)
        {
            while (MiddleChild(account) is { } child) yield return account = child;
        }

        // The child that a move down reaches: where the player came from, else after the keeper, towards the own place, or the strongest.
        Account? MiddleChild(Account parent)
        {
            var children = tree.ChildrenOf(parent);
            return preferred.Concat(footprints).Select(id => children.Find(child => child.Data.Id == id)).FirstOrDefault(child => child is not null)
                ?? children.Find(wayHome.Contains) ?? children.MaxBy(child => child.Data.FullPower);
        }

        NavigationLayer Layer(Account middle)
        {
            var row = tree.SiblingsOf(middle);
            var at = row.IndexOf(middle);
            return new()
            {
                Cursor = Node(middle),
                Left = [.. row.Take(at).Reverse().Take(across).Select(Node)],
                Right = [.. row.Skip(at + 1).Take(across).Select(Node)],
            };
        }

        NavigationNode Node(Account account) => new()
        {
            Id = account.Data.Id,
            ParentId = account.TreeParentId ?? 0,
            Level = (byte)account.Data.Level,
            Power = new() { Value = account.Data.FullPower },
            Nick = account.Data.Name,
            KeeperTrailLength = Array.IndexOf(footprints, account.Data.Id),
            Visited = footprints.Contains(account.Data.Id),
        };
    }

    public long GetRoot(Player player, long cursorId) => tree.Upwards(accounts.Find(cursorId) ?? player).Last().Data.Id;
}
