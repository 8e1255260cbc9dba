/*
 * Checks the tree in which players and built-in neighbours sit below one another: how it is shown,
 * who may move where and at what price, and how it survives restarts, damaged saves and great
 * depth. Most checks read the tree as a client does, through navigation frames fetched by Frame
 * and flattened by Row. Where a state can't be reached by play, server.Change writes it straight
 * into the world, and a login or restart then makes the server deal with it.
 */
using Server;

namespace Tests;

public sealed class FamilyTreeTests : ServerTest
{
    /// <summary>
    /// Burdock and Crumb head the two trees; Tansy, Pip and Sorrel are siblings in the row below
    /// Burdock.
    /// </summary>
    const int Burdock = 201, Tansy = 202, Pip = 203, Sorrel = 204, Crumb = 241, Vetch = 242;

    readonly long own;

    public FamilyTreeTests()
    {
        game.RegisterGuest(hub);
        own = game.Wait(hub.WhoAmI());
    }

    [Fact]
    public void A_frame_shows_rows_nearest_first_cut_at_the_shoulders()
    {
        var pip = Frame(Pip);
        // Left lists the nearest neighbour first, so Row reverses it before adding the cursor and
        // the right side.
        Assert.Equal([Tansy, Pip, Sorrel], Row(pip.Cursor));
        Assert.Equal([Burdock, Crumb], Row(pip.Parents[0])); // the roots of both trees are neighbours
        Assert.Equal([205, 206, 207], Row(pip.Left!));
        Assert.Equal([208, 209, 210], Row(pip.Children[0]));
        Assert.Equal(210, pip.Children[0].Cursor.Id); // the strongest child
        Assert.Equal(210, pip.Children[1].Cursor.ParentId);
        Assert.Equal(game.Wait(hub.GetCurrentRating(Pip)).FullPower, pip.Cursor.Cursor.Power.Value);
        Assert.Equal(game.Wait(hub.GetCurrentRating(Pip)).Class1Item!.Id, pip.Class1CursorItem!.Id);

        // The history overrides the strongest child: 999 is not in the row, so 208 is taken, which
        // comes before 210 in the list.
        Assert.Equal(208, Frame(Pip, history: [999, 208, 210]).Children[0].Cursor.Id);
        Assert.Empty(Frame(Burdock).Parents);
        // Both -1 and an id that nobody has lead to the caller's own place.
        Assert.Equal((own, own), (Frame(-1).Cursor.Cursor.Id, Frame(77).Cursor.Cursor.Id));
        Assert.Equal((Burdock, Crumb), (game.Wait(hub.GetRoot(240)), game.Wait(hub.GetRoot(own))));

        // Extreme shoulders are neither refused nor do they overflow: the row stays short, and a
        // negative height gives no layers above or below.
        var greedy = game.Wait(hub.GetNavigationFrame(new() { CursorId = 214, HorizontalShoulder = int.MaxValue, VerticalShoulder = int.MinValue }));
        Assert.Equal((2, 0, 0), (greedy.Cursor.Right.Count, greedy.Parents.Count, greedy.Children.Count));

        // With a parent id that matches nobody, the player has to be shown as a third root, seen
        // alike from its own frame and from Crumb's.
        server.Change(world => world.Players[0].TreeParentId = 5000); // an account that was removed
        Assert.Equal([Burdock, Crumb, own], Row(Frame(own).Cursor));
        Assert.Equal([Burdock, Crumb, own], Row(Frame(Crumb).Cursor));
    }

    [Fact]
    public void Newcomers_sit_with_beginners_or_whoever_invited_them_and_stay_where_they_have_moved()
    {
        var parent = Frame(own).Parents[0].Cursor;
        Assert.InRange(parent.Level, 1, 3);
        Assert.NotEmpty(Frame(own).Cursor.Left);

        var invited = game.ConnectAnother();
        // A referral code is T followed by the inviter's id, so T202 further down means Tansy.
        game.Wait(invited.RegisterGuestAccount($"T{own}"));
        Assert.Equal(own, FrameOf(invited, -1).Parents[0].Cursor.Id);

        game.Wait(hub.SetReferralParent("T202"));
        Assert.Equal(Tansy, Frame(own).Parents[0].Cursor.Id);

        // This move changes the place in the tree but not who invited the player; the two parents
        // are saved apart, as the checks after the restart show.
        game.Wait(invited.ChangeParent(Vetch));
        server.Restart();
        server.Change(world =>
        {
            Assert.Equal([Tansy, Vetch], world.Players.Select(player => player.TreeParentId));
            Assert.Equal([Tansy, own], world.Players.Select(player => player.Data.ReferralParentId));
        });
    }

