using System.Numerics;
using Microsoft.AspNetCore.SignalR;

namespace Tests;

public sealed class WorldTreeTests : IDisposable
{
    /// <summary>Drags towards the next node in each direction, in screen pixels. What is seen follows the finger.</summary>
    static readonly Vector2 Up = new(0, -200), Down = -Up, Left = new(200, 0), Right = -Left;

    readonly SlowLine line = new();
    readonly Playtester player;
    long current;

    public WorldTreeTests()
    {
        player = new(hasProxy: true, line);
        player.EnterAsGuest();
        Tree.NodeAnimationFinished += (id, _, _) => current = id;
    }

    static WorldTreeEvents Tree => EVGlobal.Events<WorldTreeEvents>();

    static long Own => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Id;

    string Screen => player.The<GameContextSelector>().CurrentContextName;

    IEnumerable<SpriteNode> NodesSeen => player.All<SpriteNode>().Where(node => node.Owner.IsShown);

    [Fact]
    public void Every_neighbour_is_reached_by_dragging_and_the_way_back_leads_to_where_one_came_from()
    {
        Open();
        Assert.Equal(Own, current);
        while (Climbs(Down)) { }
        while (Climbs(Left)) { }
        var visited = new HashSet<long>();
        do Explore();
        while (Climbs(Right));
        Assert.Equal([.. Enumerable.Range(201, 60), Own], visited.Order());

        void Explore()
        {
            Assert.True(visited.Add(current));
            var here = current;
            if (!Climbs(Up)) return;
            while (Climbs(Left)) { }
            do Explore();
            while (Climbs(Right));
            var child = current;
            Assert.True(Climbs(Down));
            Assert.Equal(here, current);
            Assert.True(Climbs(Up));
            Assert.Equal(child, current);
            Climbs(Down);
        }
    }

    [Fact]
    public void A_player_finds_a_branch_sits_on_it_plants_a_tree_and_finds_it_there_after_a_restart()
    {
        Open();
        var suggested = player.The<SuitableNodesScrollView>().entityButtonList[1];
        var id = suggested.trackableItem.UserId;
        player.Press(suggested.Owner);
        player.Wait(2);
        Assert.Equal((id, true, false), (current, suggested.selectedVariant.Active, suggested.unselectedVariant.Active));
        Visit(id);
        player.Press<MakeParentButton>();
        Assert.True(player.Sees(Terms.Screens.WorldTree_FreeMoveText));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Wait(1);
        Assert.Equal((nameof(WorldTreeGameContext), id), (Screen, current));
        Assert.Equal(id, ParentOfOwn());
        Assert.True(player.Sees(Terms.Screens.WorldTree_MovedText));
        player.Press(Terms.UI.GeneralDialogs_Ok);

        Assert.True(Climbs(Up));
        Assert.Equal(Own, current);
        player.Press(Node(Own).Owner);
        player.Do("give me 100 0 0");
        player.Press(Terms.Screens.WorldTree_BecomeRootButton);
        Assert.False(player.Sees(Terms.Screens.WorldTree_FreeMoveText));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.Equal(0, ParentOfOwn());
        Assert.True(player.Sees(Terms.Screens.WorldTree_PlantedText));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.False(Climbs(Down));
        player.Press(Node(Own).Owner);
        Assert.False(player.Sees(Terms.Screens.WorldTree_BecomeRootButton));
        player.AfterRestart(() =>
        {
            player.EnterAsGuest();
            Tree.NodeAnimationFinished += (_, isRoot, isHome) => Assert.True(isRoot && isHome);
            Open();
        });

        long? ParentOfOwn()
        {
            long? parent = null;
            player.Change(world => parent = world.Players[0].TreeParentId);
            return parent;
        }
    }

