namespace Game;

public static partial class Kit
{
    /// <summary>A view on a grid that is larger than itself, with a bar at its right. It holds the list that fills it.</summary>
    public static SceneObject ScrollGrid(int columns = 1, float cellWidth = 100, float cellHeight = 100, float gap = 10, float padding = 14)
    {
        var grid = new GridLayout { Columns = columns, CellSize = new(cellWidth, cellHeight), Spacing = new(gap), Padding = padding };
        var content = Box("Content").At(TopLeft)[grid];
        var thumb = Sheet(Art.Ui.Kit.ScrollThumb);
        return Box("ScrollGrid")
        [
            Box("View").Fill().Clip()[content],
            Sheet(Art.Ui.Kit.ScrollTrack).FillRight(26, 20)[thumb, new ScrollBar { Thumb = thumb }.As(out var bar)],
            new ScrollRect { Content = content, Bar = bar }
        ];
    }

    /// <summary>The same with one entry a line.</summary>
    public static SceneObject ScrollList(float rowWidth, float rowHeight = 88, float gap = 10) => ScrollGrid(1, rowWidth, rowHeight, gap);

    /// <summary>Small cards that usually all fit: they stand in the middle. There is no bar, but arrows where the list goes on.</summary>
    public static SceneObject CardGrid(int columns, float cellWidth, float cellHeight, float gap = 12, int rows = 1)
    {
        var grid = new GridLayout { Columns = columns, CellSize = new(cellWidth, cellHeight), Spacing = new(gap), Padding = gap };
        var content = Box("Content").At(Top)[grid];
        return Box("CardGrid").Size(columns * (cellWidth + gap) + gap, rows * (cellHeight + gap) + gap)
        [
            Box("View").Fill().Clip()[content],
            new ScrollRect { Content = content }.As(out var list),
            ListArrow(Art.Ui.Icons.ArrowUp, list, isDown: false).At(Top, 0, -28),
            ListArrow(Art.Ui.Icons.ArrowDown, list, isDown: true).At(Bottom, 0, -28)
        ];
    }

    static SceneObject ListArrow(Picture arrow, ScrollRect list, bool isDown) =>
        RoundButton(arrow, 64)[new TopDownListButton { scroll = list, IsDown = isDown, OnClickScrollDistance = 0.5f }];

    /// <summary>Cards side by side; the row moves sideways when there are many.</summary>
    /// <param name="from">Where the first one stands: at the left, or all of them in the middle.</param>
    public static SceneObject ScrollRow(float cellWidth, float cellHeight, float gap = 14, Place from = TopLeft)
    {
        var grid = new GridLayout { Rows = 1, CellSize = new(cellWidth, cellHeight), Spacing = new(gap), Padding = gap };
        var content = Box("Content").At(from)[grid];
        return Box("ScrollRow").Size(0, cellHeight + 2 * gap)[Box("View").Fill().Clip()[content], new ScrollRect { Content = content }];
    }

    /// <summary>
    /// Fills a list with entries that only the gallery shows; in the game the list's own code fills it. The number counts
    /// from 0.
    /// </summary>
    public static IPart Samples(int count, Func<int, SceneObject> build) => new Samples(count, build);

    /// <summary>One line of a list.</summary>
    public static SceneObject ListRow(float width = 700, float height = 88) => Box("ListRow").Size(width, height)[new Frame(Art.Ui.Kit.Row)];

    /// <summary>The golden look of the chosen line.</summary>
    public static SceneObject SelectedRow(bool isSelected = false) => Sheet(Art.Ui.Kit.RowSelected).Fill().Named("selectedBorder").OnlyIf(isSelected);

    /// <summary>Lies round the chosen card.</summary>
    public static SceneObject SelectedBorder(bool isSelected = false, Picture? look = null) =>
        Sheet(look ?? Art.Ui.Common.Selected).Fill(-10).Named("selectedBorder").OnlyIf(isSelected);

    /// <summary>A line from which one can choose: a picture, a name, and what counts in columns at the right.</summary>
    public static SceneObject EntryRow(SceneObject picture, Term name, bool isSelected, params SceneObject[] columns) =>
        ListRow(height: 96)
        [
            SelectedRow(isSelected),
            picture.At(Left, 10),
            Box("Name").Fill(112, 0, 30 + columns.Sum(column => column.Transform.SizeDelta.X), 0)
            [
                FittedLabel(name, Skin.Heading, margin: 0).At(Left)
            ],
            Row(gap: 0).At(Right, 10)[columns],
            new Button()
        ];

    /// <summary>A place in a grid for something that can be chosen. What it holds lies over the picture.</summary>
    public static SceneObject Cell(Picture? picture, Picture sheet, bool isSelected = false, float margin = 20) =>
        Box("Cell")
        [
            Sheet(sheet).Fill(),
            Box("Picture").Fill(margin)[new Image(picture)],
            SelectedBorder(isSelected),
            new Button()
        ];

    /// <summary>What a list says when there is nothing in it.</summary>
    public static SceneObject EmptyNote(Term text, Picture? picture = null) =>
        Column(gap: 20)[Image(picture ?? Art.Ui.Creatures.Keeper, 200), Label(text, Skin.Quiet, width: 520)];

    /// <summary>The same, standing in a list; it shows itself when that has been filled with nothing.</summary>
    public static SceneObject WhenEmpty(Term text, Picture? picture = null) => EmptyNote(text, picture).At(Middle)[new EmptyListNote()];
}

/// <summary>A list that is filled hides and shows the object it stands on.</summary>
public sealed class EmptyListNote : Component
{
    protected override void Created() => Owner.Hidden = true;
}