    [Fact]
    public void Players_of_an_older_world_get_their_friends_and_a_place()
    {
        var login = game.RegisterGuest(hub);
        server.Change(world =>
        {
            // Without a parent the player looks like one saved before the tree existed; the next
            // login has to find a place for it.
            world.Players[^1].TreeParentId = null;
            // Just the entries with a 1 can move below the player. Pip and 244 do, Burdock stays
            // because it is a root, and Tansy stays because of the 2.
            world.Players[^1].Circle.Friends.AddRange([new(Pip, 1), new(244, 1), new(Burdock, 1), new(Tansy, 2)]);
        });
        game.Wait(hub.AuthorizeKey(login.Login, "device", login.Key));
        var frame = Frame(-1);
        Assert.Equal([Pip, 244], Row(frame.Children[0])); // a root stays, and so do the friends of friends
        Assert.Equal(Crumb, game.Wait(hub.GetRoot(-1)));
    }

    [Fact]
    public void The_first_move_is_free_the_others_cost_more_each_time_up_to_a_limit()
    {
        var moved = new List<(long, long)>();
        hub.EvtOnUserMoved += (user, parent) => moved.Add((user, parent));
        // A new tree has no parent, so it is noted with 0, the same mark the list of moves uses
        // for CreateNewTree.
        hub.EvtOnNewTreeCreated += user => moved.Add((user, 0));
        server.Do("give me 9000 0 0");
        var start = Coins();
        List<double> fees = [];
        foreach (var parent in (long[])[Pip, 0, Tansy, Pip, Tansy, Pip, Tansy, Pip, Tansy, Pip])
        {
            // The fee has to be asked before the move, because the move itself raises the next
            // one.
            fees.Add(game.Wait(hub.GetChangeParentFee()).Ingame);
            Assert.True(game.Wait(parent == 0 ? hub.CreateNewTree() : hub.ChangeParent(parent)));
            // The announced fees must be exactly what was taken: after the third move 0 + 100 +
            // 150 = 250 coins are gone.
            Assert.Equal(start - fees.Sum(), Coins());
        }
        // From the third move on each fee is one and a half times the last, until the limit makes
        // the final two equal.
        Assert.Equal([0, 100, 150, 225], fees[..4]);
        Assert.Equal(fees[^2], fees[^1]);
        // The pushes travel apart from the answers to the calls, so all ten may not be here yet.
        game.WaitUntil(() => moved.Count == 10);
        Assert.Equal([(own, Pip), (own, 0), (own, Tansy)], moved[..3]);
    }

    [Fact]
    public void Each_senseless_move_is_refused_with_its_own_reason()
    {
        // The new friend sits directly below the player, which makes it the descendant needed for
        // a refusal.
        server.Do("friend me");
        var friend = Frame(own).Children[0].Cursor.Id;
        Refuses(ServerError.P_ErrorChangingParentSelfParentLK, hub.ChangeParent(own));
        Refuses(ServerError.P_ErrorChangingParentAlreadyParentLK, hub.ChangeParent(Frame(own).Parents[0].Cursor.Id));
        Refuses(ServerError.P_ErrorChangingParentDescendantLK, hub.ChangeParent(friend));
        Refuses(ServerError.P_InvalidUserLK, hub.ChangeParent(0));
        Refuses(ServerError.P_InvalidUserLK, hub.ChangeParent(long.MinValue));
        // This uses up the free first move. Without it the last refusal, for lack of money, would
        // not come.
        Assert.True(game.Wait(hub.CreateNewTree()));
        Refuses(ServerError.P_ErrorChangingParentAlreadyRootLK, hub.CreateNewTree());
        server.Change(world => world.Players[0].Data.Balance = new());
        Refuses(ServerError.P_InsufficientFundsLK, hub.ChangeParent(Pip));
    }