    [Fact]
    public void Who_moves_from_a_room_that_another_screen_has_led_to_finds_the_new_place()
    {
        Open();
        player.Press<WorldTreeCloseButton>();
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(ExploreAccountGameContext), 251);
        player.Wait(1);
        player.Press<MakeParentButton>();
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Wait(1);
        Assert.Equal((nameof(WorldTreeGameContext), 251), (Screen, current));
    }

    [Fact]
    public void The_menu_closes_beside_it_and_with_the_screen_which_opens_again_at_the_same_node()
    {
        Open();
        player.Press(Node(Own).Owner);
        player.Press(player.The<PopupPositioner>().Owner.Children.First(child => child.Name == "Outside"));
        Assert.False(player.Sees(Terms.Screens.WorldTree_BecomeRootButton));
        player.Press(Node(Own).Owner);
        player.Press(EditKey.Escape);
        Assert.False(player.Sees(Terms.Screens.WorldTree_BecomeRootButton));
        player.Press(Node(Own).Owner);
        Assert.True(player.Sees(Terms.Screens.WorldTree_BecomeRootButton));
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(HomeRoomGameContext), 0);
        player.Wait(1);
        Open();
        Assert.False(player.Sees(Terms.Screens.WorldTree_BecomeRootButton));

        Assert.True(Climbs(Down));
        var parent = current;
        Visit(parent);
        player.Press<AlienCloseButton>();
        player.Wait(1);
        Assert.Equal((nameof(WorldTreeGameContext), parent), (Screen, current));
        player.Press<TreeHomeButton>();
        player.Wait(2);
        Assert.Equal(Own, current);
    }

    [Fact]
    public void Known_places_are_not_fetched_again_until_somebody_moves()
    {
        Open();
        EVGlobal.Events<LiveUpdateEvents>().LookAgain = null;
        Assert.True(Climbs(Down) && Climbs(Up));
        var calls = line.Calls;
        Assert.True(Climbs(Down) && Climbs(Up));
        Assert.False(Climbs(Up));
        Assert.Equal(calls, line.Calls);

        player.Do("friend me");
        player.Wait(1);
        Assert.True(Climbs(Up));
        player.Change(world => Assert.Equal(current, world.Players[0].Circle.Friends[0].Id));
    }

    [Fact]
    public void A_tree_and_a_visit_that_got_no_answer_ask_again()
    {
        Open();
        player.Press<WorldTreeCloseButton>();
        player.The<SuitableNodesScrollView>().Setup([]);
        line.Unanswered = 3;
        player.Press<VillageButton>();
        player.Press<WorldTreeButton>();
        player.Wait(5);
        Assert.Equal(0, line.Unanswered);
        Assert.NotEmpty(player.The<SuitableNodesScrollView>().EntityList);
        Assert.Contains(NodesSeen, node => node.NodeId == Own);
        Assert.True(Climbs(Down));

        line.Unanswered = 1;
        player.Press(Node(current).Owner);
        player.Wait(6);
        Assert.Equal((0, current), (line.Unanswered, player.The<ExploreAccount>().alienData?.Id));
    }

    [Fact]
    public void Who_has_moved_while_the_connection_was_lost_is_seen_at_the_new_place()
    {
        Open();
        Assert.False(Climbs(Up));
        player.Proxy.SetState(FaultyProxy.State.Cut);
        player.Wait(1);
        player.Do($"friend {Own}");
        var account = EVGlobal.Instance.Get<HomeAccountDataProvider>().Data;
        player.Proxy.SetState(FaultyProxy.State.Good);
        player.WaitUntil(() => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data != account);
        player.Wait(3);
        Assert.True(Climbs(Up));
    }

    [Fact]
    public void The_house_spirits_footprints_lead_to_it()
    {
        player.ReachLevel(2);
        player.Do("friend me");
        player.Do("friend me");
        player.Do("friend me");
        player.Wait(1801, frameTime: 0.5);
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Wait(580, frameTime: 0.5);
        Open();
        var way = new List<long> { Own };
        while (NextStep() is { } drag)
        {
            Assert.True(Climbs(drag));
            Assert.DoesNotContain(current, way);
            way.Add(current);
        }
        Assert.InRange(way.Count, 4, 6);
        Visit(current);
        player.Press<SeekKeeperButton>();
        Assert.True(player.Sees(Terms.UI.KeeperPresenter_KeeperFound));

        // The drag towards the node to which footprints lead from the central one, other than the previous step.
        Vector2? NextStep()
        {
            var here = Node(current).Transform.WorldPosition;
            foreach (var trail in player.All<KeeperTrail>().Where(trail => trail.Owner.IsShown))
            {
                var target = NodesSeen.MinBy(node => Vector2.Distance(node.Transform.WorldPosition, 2 * trail.Transform.WorldPosition - here))!;
                var distance = Vector2.Distance(target.Transform.WorldPosition, 2 * trail.Transform.WorldPosition - here);
                if (distance > 0.1f || way.Contains(target.NodeId)) continue;
                var step = target.Transform.WorldPosition - here;
                return Math.Abs(step.Y) > 2 * Math.Abs(step.X) ? (step.Y > 0 ? Up : Down) : SameRow(target) ? (step.X > 0 ? Right : Left) : null;
            }
            return null;
        }

        bool SameRow(SpriteNode node) => node.Owner.Parent == Node(current).Owner.Parent;
    }

    [Fact]
    public void Crowded_rows_leave_room_for_each_node_and_for_the_buttons()
    {
        Open();
        var id = 1000;
        player.The<WheelCluster>().Configure(new()
        {
            Cursor = Row(), Left = Row(), Right = Row(), Parents = [Row()], Children = [Row(), Row()],
        });
        player.Wait(1);
        var (scene, nodes) = (EVGlobal.Instance.Owner.Scene!, NodesSeen.ToList());
        Assert.InRange(nodes.Count, 16, 18);
        var size = Vector2.Distance(scene.MiddleOf(nodes[0].Owner), scene.MiddleOf(nodes[0].clouds.Owner)) * 2;
        foreach (var node in nodes)
        {
            var place = scene.MiddleOf(node.Owner);
            Assert.All(nodes.Where(other => other != node), other => Assert.True(Vector2.Distance(place, scene.MiddleOf(other.Owner)) > size));
            if (place.Y < scene.Display.Size.Height) Assert.True(scene.Reaches(node.Owner, out var cover), $"{cover} covers a node");
        }

        NavigationLayer Row() => new() { Cursor = Neighbour(), Left = [Neighbour(), Neighbour()], Right = [Neighbour(), Neighbour()] };
        NavigationNode Neighbour() => new() { Id = ++id, Nick = $"Neighbour {id}", KeeperTrailLength = -1 };
    }

    [Fact]
    public void Wild_play_over_a_slow_line_ends_at_rest()
    {
        Open();
        var (scene, random, cluster) = (EVGlobal.Instance.Owner.Scene!, new Random(5), player.The<WheelCluster>());
        var gestures = EVGlobal.Events<NavigationEvents>();
        line.IsSlow = true;
        for (var frame = 0; frame < 6000; frame++)
        {
            if (random.Next(8) == 0) line.LetThrough();
            if (random.Next(60) == 0) Jump();
            if (random.Next(3) == 0) OneOf(gestures.MoveUp, gestures.MoveDown, gestures.MoveLeft, gestures.MoveRight)?.Invoke(default);
            if (random.Next(900) == 0) Leave();
            scene.Frame(1 / 60.0);
        }
        line.IsSlow = false;
        player.Wait(5);
        if (Screen != nameof(WorldTreeGameContext)) Open();
        Assert.Equal((Vector3.Zero, 0f), (cluster.mover.CurrentTransform, cluster.rotationCenter.CurrentTransform));
        Assert.Equal(current, Selected().NodeId);
        Assert.True(Climbs(Down) || Climbs(Up));
        Assert.Equal(current, Selected().NodeId);

        void Jump()
        {
            if (random.Next(3) == 0) Tree.MoveHome!();
            else if (random.Next(2) == 0) Tree.MoveToRoot!();
            else Tree.MoveToNode!(random.Next(201, 261));
        }

        void Leave() => EVGlobal.Events<GameContextEvents>().ActivateGameContext!(
            Screen == nameof(WorldTreeGameContext) ? nameof(HomeRoomGameContext) : nameof(WorldTreeGameContext), 0);

        EVEvent<Vector3>? OneOf(params EVEvent<Vector3>?[] events) => events[random.Next(events.Length)];

        SpriteNode Selected() => Assert.Single(NodesSeen, node => node.selections[0].Owner.Active);
    }

    public void Dispose() => player.Dispose();

    void Open()
    {
        player.Press<VillageButton>();
        player.Press<WorldTreeButton>();
        player.Wait(1);
    }

    /// <summary>Drags on the open sky. False if the tree has no node there.</summary>
    bool Climbs(Vector2 drag)
    {
        var before = current;
        var pointer = EVGlobal.Instance.Owner.Scene!.Display.Pointer;
        var start = new Vector2(960, 540);
        pointer.Down(start);
        for (var step = 1; step <= 4; step++) pointer.Move(start + drag * step / 4);
        pointer.Up(start + drag);
        player.Wait(0.7);
        return current != before;
    }

    void Visit(long id)
    {
        player.Press(Node(id).Owner);
        player.Wait(1);
        Assert.Equal(id, player.The<ExploreAccount>().alienData!.Id);
    }

    SpriteNode Node(long id) => NodesSeen.First(node => node.NodeId == id);

    /// <summary>Holds the game's requests for parts of the tree and for rooms back, until they are let through one by one.</summary>
    sealed class SlowLine : IHubFilter
    {
        readonly SemaphoreSlim gate = new(0);

        public bool IsSlow
        {
            get;
            set
            {
                field = value;
                if (!value) gate.Release(10_000);
            }
        }

        /// <summary>The number of requests so far.</summary>
        public int Calls { get; private set; }

        /// <summary>The number of requests that are still to be answered with nothing.</summary>
        public int Unanswered { get; set; }

        public void LetThrough() => gate.Release();

        public async ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next)
        {
            if (call.HubMethodName is not (nameof(RPC.IServer.GetNavigationFrame) or nameof(RPC.IServer.GetRoot)
                or nameof(RPC.IServer.GetSuitableNodesToLink) or nameof(RPC.IServer.GetAccountsData))) return await next(call);
            Calls++;
            if (IsSlow) await gate.WaitAsync();
            if (Unanswered > 0)
            {
                Unanswered--;
                return null;
            }
            return await next(call);
        }
    }
}
