using System.Numerics;

namespace Tests;

public sealed class PointerTests : SceneTest
{
    static readonly Vector2 Middle = new(960, 540);

    readonly Camera camera = new();

    public PointerTests()
    {
        Load("camera", camera);
        Frames(1);
    }

    PointerRouter Pointer => Scene.Display.Pointer;

    public static TheoryData<string> Barriers => ["none", "off", "hidden", "scaled to zero", "untouchable", "cut off", "destroyed"];

    [Theory, MemberData(nameof(Barriers))]
    public void On_a_canvas_only_what_is_seen_is_reached(string barrier) => ClickBehind(barrier, inWorld: false);

    [Theory, MemberData(nameof(Barriers))]
    public void In_the_world_only_what_is_seen_is_reached(string barrier) => ClickBehind(barrier, inWorld: true);

    /// <summary>The barrier is set on the grandparent of an object that covers another one.</summary>
    void ClickBehind(string barrier, bool inWorld)
    {
        var back = new SceneObject("back").Size(100, 100)[new Thing(Heard)];
        var front = new SceneObject("front").Size(100, 100)[new Thing(Heard)];
        var above = new SceneObject("above").Size(40, 40)[new SceneObject("between")[front]];
        above.Transform.LocalPosition = new(60, 0, 0);
        front.Transform.LocalPosition = new(-60, 0, 0);
        var place = Load("place", back, above);
        if (inWorld) camera.OrthographicSize = 540;
        else _ = place[new UiCanvas(0)];

        switch (barrier)
        {
            case "off": above.Active = false; break;
            case "hidden": above.Hidden = true; break;
            case "scaled to zero": above.Transform.LocalScale = Vector3.Zero; break;
            case "untouchable": above.Untouchable = true; break;
            case "cut off": above.ClipsChildren = true; break;
            case "destroyed": above.Destroy(); break;
        }
        Click(Middle);
        Expect(barrier == "none" ? "front clicked" : "back clicked");
    }

    [Fact]
    public void The_interface_comes_before_the_world_and_a_surface_behind_all_controls_takes_the_rest()
    {
        camera.OrthographicSize = 540;
        Scene.Load(new SceneObject("item").Size(400, 400)[new Thing(Heard)]);
        Click(Middle);
        Expect("item clicked");

        Load("surface", new UiCanvas(-1), new Thing(Heard) { IsEverywhere = true });
        Load("controls", new UiCanvas(0), new SceneObject("button").Size(100, 100)[new Thing(Heard)]);
        Wait(0.7);
        Click(Middle);
        Click(new(3, 3));
        Drag(new(100, 100), Middle);
        Expect("button clicked", "surface clicked", "surface taken", "button got surface", "surface let go");
        Drag(Middle, new(100, 100));
        Expect("button taken", "surface got button", "button let go");
    }

    [Fact]
    public void In_the_world_an_object_ends_where_its_collider_does()
    {
        camera.OrthographicSize = 540;
        var vase = new SceneObject("vase").Size(200, 200)[new Thing(Heard), new BoxCollider(new(50, 50))];
        Load("room", new SceneObject("wall").Size(900, 900)[new Thing(Heard)], vase);
        Click(Middle);
        Click(Middle + new Vector2(60, 0));
        vase.Get<Collider>().Enabled = false;
        Click(Middle);
        Expect("vase clicked", "wall clicked", "wall clicked");
    }

    [Fact]
    public void A_picture_that_hangs_on_the_pointer_does_not_catch_the_drop()
    {
        var weed = new SceneObject("weed").Size(80, 80)[new Thing(Heard) { Follows = true }];
        Load("canvas", new UiCanvas(0), new SceneObject("cauldron").Size(200, 200)[new Thing(Heard)], weed.At(Place.Left));
        Drag(new(40, 540), Middle);
        Expect("weed taken", "cauldron got weed", "weed let go");
    }

    [Fact]
    public void A_right_button_is_not_a_left_one()
    {
        Load("canvas", new UiCanvas(0),
            new SceneObject("button").Size(100, 100)[new Thing(Heard)],
            new SceneObject("editor").Size(100, 100).At(Place.Left)[new Thing(Heard) { TakesAllButtons = true }]);
        Click(Middle, PointerId.Right);
        Drag(Middle, new(500, 500), PointerId.Right);
        Expect();
        Drag(new(50, 540), new(500, 500), PointerId.Right);
        Expect("editor taken -3", "editor let go -3");

        // Both buttons held: each has its own gesture, and a mouse move updates both.
        Pointer.Down(new(50, 540));
        Pointer.Down(new(50, 540), PointerId.Right);
        Assert.True(Pointer.IsDown() && Pointer.IsDown(PointerId.Right) && !Pointer.IsDown(PointerId.Middle));
        Pointer.Move(new(500, 500));
        Pointer.Up(new(500, 500), PointerId.Right);
        Pointer.Up(new(500, 500));
        Assert.Equal(["editor let go -3", "editor let go"], Heard[^2..]);
    }

