using System.Numerics;

namespace Tests;

public sealed class LayoutTests : CanvasTest
{
    [Fact]
    public void A_row_knows_its_size_at_once_hidden_or_not()
    {
        var inner = Row(gap: 16)[Box(100, 40), Box(100, 40)];
        var outer = Row()[inner, Box(10, 90)];
        Shown(Box()[new WindowElement(), outer]);
        Assert.Equal(new(226, 90), outer.Transform.Size);

        _ = inner[Box(50, 10)];
        Assert.Equal(292, outer.Transform.Size.X);
        inner.Children[0].Active = false;
        Assert.Equal(176, outer.Transform.Size.X);
        inner.Children[1].Transform.SizeDelta = new(200, 40);
        Assert.Equal(276, outer.Transform.Size.X);
        inner.Children[2].Destroy();
        Assert.Equal(210, outer.Transform.Size.X);
        inner.Children[1].Transform.LocalScale = Vector3.Zero; // how interface is hidden while its components keep running
        Assert.Equal(10, outer.Transform.Size.X);
        inner.Children[1].Transform.LocalScale = Vector3.One;
        Assert.Equal(210, outer.Transform.Size.X);
    }

    [Fact]
    public void A_row_that_comes_into_a_later_one_counts_there_at_once()
    {
        var (inner, outer) = (Shown(Row()), Shown(Row()));
        inner.SetParent(outer);
        _ = inner[Box(100, 10)];
        Assert.Equal(100, outer.Transform.Size.X);
    }

    [Fact]
    public void Children_stand_where_the_group_says_and_may_get_their_size_from_it()
    {
        var (first, second) = (Box(100, 20), Box(60, 20));
        var group = new StackLayout(isRow: false, gap: 10) { Width = Extent.Own, Height = Extent.Own, Across = 1, Along = 0.5f };
        Shown(Box(300, 250)[group, first, second]);
        Assert.Equal(new(100, 15, 0), first.Transform.LocalPosition);
        Assert.Equal(new(120, -15, 0), second.Transform.LocalPosition);

        (group.Width, group.Height) = (Extent.Shared, Extent.Shared);
        Assert.Equal(new Vector2(300, 120), second.Transform.Size);
        group.Owner.Transform.SizeDelta = new(200, 250);
        Assert.Equal(new Vector2(200, 120), second.Transform.Size);
    }

    [Fact]
    public void Lines_break_at_the_width_that_the_group_gives_them()
    {
        var text = Box()[new Text("The mouse in the cellar pays no rent and says so.", Style) { Wraps = true }];
        var column = Shown(Box(300, 0)[new StackLayout(isRow: false, gap: 0) { Width = Extent.Shared }, text]);
        var lines = column.Transform.Size.Y;
        column.Transform.SizeDelta = new(800, 0);
        Assert.Equal((117, 39), (lines, column.Transform.Size.Y));
    }

    [Fact]
    public void A_resting_scene_allocates_nothing()
    {
        Shown(Row()[Label("one"), Label("two")]);
        Assert.Equal(0, BytesAtRest());
    }
}
