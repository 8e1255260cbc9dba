namespace Game;

/// <summary>
/// The words in which screens are described. Round brackets say what a thing is, square brackets what it holds.
/// docs/screens.md shows them all.
/// </summary>
public static partial class Kit
{
    public static SceneObject Box(string name = "Box") => new(name);

    /// <summary>A sheet for interface; see <see cref="Layer"/> for the orders.</summary>
    public static SceneObject Canvas(int layer) => Box("Canvas")[new UiCanvas(layer)];

    /// <summary>Side by side, as large as what it holds.</summary>
    public static SceneObject Row(float gap = 16, float padding = 0) =>
        Box("Row")[new StackLayout(isRow: true, gap) { Padding = padding }];

    /// <summary>One below the other, as large as what it holds.</summary>
    public static SceneObject Column(float gap = 16, float padding = 0) =>
        Box("Column")[new StackLayout(isRow: false, gap) { Padding = padding }];

    /// <summary>The same with a straight left edge.</summary>
    public static SceneObject LeftColumn(float gap = 16, float padding = 0) =>
        Box("Column")[new StackLayout(isRow: false, gap) { Padding = padding, Across = 0 }];

    /// <summary>Cells of one size, row by row.</summary>
    public static SceneObject Grid(int columns, float cellWidth, float cellHeight, float gap = 16) =>
        Box("Grid")[new GridLayout { Columns = columns, CellSize = new(cellWidth, cellHeight), Spacing = new(gap) }];

    /// <summary>As wide as its parent but for these margins at both sides, so far below its top.</summary>
    public static SceneObject FillAcross(this SceneObject item, float margin, float top)
    {
        var height = item.Transform.Size.Y;
        item.Transform.AnchorMin = new(0, 1);
        item.Transform.AnchorMax = new(1, 1);
        item.Transform.Pivot = new(0.5f, 1);
        item.Transform.SizeDelta = new(-2 * margin, height);
        item.Transform.AnchoredPosition = new(0, -top);
        return item;
    }

    /// <summary>A picture of this width, or in its own size.</summary>
    public static SceneObject Image(Picture picture, float width = 0)
    {
        if (width == 0) width = picture.Width;
        return Box(picture.Path).Size(width, width * picture.Height / picture.Width)[new Image(picture)];
    }

    /// <summary>A picture whose middle stretches; give it a size or let it fill.</summary>
    public static SceneObject Sheet(Picture look) => Box(look.Path)[new Frame(look)];

    /// <summary>Parts a window or a list.</summary>
    public static SceneObject Line(float width) => Box("Line").Size(width, 4)[new Patch(Skin.Brown.WithAlpha(0x50), radius: 2)];

    /// <summary>Text as large as its words, or broken into lines of this width.</summary>
    public static SceneObject Label(Term text, TextStyle? style = null, float width = 0, TextAlign align = TextAlign.Center) =>
        Box("Label").Size(width, 0)[new Text(text, style ?? Skin.Body) { Wraps = width > 0, Align = align }];

    /// <summary>Text in the middle of something; where that is too narrow, the words become smaller.</summary>
    public static SceneObject FittedLabel(Term text, TextStyle style, float margin) =>
        Box("Label").At(Middle)[new Text(text, style) { Margin = margin }];
}

/// <summary>Canvases from back to front.</summary>
public static class Layer
{
    public const int Navigation = -10, Screens = 0, Windows = 10, Dialogs = 20, Cover = 30;
}
