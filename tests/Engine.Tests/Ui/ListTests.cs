using SkiaSharp;

namespace Tests;

public sealed class ListTests : CanvasTest
{
    int drawn;

    [Fact]
    public void Of_a_thousand_entries_only_those_in_sight_are_drawn_and_touched()
    {
        var clicked = 0;
        var entries = Enumerable.Range(0, 1000).Select(_ => Box()[new Mark(this), new Button()]).ToArray();
        var content = Box().At(Place.TopLeft)[new GridLayout { Columns = 1, CellSize = new(200, 50) }];
        var list = Shown(Box(200, 500)[Box().Fill().Clip()[content[[.. entries]]], new ScrollRect { Content = content }]);
        entries[502].Get<Button>().Click.Bind(() => clicked++);

        list.Get<ScrollRect>().SnapTo(entries[500]);
        using var bitmap = new SKBitmap(1920, 1080);
        using var picture = new SKCanvas(bitmap);
        Display.Draw(picture);
        Assert.InRange(drawn, 10, 14);

        Click(entries[502]);
        Assert.Equal(1, clicked);
    }

    [Fact]
    public void What_hangs_over_the_edge_of_an_entry_is_drawn_while_the_entry_itself_is_out_of_sight()
    {
        var flag = Box(40, 40).At(Place.Bottom, 0, -30)[new Mark(this)];
        Shown(Box(200, 100).Clip()[Box(200, 100)[Box(200, 50).At(Place.Top, 0, -50)[flag]]]);
        using var bitmap = new SKBitmap(1920, 1080);
        using var picture = new SKCanvas(bitmap);
        Display.Draw(picture);
        Assert.Equal(1, drawn);
    }

    sealed class Mark(ListTests test) : Graphic
    {
        public override void Draw(SKCanvas canvas, SKRect area) => test.drawn++;
    }
}