    [Fact]
    public void A_press_reaches_every_component_that_cares_and_the_wheel_whoever_can_move()
    {
        var entry = new SceneObject("entry").Size(100, 100)[new Button(), new Thing(Heard)];
        var full = new SceneObject("full list").Size(100, 100)[new Wheel(Heard, canMove: false), entry];
        Load("canvas", new UiCanvas(0), new SceneObject("page").Size(200, 200)[new Wheel(Heard, canMove: true), full]);
        entry.Get<Button>().Click.Bind(() => Heard.Add("selected"));
        Click(Middle);
        Pointer.Wheel(Middle, 2);
        Expect("selected", "entry clicked", "page rolls 2");
    }

    [Theory, InlineData(0.15), InlineData(0.3), InlineData(0.6)]
    public void The_second_press_of_a_double_click_does_not_reach_what_has_appeared_there(double later)
    {
        LoadShop();
        Click(Middle);
        Wait(later);
        Click(Middle + new Vector2(20, 0)); // a finger does not meet the same spot
        Expect("pay");
        Wait(0.7);
        for (var click = 0; click < 3; click++) Click(Middle);
        Expect("yes", "yes", "yes");
    }

    [Fact]
    public void A_hand_that_moves_while_it_presses_has_not_turned_to_another_place()
    {
        LoadShop();
        Pointer.Down(Middle);
        Pointer.Move(Middle + new Vector2(20, 0));
        Pointer.Up(Middle + new Vector2(20, 0));
        Wait(0.3);
        Click(Middle + new Vector2(20, 0));
        Expect("pay");
    }

    [Fact]
    public void What_is_aimed_at_in_time_waits_no_longer_than_a_double_click()
    {
        _ = LoadShop()[new Aim()];
        Click(Middle);
        Wait(0.15);
        Click(Middle);
        Expect("pay");
        Wait(0.3);
        Click(Middle);
        Expect("yes");
    }

    [Fact]
    public void What_the_pointer_has_moved_to_is_pressed_at_once_and_one_finger_does_not_speak_for_another()
    {
        var yes = LoadShop();
        Click(Middle);
        Pointer.Move(Middle + new Vector2(30, 0));
        Click(Middle + new Vector2(30, 0));
        Expect("pay", "yes");

        yes.Active = false;
        Pointer.Down(new(50, 540), id: 0);
        Click(Middle, id: 1);
        Pointer.Move(new(200, 540), id: 0);
        Click(Middle, id: 1);
        Expect("pay");
    }

    [Fact]
    public void A_window_that_opens_by_itself_takes_no_press_that_was_on_its_way_and_a_hammering_player_looks_first()
    {
        var window = new WindowElement();
        Load("canvas", new UiCanvas(0), new SceneObject("news").Size(100, 100)[window, Named("ok")]);
        Pointer.Move(Middle);
        Wait(5);
        window.Show();
        for (var click = 0; click < 6; click++)
        {
            Wait(0.2);
            Click(Middle);
        }
        Expect();
        Wait(0.3);
        Click(Middle);
        Expect("ok");

        window.Hide(instant: true);
        Pointer.Move(new(50, 540));
        window.Show(); // a late question, while the pointer is on its way to something else
        Wait(0.1);
        Pointer.Move(Middle);
        Click(Middle);
        Expect();
        Wait(0.3);
        Click(Middle);
        Expect("ok");
    }

    [Fact]
    public void What_one_has_pressed_is_known_when_its_window_closes_again_and_a_drag_begins_where_the_button_went_down()
    {
        var letter = new WindowElement();
        var row = Named("row");
        var thing = new Thing(Heard);
        Load(
            "canvas", new UiCanvas(0), new SceneObject("row").Size(100, 100)[row, thing],
            new SceneObject("letter").Size(100, 100)[letter, Named("ok")]);
        row.Click.Bind(() => letter.Show(instant: true));
        for (var turn = 0; turn < 2; turn++)
        {
            Click(Middle);
            Wait(0.4);
            letter.Hide(instant: true); // with a key
            Wait(0.2);
        }
        Expect("row", "row clicked", "row", "row clicked");

        Wait(1);
        Drag(Middle, new(40, 540));
        Assert.Equal(Middle, thing.TakenAt);
    }