    [Fact]
    public void A_thousand_random_moves_leave_no_ring_and_nobody_behind()
    {
        // The hub goes last because the constructor has already registered it; SkipLast leaves it
        // out of the registrations.
        var others = Enumerable.Range(0, 4).Select(_ => game.ConnectAnother()).Append(hub).ToList();
        foreach (var other in others.SkipLast(1)) game.RegisterGuest(other);
        server.Change(world => world.Players.ToList().ForEach(player => player.Data.Balance = new(0, 10_000_000, 0, 0)));
        // The fixed seed repeats the same draws in every run.
        var (random, moves) = (new Random(3), 0);
        // The 0 at the end stands for founding a new tree.
        long[] ids = [.. Enumerable.Range(201, 60), .. Enumerable.Range(1001, 60), 0];
        while (moves < 1000)
        {
            if (random.Next(50) == 0) server.Do($"friend {own}");
            var (mover, target) = (others[random.Next(others.Count)], ids[random.Next(ids.Length)]);
            var call = target == 0 ? mover.CreateNewTree() : mover.ChangeParent(target);
            // A refused move is a normal outcome here, so the loop waits for the end of the call
            // and not for a result. Refusals don't count towards the thousand, and reading
            // Exception marks the failure as observed.
            game.WaitUntil(() => call.IsCompleted);
            if (call.IsCompletedSuccessfully) moves++;
            else _ = call.Exception;
        }
        server.Change(_ =>
        {
            var (tree, all) = (server.Service<FamilyTree>(), server.Service<Accounts>().All.ToList());
            var roots = all.Where(account => tree.ParentOf(account) is null).ToList();
            // Accounts in a ring have no root above them, so counting down from the roots misses
            // them. If two of five accounts were each other's parent, the sum would be 3 instead
            // of 5.
            Assert.Equal(all.Count, roots.Sum(BranchSize));
            int BranchSize(Account account) => 1 + tree.ChildrenOf(account).Sum(BranchSize);
        });
    }

    [Fact]
    public void A_ring_in_a_saved_world_is_cut_and_who_has_chosen_a_place_keeps_it()
    {
        var guests = Enumerable.Range(0, 2).Select(_ => game.RegisterGuest(game.ConnectAnother())).ToList();
        // This real move marks the player's place as chosen, which decides where the first ring is
        // cut.
        game.Wait(hub.ChangeParent(Pip));
        server.Change(world =>
        {
            // Two rings arise: Pip and the player are below each other, and so are the two guests.
            world.Neighbourhood.Neighbours.Find(neighbour => neighbour.Id == Pip)!.TreeParentId = own;
            (world.Players[1].TreeParentId, world.Players[2].TreeParentId) = (world.Players[2].Data.Id, world.Players[1].Data.Id);
        });
        server.Restart();
        // One problem is reported for each ring.
        Assert.Equal(2, server.LoadProblems.Count);
        foreach (var (login, key) in guests)
        {
            var guest = game.ConnectAnother();
            Assert.Equal(ReasonCode.Ok, game.Wait(guest.AuthorizeKey(login, "device", key)));
            Assert.InRange(game.Wait(guest.GetRoot(-1)), Burdock, Crumb);
            // Pip was detached and became a root, while the player stayed below it.
            Assert.Equal(Pip, game.Wait(guest.GetRoot(own)));
        }
    }

    /// <summary>With a search for each step of each account, the first of these calls takes longer than any test may.</summary>
    [Fact]
    public void Ten_thousand_players_one_below_the_other_keep_nobody_waiting()
    {
        server.Change(world =>
        {
            // The new player is built before it is added, so Players[^1] is still the previous one
            // and each hangs below the last. The first hangs below the test's own player.
            for (var i = 0; i < 10_000; i++)
                world.Players.Add(new()
                {
                    TreeParentId = world.Players[^1].Data.Id, Data = new() { Id = world.NewId(), Level = 1, TutorialFinished = true },
                });
            // With this code the guest registered below joins at the very bottom, and GetRoot has
            // to climb the whole chain.
            world.Players[^1].Data.ReferralId = "last";
        });
        Assert.Equal(3, game.Wait(hub.GetSuitableNodesToLink(3)).Length);
        server.Do("friend me");
        var last = game.ConnectAnother();
        game.Wait(last.RegisterGuestAccount("last"));
        Assert.Equal(Crumb, game.Wait(last.GetRoot(-1)));
    }

