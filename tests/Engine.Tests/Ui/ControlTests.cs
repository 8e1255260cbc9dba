using System.Numerics;

namespace Tests;

public sealed class ControlTests : CanvasTest
{
    [Fact]
    public void A_window_obeys_the_last_request_and_lives_on_while_hidden()
    {
        var window = new WindowElement();
        var inner = new WindowElement();
        Shown(Box(400, 300)[window, Box(10, 10)[inner]]);
        inner.Show(instant: true);
        Assert.False(inner.Owner.IsShown);

        window.Show();
        Assert.True(window.IsVisible && inner.Owner.IsShown);
        Wait(0.1);
        window.Hide();
        window.Show();
        Wait(1);
        Assert.Equal((true, 1f, Matrix3x2.CreateTranslation(0, 0)), (window.Owner.IsShown, window.Owner.Opacity, window.Transform.LocalMatrix));
        window.Hide();
        Assert.False(window.IsVisible);
        Wait(1);
        Assert.True(!window.Owner.IsShown && window.Owner.ActiveInHierarchy);

        window.Show();
        window.Owner.Active = false;
        window.Owner.Active = true;
        Assert.Equal(1, window.Owner.Opacity); // not stuck halfway through the fade
    }

    [Fact]
    public void A_key_that_is_pressed_twice_or_held_answers_one_question_and_leaves_two_windows()
    {
        var (window, yes, answers) = (new WindowElement(), new Button { Keys = [EditKey.Enter] }, 0);
        Shown(Box(400, 300)[window, yes]);
        window.Show();
        yes.Click.Bind(() =>
        {
            answers++;
            window.Hide();
            window.Show(); // with the next question
        });
        Wait(0.3);
        foreach (var expected in (int[])[1, 2])
        {
            Display.Keyboard.Press(EditKey.Enter);
            Wait(0.3);
            Display.Keyboard.Press(EditKey.Enter);
            Wait(0.6);
            Display.Keyboard.Press(EditKey.Enter, isRepeat: true);
            Assert.Equal(expected, answers);
        }

        var windows = new WindowElement[2];
        for (var i = 0; i < 2; i++)
        {
            var (shown, close) = (windows[i] = new(), new Button { Keys = [EditKey.Escape] });
            close.Click.Bind(() => shown.Hide());
            Shown(Box(500, 300)[shown, close]);
            shown.Show();
            Wait(1);
        }
        Display.Keyboard.Press(EditKey.Escape);
        Wait(0.1);
        Display.Keyboard.Press(EditKey.Escape);
        Assert.DoesNotContain(windows, shown => shown.IsVisible);
    }

    [Fact]
    public void The_former_toggle_of_a_group_is_off_before_the_new_one_reports()
    {
        var heard = new List<string>();
        var group = new ToggleGroup();
        var (a, b) = (Toggle("a", isOn: true), Toggle("b", isOn: false));
        b.Set(true);
        b.Set(false);
        Assert.Equal(["a False, chosen b", "b True, chosen b"], heard);
        a.SetQuietly(true);
        Assert.Equal((true, false, 2), (a.IsOn, b.IsOn, heard.Count));

        Toggle Toggle(string name, bool isOn)
        {
            var toggle = new Toggle(isOn) { On = Box(), Group = group };
            toggle.Changed.AddListener(on => heard.Add($"{name} {on}, chosen {(group.Chosen == toggle ? name : "b")}"));
            Shown(Box(10, 10)[toggle]);
            return toggle;
        }
    }

    [Fact]
    public void A_list_keeps_its_place_in_units_and_tells_it_in_shares_at_once()
    {
        var list = List(20);
        Assert.Equal((new Vector2(0, 1), 0.25f), (list.NormalizedPosition, list.Bar!.Size));
        list.NormalizedPosition = Vector2.Zero;
        Assert.Equal(1500, list.Content.Transform.AnchoredPosition.Y);

        foreach (var entry in list.Content.Children.ToArray()[5..]) entry.Destroy();
        Assert.Equal((1f, 0f), (list.NormalizedPosition.Y, list.Content.Transform.AnchoredPosition.Y));
        for (var i = 0; i < 15; i++) _ = list.Content[Box()];
        list.SnapTo(list.Content.Children[7]);
        Assert.Equal(700, list.Content.Transform.AnchoredPosition.Y);
    }

    [Fact]
    public void Wheel_drag_and_bar_move_a_list_and_it_glides_on()
    {
        var list = List(20);
        Display.Pointer.Wheel(PointOf(list.Owner), -1);
        Wait(1);
        Assert.InRange(list.Content.Transform.AnchoredPosition.Y, 110, 121);

        list.NormalizedPosition = Vector2.One;
        Display.Pointer.Down(PointOf(list.Owner));
        for (var i = 1; i <= 10; i++)
        {
            Display.Pointer.Move(PointOf(list.Owner) + new Vector2(0, 20 * i));
            Wait(0.01);
        }
        Display.Pointer.Up(PointOf(list.Owner) + new Vector2(0, 200));
        Assert.Equal(200, list.Content.Transform.AnchoredPosition.Y, 1);
        Wait(2);
        Assert.InRange(list.Content.Transform.AnchoredPosition.Y, 250, 1000);

        list.NormalizedPosition = Vector2.One;
        var thumb = list.Bar!.Thumb;
        Display.Pointer.Down(PointOf(thumb));
        Display.Pointer.Move(PointOf(thumb) - new Vector2(0, 1000));
        Display.Pointer.Up(PointOf(thumb));
        Assert.Equal(0, list.Bar.Value);
    }

    ScrollRect List(int entries)
    {
        var (content, thumb) = (Box().At(Place.TopLeft)[new GridLayout { Columns = 1, CellSize = new(300, 100) }], Box());
        for (var i = 0; i < entries; i++) _ = content[Box()];
        var list = new ScrollRect { Content = content, Bar = new ScrollBar { Thumb = thumb } };
        Shown(Box(400, 500)[Box().Fill().Clip()[content], Box().FillRight(20)[thumb, list.Bar], list]);
        return list;
    }
}
