using System.Numerics;

namespace Tests;

/// <summary>The wall before the mine shaft, from the first knock to the last stone.</summary>
public sealed class WallTests : IDisposable
{
    static readonly Vector3 TopLeft = new(-4, 2, 0), TopRight = new(4, 2, 0), BottomLeft = new(-4, -2, 0), BottomRight = new(4, -2, 0);

    readonly Playtester player = new();
    readonly List<string> heard = [];

    public WallTests()
    {
        player.EnterAsGuest();
        player.Do("give me 0 500 0");
        Wall.WallTappedBeforePickaxe += () => heard.Add("knock");
        Wall.WallTappedAfterPickaxe += () => heard.Add("hit");
        Wall.WallCracking += () => heard.Add("crack");
        Wall.WallCrashed += () => heard.Add("crash");
        player.Do("phase me SHAFT Invited");
        player.Wait(1);
        EVGlobal.Events<ShaftEventInterfaceEvents>().CloseShaftEventPreNotificationWindow!(); // opens if the invitation comes late
        GoTo<ShaftEventGameContext>();
        Listen();
    }

    public void Dispose() => player.Dispose();

    static WallTapperEvents Wall => EVGlobal.Events<WallTapperEvents>();

    ShaftEventWallTapGameController Game => player.The<ShaftEventWallTapGameController>();
    bool IsDusty => player.All<HitWallEffect>().Any(effect => effect.Owner.IsShown);
    SceneObject[] Cracks => [Game.crackTL, Game.crackTR, Game.crackBL, Game.crackBR];

    [Fact]
    public void A_hit_shakes_the_wall_and_cracks_the_quarter_that_was_tapped()
    {
        for (var knock = 0; knock < 3; knock++) player.Press<WallTapperEntityInstance>();
        Assert.Equal(["knock", "knock", "knock"], heard);
        Assert.DoesNotContain(player.All<WallCrusher>().Single().Owner.All<MeshGraphic>(), piece => piece.Owner.IsShown);
        player.Press<WallTapperEntityInstance>();
        Assert.Equal((4, true), (heard.Count, player.Sees(Terms.UI.ShaftEventMessage_Message3)));

        BuyPickaxe();
        heard.Clear();
        Assert.All(Cracks, crack => Assert.False(crack.IsShown));
        foreach (var (crack, point) in Cracks.Zip((Vector3[])[TopLeft, TopRight, BottomLeft, BottomRight]))
        {
            Assert.False(crack.IsShown);
            Wall.WallTapped!(point);
            Assert.True(crack.IsShown && Game.integralWall.IsShown);
            Assert.NotEqual(Vector2.Zero, Game.wallRestorer.Transform.WorldPosition);
            Assert.Contains(player.All<WallCrusher>().Single().Owner.All<MeshGraphic>(), piece => piece.Owner.IsShown);
            Assert.True(IsDusty);
            player.Wait(1.2);
            Assert.Equal((Vector2.Zero, false), (Game.wallRestorer.Transform.WorldPosition, IsDusty));
        }
        Assert.Equal(["hit", "crack"], heard[..2]);

        GoTo<HomeRoomGameContext>();
        Assert.False(Game.integralWall.IsShown || player.All<WallCrusher>().Any());
        GoTo<ShaftEventGameContext>();
        Assert.True(Game.integralWall.IsShown && !Cracks.Any(crack => crack.IsShown));
        Listen();
        for (var hit = 4; hit < 7; hit++) player.Press<WallTapperEntityInstance>();
        Assert.DoesNotContain("crash", heard);
        player.PressOnce(player.The<WallTapperEntityInstance>().Owner);
        Assert.Equal("crash", heard[^1]);
    }

    [Fact]
    public void Who_hesitates_is_told_again_what_to_do_and_the_press_that_closes_the_message_knocks()
    {
        player.Wait(12);
        Assert.True(player.Sees(Terms.UI.ShaftEventMessage_Message2));
        var scene = EVGlobal.Instance.Owner.Scene!;
        var point = scene.MiddleOf(player.The<WallTapperEntityInstance>().Owner);
        scene.Display.Pointer.Down(point);
        scene.Display.Pointer.Up(point);
        player.Wait(0.8);
        Assert.Equal((1, false), (heard.Count, player.Sees(Terms.UI.ShaftEventMessage_Message2)));
    }

    [Theory, InlineData(0), InlineData(4)]
    public void Escape_leads_home_from_the_wall(int knocks)
    {
        for (var knock = 0; knock < knocks; knock++) player.Press<WallTapperEntityInstance>();
        player.Press(EditKey.Escape);
        player.Wait(1);
        Assert.True(player.IsAtHome);
        Assert.False(player.The<ShaftEventInvitationWindow>().Owner.IsShown);
    }

    [Fact]
    public void The_broken_wall_shows_the_shaft_and_the_next_shaft_has_a_wall_of_its_own()
    {
        BuyPickaxe();
        for (var hit = 0; hit < 8; hit++) Wall.WallTapped!(TopLeft);
        Wall.WallTapped!(TopLeft);
        Assert.Equal(1, heard.Count(sound => sound == "crash"));
        player.Wait(0.5);
        Assert.True(player.The<ShaftEventCloseButton>().Owner.IsShown && !Game.integralWall.IsShown && !player.Sees(Terms.Screens.ShaftEvent_Title));
        player.Wait(2);
        Assert.InRange(Game.shaftEntranceFader.spriteRenderer.Alpha, 0.01f, 0.99f);
        player.Wait(2);
        Assert.Equal((0, true), (Game.shaftEntranceFader.spriteRenderer.Alpha, player.Sees(Terms.Screens.ShaftEvent_Title)));
        Assert.Empty(player.All<WallCrusher>());

        heard.Clear();
        EVGlobal.Instance.Get<ILocalHub>().OnShaftEventInvitationOnce(999, [], false);
        player.Wait(1);
        Assert.True(Game.integralWall.IsShown && !player.Sees(Terms.Screens.ShaftEvent_Title));
        Listen();
        player.Press<WallTapperEntityInstance>();
        Assert.Equal(["knock"], heard);
    }

    [Fact]
    public void A_pickaxe_is_praised_once_and_not_again_when_the_next_round_begins_elsewhere()
    {
        BuyPickaxe();
        GoTo<HomeRoomGameContext>();
        player.Do("round me");
        player.Wait(1);
        Assert.False(player.Sees(Terms.UI.ShaftEventMessage_Message6));
    }

    void GoTo<T>() where T : GameContext
    {
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(typeof(T).Name, 0);
        player.Wait(2);
    }

    /// <summary>Lets the keeper say what to do.</summary>
    void Listen()
    {
        player.Press(Terms.UI.ShaftEventMessage_OK1);
        player.Press<ShaftEventMessageNoButtonsButton>();
    }

    void BuyPickaxe()
    {
        var hub = EVGlobal.Instance.Get<ILocalHub>();
        player.Ask(hub.PurchaseSpecialItem(player.The<SpecialItemsScrollView>().EntityList[0].Id));
        player.Wait(1);
        Listen();
    }
}