    [Fact]
    public void The_keepers_footprints_lead_from_step_to_step_also_after_a_move()
    {
        Assert.Empty(Footprints());
        server.Do("level me 2");
        server.Beat<Keepers>();
        server.SetClock(server.Now.AddSeconds(1800));
        server.Beat<Keepers>();
        server.SetClock(server.Now.AddSeconds(590));
        AssertWay(Footprints());
        game.Wait(hub.ChangeParent(Pip));
        AssertWay(Footprints());

        // Checks that the trail starts at the player, that each pair of following footprints are
        // neighbours in the tree, and that the keeper is found at the last one.
        void AssertWay(List<long> way)
        {
            Assert.Equal(own, way[0]);
            Assert.InRange(way.Count, 4, 6);
            // Zip with the list shifted by one gives the steps: a, b, c becomes (a, b) and (b, c).
            foreach (var (from, to) in way.Zip(way.Skip(1)))
            {
                var frame = Frame(from);
                // One step may lead to the parent, to the nearest sibling on either side, or to a
                // child shown in the frame.
                NavigationNode[] steps =
                [
                    .. frame.Parents.Take(1).Select(layer => layer.Cursor), .. frame.Cursor.Left.Take(1), .. frame.Cursor.Right.Take(1),
                    .. frame.Children.Take(1).SelectMany(layer => layer.Left.Append(layer.Cursor).Concat(layer.Right))
                ];
                Assert.Contains(to, steps.Select(node => node.Id));
            }
            var keeper = 0L;
            server.Change(world => keeper = world.Players[0].Data.MyKeeper!.Id);
            Assert.Equal(KeeperSearchResult.IsHere, game.Wait(hub.SeekKeeper(keeper, way[^1])));
        }

        // Looks at the sixty neighbours and the player; a negative trail length means no
        // footprint, and the others are ordered by it, starting at the player.
        List<long> Footprints() =>
        [
            .. Enumerable.Range(201, 60).Append((int)own).Select(id => Frame(id).Cursor.Cursor)
                .Where(node => node.KeeperTrailLength >= 0).OrderBy(node => node.KeeperTrailLength).Select(node => node.Id)
        ];
    }

    [Fact]
    public void Suggestions_are_of_similar_power_never_on_the_own_branch_and_change_each_time()
    {
        server.Do("friend me");
        // Out of the question are the player, the children in its nearest row and its present
        // parent.
        long[] excluded = [own, .. Row(Frame(own).Children[0]), Frame(own).Parents[0].Cursor.Id];
        TopListItem[] before = [];
        for (var i = 0; i < 20; i++)
        {
            var suggested = game.Wait(hub.GetSuitableNodesToLink(3));
            Assert.Equal([1, 2, 3], suggested.Select(node => node.Order));
            Assert.All(suggested, node => Assert.InRange(node.Power, 1, 150));
            // The previous round is excluded too, so two suggestions in a row share nobody.
            Assert.Empty(suggested.Select(node => node.UserId).Intersect([.. excluded, .. before.Select(node => node.UserId)]));
            before = suggested;
        }
        Assert.Empty(game.Wait(hub.GetSuitableNodesToLink(-5)));
        // A count below zero gives nothing, and a huge one is cut to six.
        Assert.Equal(6, game.Wait(hub.GetSuitableNodesToLink(int.MaxValue)).Length);
    }

    NavigationFrame Frame(long id, List<long>? history = null) => FrameOf(hub, id, history);

    NavigationFrame FrameOf(ILocalHub connection, long id, List<long>? history = null) => game.Wait(connection.GetNavigationFrame(
        new() { CursorId = id, HorizontalShoulder = 2, VerticalShoulder = 2, ChildrenNavigation = history }));

    /// <summary>
    /// Reads the coins from the server's own world, not from what the client has been told.
    /// </summary>
    double Coins()
    {
        var coins = 0.0;
        server.Change(world => coins = world.Players[0].Data.Balance.Ingame);
        return coins;
    }

    /// <summary>The ids from left to right.</summary>
    static IEnumerable<long> Row(NavigationLayer layer) =>
        layer.Left.AsEnumerable().Reverse().Append(layer.Cursor).Concat(layer.Right).Select(node => node.Id);
}
