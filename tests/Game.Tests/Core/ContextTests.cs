/*
 * Checks how GameContextSelector leads from one context to another, in a village of bare screens
 * that hold little more than a context and its buttons. Switches are asked for through
 * GameContextEvents, either directly or by pressing a button, and take some time to complete. Most
 * checks therefore go through AssertIn, which waits and then compares the selector, the cover and
 * the visible contexts. xUnit creates the class anew for each test, so no test inherits the
 * history of another.
 */
namespace Tests;

/// <summary>Switching between game contexts, on a small set of test screens.</summary>
public sealed class ContextTests : IDisposable
{
    /// <summary>
    /// The home room is marked as initial, so the tests start there. The tree sits in a box with a
    /// StuckHider and therefore never gets shown.
    /// </summary>
    readonly SmallScene village = new(
        Place(new HomeRoomGameContext { contextSet = new() { initial = true } }, new MapButton(), new TreeButton()),
        Place(new WorldmapGameContext(), new CraftButton(), new BackButton()),
        Place(new CraftGameContext(), new BackButton()),
        Kit.Box("Tree")[new StuckHider(), new WorldTreeGameContext()],
        Place(new ChatScreenGameContext()),
        Place(new RatingScreenGameContext()),
        Place(new LogoutScreenGameContext()),
        InterscreenView.Build(),
        GeneralMessageDialogView.Build(),
        Kit.Box("Selector")[new GameContextSelector()]);

    static GameContextEvents Contexts => EVGlobal.Events<GameContextEvents>();

    GameContextSelector Selector => village.The<GameContextSelector>();
    bool IsCovered => village.The<InterscreenController>().Owner.IsShown;

    [Fact]
    public void Buttons_lead_through_the_screens_and_back()
    {
        Go<MapButton, WorldmapGameContext>();
        Go<CraftButton, CraftGameContext>();
        Go<BackButton, WorldmapGameContext>();
        Go<BackButton, HomeRoomGameContext>();
        // The way back is used up at this point, so a further request must leave the player at
        // home.
        Contexts.RestoreGameContext!();
        AssertIn<HomeRoomGameContext>();

        void Go<TButton, TContext>() where TButton : Component
        {
            // Both the map and the craft screen have a BackButton, so the one on the visible
            // screen has to be picked.
            village.Scene.Press(village.Scene.Root.All<TButton>().First(button => button.Owner.IsShown).Owner);
            // Checked without any wait: the switch must have begun with the press and must not be
            // over yet.
            Assert.True(new GameContextActivationCheck().ActivationInProgress);
            AssertIn<TContext>();
        }
    }

    [Fact]
    public void A_screen_that_does_not_open_leaves_the_player_where_he_was()
    {
        village.Press<TreeButton>();
        AssertIn<HomeRoomGameContext>();
        // The failed attempt must not block the selector, so an ordinary switch has to work right
        // after it.
        village.Press<MapButton>();
        AssertIn<WorldmapGameContext>();
    }

    [Fact]
    public void A_fault_in_somebody_who_hears_of_a_switch_does_not_leave_the_cover_on()
    {
        var ended = false;
        // This handler throws in the middle of the switch. The fault must end up as one logged
        // error, while the new screen, the lifted cover and the finishing event still arrive.
        Contexts.GameContextActivated += (_, _) => throw new InvalidOperationException("Tripped over the mat");
        Contexts.GameContextActivationFinished += (_, _) => ended = true;
        village.Press<MapButton>();
        AssertIn<WorldmapGameContext>();
        Assert.True(ended);
        Assert.Contains("Tripped over the mat", Assert.Single(village.TakeErrors()));
    }

    [Fact]
    public void The_latest_wish_counts_also_one_that_comes_with_the_new_screen()
    {
        Contexts.ActivateGameContext!(nameof(WorldmapGameContext), 0);
        // Short enough that the first switch is still under way when the second wish comes.
        village.Wait(0.1);
        Contexts.ActivateGameContext!(nameof(CraftGameContext), 0);
        AssertIn<CraftGameContext>();

        Contexts.GameContextActivated += (name, _) =>
        {
            // The name is checked because the handler also hears of the switch home that it asks
            // for itself; without the check it would ask again and again.
            if (name == nameof(WorldmapGameContext)) Contexts.ActivateGameContext!(nameof(HomeRoomGameContext), 0);
        };
        Contexts.ActivateGameContext!(nameof(WorldmapGameContext), 0);
        AssertIn<HomeRoomGameContext>();
    }

    [Fact]
    public void The_way_back_is_five_screens_long()
    {
        string[] way = [.. new[] { typeof(WorldmapGameContext), typeof(CraftGameContext), typeof(ChatScreenGameContext),
            typeof(RatingScreenGameContext), typeof(LogoutScreenGameContext), typeof(HomeRoomGameContext) }.Select(context => context.Name)];
        foreach (var name in way)
        {
            Contexts.ActivateGameContext!(name, 0);
            village.Wait(1);
        }
        List<string> back = [];
        // Six switches from the home room leave five screens to return to: logout, rating, chat,
        // craft and map. The first home room has dropped out, so the sixth and seventh requests
        // stay on the map, which is why way[0] is expected three times in all.
        for (var i = 0; i < 7; i++)
        {
            Contexts.RestoreGameContext!();
            village.Wait(1);
            back.Add(Selector.CurrentContextName);
        }
        Assert.Equal([.. way.Reverse().Skip(1), way[0], way[0]], back);
    }

    /// <summary>The state after all transitions have ended.</summary>
    void AssertIn<TContext>()
    {
        village.Wait(1);
        Assert.Equal((typeof(TContext).Name, false, false), (Selector.CurrentContextName, Selector.ActivationInProgress, IsCovered));
        // Looks at the scene itself and not at the selector's word: exactly one context may be
        // visible.
        Assert.Equal([typeof(TContext)],
            village.Scene.Root.All<GameContext>().Where(context => context.Owner.IsShown).Select(context => context.GetType()));
    }

    public void Dispose() => village.Dispose();

    /// <summary>
    /// Names the screen after the context's class and gives each button component a button of its
    /// own.
    /// </summary>
    static SceneObject Place(GameContext context, params UIButtonActor[] buttons) =>
        Kit.Screen(context.GetType().Name)[Kit.Row()[[.. buttons.Select(button => Kit.Button("Go")[button])]], context];

    sealed class MapButton() : ContextButton<WorldmapGameContext>;

    sealed class CraftButton() : ContextButton<CraftGameContext>;


    sealed class TreeButton() : ContextButton<WorldTreeGameContext>;

    sealed class BackButton() : EventButton<GameContextEvents>(contexts => contexts.RestoreGameContext?.Invoke());

    /// <summary>A context that fails to open.</summary>
    sealed class StuckHider : GameObjectHider
    {
        /// <summary>
        /// Passes false whatever is asked, but still hands on the callback, so the caller's action
        /// is not lost.
        /// </summary>
        public override void SetGOActive(bool on, Action<bool>? action) => base.SetGOActive(false, action);
    }
}
