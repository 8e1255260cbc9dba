namespace Game;

public static partial class Kit
{
    /// <summary>A scrolling grid with a scroll bar at its right. Add the list component that fills it in square brackets.</summary>
    public static SceneObject ScrollGrid(int columns = 1, float cellWidth = 100, float cellHeight = 100, float gap = 10, float padding = 14)
    {
        var grid = new GridLayout { Columns = columns, CellSize = new(cellWidth, cellHeight), Spacing = new(gap), Padding = padding };
        return Scroll("ScrollGrid", Box("Content").At(TopLeft)[grid]);
    }

    /// <summary>A scrolling column whose rows keep their own heights, such as messages of any length.</summary>
    public static SceneObject ScrollColumn(float gap = 10, float padding = 14) =>
        Scroll("ScrollColumn", LeftColumn(gap, padding).Named("Content").At(TopLeft));

    static SceneObject Scroll(string name, SceneObject content)
    {
        var thumb = Sheet(Art.Ui.Kit.ScrollThumb);
        return Box(name)
        [
            Box("View").Fill().Clip()[content],
            Sheet(Art.Ui.Kit.ScrollTrack).FillRight(26, 20)[thumb, new ScrollBar { Thumb = thumb }.As(out var bar)],
            new ScrollRect { Content = content, Bar = bar }
        ];
    }

    /// <summary>A <see cref="ScrollGrid"/> with one column.</summary>
    public static SceneObject ScrollList(float rowWidth, float rowHeight = 88, float gap = 10) => ScrollGrid(1, rowWidth, rowHeight, gap);

    /// <summary>A centred grid for a few cards. If they do not all fit, it shows scroll arrows instead of a scroll bar.</summary>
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

    /// <summary>A row of cards that scrolls horizontally.</summary>
    /// <param name="from">Alignment of the cards: TopLeft starts at the left, Top centres them.</param>
    public static SceneObject ScrollRow(float cellWidth, float cellHeight, float gap = 14, Place from = TopLeft)
    {
        var grid = new GridLayout { Rows = 1, CellSize = new(cellWidth, cellHeight), Spacing = new(gap), Padding = gap };
        var content = Box("Content").At(from)[grid];
        return Box("ScrollRow").Size(0, cellHeight + 2 * gap)[Box("View").Fill().Clip()[content], new ScrollRect { Content = content }];
    }

    /// <summary>Fills a list with example entries in the gallery only. <paramref name="build"/> gets the zero-based index.</summary>
    public static IPart Samples(int count, Func<int, SceneObject> build) => new Samples(count, build);

    /// <summary>The background of one list row.</summary>
    public static SceneObject ListRow(float width = 700, float height = 88) => Box("ListRow").Size(width, height)[new Frame(Art.Ui.Kit.Row)];

    /// <summary>The golden highlight of a selected row.</summary>
    public static SceneObject SelectedRow(bool isSelected = false) => Sheet(Art.Ui.Kit.RowSelected).Fill().Named("selectedBorder").OnlyIf(isSelected);

    /// <summary>The border around a selected card.</summary>
    public static SceneObject SelectedBorder(bool isSelected = false, Picture? look = null) =>
        Sheet(look ?? Art.Ui.Common.Selected).Fill(-10).Named("selectedBorder").OnlyIf(isSelected);

    /// <summary>A selectable row with a picture, a name and right-aligned value columns.</summary>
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

    /// <summary>A selectable grid cell with a picture. Added children are drawn over the picture.</summary>
    public static SceneObject Cell(Picture? picture, Picture sheet, bool isSelected = false, float margin = 20) =>
        Box("Cell")
        [
            Sheet(sheet).Fill(),
            Box("Picture").Fill(margin)[new Image(picture)],
            SelectedBorder(isSelected),
            new Button()
        ];

    /// <summary>A picture and a note to show in place of missing content.</summary>
    public static SceneObject EmptyNote(Term text, Picture? picture = null) =>
        Column(gap: 20)[Image(picture ?? Art.Ui.Creatures.Keeper, 200), Label(text, Skin.Quiet, width: 520)];

    /// <summary>An <see cref="EmptyNote"/> inside a list, shown when the list is filled with no entries.</summary>
    public static SceneObject WhenEmpty(Term text, Picture? picture = null) => EmptyNote(text, picture).At(Middle)[new EmptyListNote()];
}

/// <summary>Marks the object that a list shows when it has no entries. Hidden until the list is first filled.</summary>
public sealed class EmptyListNote : Component
{
    protected override void Created() => Owner.Hidden = true;
}