    [Fact]
    public void Enter_closes_each_letter_that_the_mouse_has_opened()
    {
        var (letter, row, ok) = (new WindowElement(), Named("row"), Named("ok"));
        ok.Keys = [EditKey.Enter];
        Load("canvas", new UiCanvas(0), new SceneObject("row").Size(100, 100)[row], new SceneObject("letter").Size(100, 100)[letter, ok]);
        row.Click.Bind(() => letter.Show(instant: true));
        ok.Click.Bind(() => letter.Hide(instant: true));
        letter.Hide(instant: true);
        for (var turn = 0; turn < 3; turn++)
        {
            Click(Middle);
            Wait(0.4);
            Scene.Display.Keyboard.Press(EditKey.Enter);
            Wait(0.4);
        }
        Expect("row", "ok", "row", "ok", "row", "ok");
    }

    /// <summary>A button that brings another one to its place, as a purchase does with its question.</summary>
    SceneObject LoadShop()
    {
        var yes = new SceneObject("yes").Size(100, 100)[Named("yes")];
        var pay = Named("pay");
        pay.Click.Bind(() => yes.Active = true);
        Load("canvas", new UiCanvas(0), new SceneObject("pay").Size(100, 100)[pay], yes);
        yes.Active = false;
        return yes;
    }

    Button Named(string name)
    {
        var button = new Button();
        button.Click.Bind(() => Heard.Add(name));
        return button;
    }

    void Wait(double seconds) => Frames((int)Math.Round(seconds / 0.02));

    public static TheoryData<string> Surprises => ["destroyed", "off", "pooled"];

    /// <summary>A server push may remove the object that is being dragged.</summary>
    [Theory, MemberData(nameof(Surprises))]
    public void What_vanishes_in_the_hand_is_let_go_and_the_next_press_is_sound(string surprise)
    {
        var card = new SceneObject("card").Size(100, 100)[new Thing(Heard)];
        Load("canvas", new UiCanvas(0), new SceneObject("target").Size(100, 100).At(Place.Left)[new Thing(Heard)], card);
        Pointer.Down(Middle);
        Pointer.Move(Middle + new Vector2(100, 0));
        Vanish();
        Pointer.Move(new(50, 540));
        Pointer.Up(new(50, 540));
        Click(new(50, 540));
        if (surprise == "destroyed") Expect("card taken", "target clicked");
        else Expect("card taken", "card let go", "target clicked");

        void Vanish()
        {
            if (surprise == "destroyed") card.Destroy();
            else card.Active = false;
            if (surprise == "pooled") card.SetParent(Scene.Root);
        }
    }

    [Fact]
    public void A_lost_pointer_lets_go_without_a_click_or_a_drop()
    {
        Load("canvas", new UiCanvas(0), new SceneObject("card").Size(100, 100)[new Thing(Heard)]);
        Pointer.Down(Middle);
        Pointer.Cancel();
        Pointer.Up(Middle);
        Pointer.Down(Middle);
        Pointer.Move(Middle + new Vector2(40, 0));
        Pointer.Cancel();
        Expect("card taken", "card let go");
        Assert.False(Pointer.IsDown());
    }

    void Click(Vector2 place, int id = PointerId.Left)
    {
        Pointer.Down(place, id);
        Pointer.Up(place, id);
    }

    void Drag(Vector2 from, Vector2 to, int id = PointerId.Left)
    {
        Pointer.Down(from, id);
        Pointer.Move(to);
        Pointer.Up(to, id);
    }

    sealed class Thing(List<string> heard) : Graphic, IClickTarget, IDragSource, IDropTarget
    {
        public bool TakesAllButtons { get; init; }
        public bool IsEverywhere { get; init; }
        public bool Follows { get; init; }
        public Vector2 TakenAt { get; private set; }

        public override void Draw(SkiaSharp.SKCanvas canvas, SkiaSharp.SKRect area) { }

        bool IPointerTarget.Covers(SkiaSharp.SKRect area, float x, float y) => IsEverywhere || area.Contains(x, y);

        public void Clicked(PointerEvent pointer) => Say("clicked", pointer);
        public void Dropped(PointerEvent pointer) => Say("got " + pointer.Dragged!.Name, pointer);

        public void DragBegan(PointerEvent pointer)
        {
            Owner.Untouchable = Follows;
            TakenAt = pointer.Position;
            Say("taken", pointer);
        }

        public void DragMoved(PointerEvent pointer)
        {
            if (Follows) Transform.LocalPosition = new(Owner.Parent!.FromScreen(pointer.Position), 0);
        }

        public void DragEnded(PointerEvent pointer)
        {
            Owner.Untouchable = false;
            Say("let go", pointer);
        }

        void Say(string what, PointerEvent pointer) => heard.Add($"{Owner.Name} {what}" + (pointer.Id == PointerId.Left ? "" : $" {pointer.Id}"));
    }

    sealed class Aim : Component, IQuickTarget;

    sealed class Wheel(List<string> heard, bool canMove) : Component, IWheelTarget
    {
        bool IWheelTarget.TakesWheel(float notches) => canMove;
        void IWheelTarget.Wheeled(float notches) => heard.Add($"{Owner.Name} rolls {notches}");
    }
}
