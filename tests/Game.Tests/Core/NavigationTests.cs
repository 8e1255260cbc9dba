using System.Numerics;

namespace Tests;

/// <summary>Gestures in the world. Two targets overlap in the middle, the second in front; a door stands beside them.</summary>
public sealed class NavigationTests : IDisposable
{
    const float Left = 860, Middle = 960, Right = 1060;

    readonly List<string> heard = [];
    readonly Scene scene;

    public NavigationTests()
    {
        scene = new Scene(new Display()).Load(Kit.Box("Game")
        [
            Kit.Box("Global")[new EVGlobal(), new UniversalEventManagerComponent()],
            Kit.Box("Camera")[new Camera()],
            Thing("back", Left),
            Thing("front", Middle),
            Kit.Box("Door")[new Sprite(Art.Ui.Icons.Gear), new Button()].As(out Button door).As(out var doorPlace),
            Kit.Canvas(Layer.Navigation)[new NavigationCanvasActivator(), Kit.Box("World").Fill()[new NavigatorInput()]],
            Kit.Box("Home")[new GameContextNavigator(), new HomeRoomGameContext()]
        ]);
        Stand(doorPlace, Right + 200);
        door.Click.AddListener(() => heard.Add("door"));
        foreach (var thing in scene.Root.All<Stone>()) Stand(thing.Owner, thing.X);
        EVGlobal.Events<GameContextEvents>().GameContextActivated!(nameof(HomeRoomGameContext), 0);
        scene.Frame(0.01);
    }

    [Fact]
    public void A_tap_reaches_what_lies_in_front_and_no_further_than_the_active_screen()
    {
        Tap(Middle);
        Tap(200);
        Tap(Right + 200);
        EVGlobal.Events<GlobalUIEvents>().SetNavigationCanvasActive!(false);
        Tap(Middle);
        EVGlobal.Events<GlobalUIEvents>().SetNavigationCanvasActive!(true);
        EVGlobal.Events<GameContextEvents>().GameContextActivated!(nameof(WorldmapGameContext), 0);
        Tap(Middle);
        Assert.Equal(["front clicked", "door"], heard);
    }

    [Fact]
    public void Selecting_a_context_twice_handles_a_tap_once_and_deselecting_it_stops_that()
    {
        var navigator = scene.Root.All<GameContextNavigator>()[0];
        navigator.OnSelectGameContext(0L);
        Tap(Middle);
        navigator.OnDeselectGameContext("any argument");
        Tap(Middle);
        Assert.Equal(["front clicked"], heard);
    }

    [Fact]
    public void A_drag_belongs_to_where_it_began_and_drops_before_it_ends()
    {
        Drag(Middle, 200, Left - 60);
        Assert.Equal(["front Begin", "front Drag", "front Drag", "back got something", "front End"], heard);

        heard.Clear();
        const int SecondFinger = 1;
        scene.Display.Pointer.Down(new(Middle, 540), SecondFinger);
        scene.Display.Pointer.Move(new(200, 540), SecondFinger);
        scene.Display.Pointer.Up(new(Middle, 540), SecondFinger);
        Assert.Equal(["front got something"], heard);

        heard.Clear();
        scene.Display.Pointer.Down(new(Middle, 540));
        scene.Display.Pointer.Move(new(200, 540));
        EVGlobal.Events<GameContextEvents>().GameContextActivated!(nameof(WorldmapGameContext), 0);
        scene.Display.Pointer.Up(new(200, 540));
        Assert.Equal(["front Begin", "front Drag", "front End"], heard);
    }

    [Fact]
    public void A_press_that_came_too_early_for_a_click_drags_what_lies_under_it()
    {
        var door = scene.Root.All<Button>()[0];
        door.Click.AddListener(() => door.Owner.Active = false);
        Stand(door.Owner, Left - 60);
        Tap(Middle);
        Tap(Left - 60);
        Drag(Left - 60, 200);
        Assert.Equal(["front clicked", "door", "back Begin", "back Drag", "back End"], heard);
    }

    [Theory]
    [InlineData(100, 5, "right")]
    [InlineData(-100, 5, "left")]
    [InlineData(100, 30, "")]
    [InlineData(5, 100, "up")]
    [InlineData(-5, -100, "down")]
    public void A_swipe_goes_one_way_or_none(float x, float y, string way)
    {
        var gestures = EVGlobal.Events<NavigationEvents>();
        gestures.MoveLeft += _ => heard.Add("left");
        gestures.MoveRight += _ => heard.Add("right");
        gestures.MoveUp += _ => heard.Add("up");
        gestures.MoveDown += _ => heard.Add("down");
        scene.Display.Pointer.Down(new(400, 300));
        scene.Display.Pointer.Move(new Vector2(400, 300) + new Vector2(x, y));
        Assert.Equal(way, string.Concat(heard));
    }

    [Fact]
    public void A_long_tap_takes_two_seconds()
    {
        var gestures = EVGlobal.Events<NavigationEvents>();
        gestures.Tap += _ => heard.Add("short");
        gestures.LongTap += _ => heard.Add("long");
        Tap(200, seconds: 1.9);
        Tap(200, seconds: 2.1);
        Assert.Equal(["short", "long"], heard);
    }

    [Theory]
    [InlineData(false, "")]
    [InlineData(true, "front Begin, front Drag, front End")]
    public void The_right_button_drags_only_where_the_input_takes_all_buttons(bool takesAllButtons, string expected)
    {
        var input = scene.Root.All<NavigatorInput>().Single();
        input.Destroy();
        _ = input.Owner[new NavigatorInput { TakesAllButtons = takesAllButtons }];
        scene.Display.Pointer.Clicking += _ => heard.Add("click sound");

        scene.Display.Pointer.Down(new(Middle, 540), PointerId.Right);
        scene.Display.Pointer.Move(new(200, 540));
        scene.Display.Pointer.Up(new(200, 540), PointerId.Right);
        scene.Display.Pointer.Down(new(Right + 200, 540), PointerId.Right);
        scene.Display.Pointer.Up(new(Right + 200, 540), PointerId.Right);
        Assert.Equal(expected, string.Join(", ", heard));
    }

    public void Dispose() => scene.Dispose();

    SceneObject Thing(string name, float x) => Kit.Box(name)[new Sprite(Art.Ui.Icons.Gear), new BoxCollider(), new Stone(heard, x)];

    void Stand(SceneObject thing, float x) =>
        thing.Transform.LocalPosition = new(scene.Display.World.Camera!.ScreenToWorld(new(x, 540)), 0);

    void Tap(float x, double seconds = 0.1)
    {
        scene.Display.Pointer.Down(new(x, 540));
        scene.Frame(seconds);
        scene.Display.Pointer.Up(new(x, 540));
    }

    void Drag(float from, params float[] way)
    {
        scene.Display.Pointer.Down(new(from, 540));
        foreach (var x in way) scene.Display.Pointer.Move(new(x, 540));
        scene.Display.Pointer.Up(new(way[^1], 540));
    }

    sealed class Stone(List<string> heard, float x) : GameComponent, IGestureTarget
    {
        public float X => x;

        public void Click(Vector3 pointerPosition) => heard.Add($"{Owner.Name} clicked");
        public void Drag(DragPhase phase, Vector3 pointerPosition) => heard.Add($"{Owner.Name} {phase}");
        public void Drop() => heard.Add($"{Owner.Name} got something");
    }
}
