namespace Game;

/// <summary>
/// The building blocks of views. Round brackets configure an object, square brackets list its children and components. See docs/screens.md.
/// </summary>
public static partial class Kit
{
    public static SceneObject Box(string name = "Box") => new(name);

    /// <summary>A UI canvas; <see cref="Layer"/> lists the drawing orders.</summary>
    public static SceneObject Canvas(int layer) => Box("Canvas")[new UiCanvas(layer)];

    /// <summary>Lays out its children horizontally and sizes itself to fit them.</summary>
    public static SceneObject Row(float gap = 16, float padding = 0) =>
        Box("Row")[new StackLayout(isRow: true, gap) { Padding = padding }];

    /// <summary>Lays out its children vertically and sizes itself to fit them.</summary>
    public static SceneObject Column(float gap = 16, float padding = 0) =>
        Box("Column")[new StackLayout(isRow: false, gap) { Padding = padding }];

    /// <summary>A <see cref="Column"/> whose children are left-aligned.</summary>
    public static SceneObject LeftColumn(float gap = 16, float padding = 0) =>
        Box("Column")[new StackLayout(isRow: false, gap) { Padding = padding, Across = 0 }];

    /// <summary>Lays out its children in equal cells, row by row.</summary>
    public static SceneObject Grid(int columns, float cellWidth, float cellHeight, float gap = 16) =>
        Box("Grid")[new GridLayout { Columns = columns, CellSize = new(cellWidth, cellHeight), Spacing = new(gap) }];

    /// <summary>Stretches the object to its parent's width less a margin on each side, <paramref name="top"/> below the parent's top edge.</summary>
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

    /// <summary>A picture scaled to this width; width 0 keeps its original size.</summary>
    public static SceneObject Image(Picture picture, float width = 0)
    {
        if (width == 0) width = picture.Width;
        return Box(picture.Path).Size(width, width * picture.Height / picture.Width)[new Image(picture)];
    }

    /// <summary>A picture that stretches in the middle and keeps its borders. Needs <c>Size</c> or <c>Fill</c>.</summary>
    public static SceneObject Sheet(Picture look) => Box(look.Path)[new Frame(look)];

    /// <summary>A horizontal divider.</summary>
    public static SceneObject Line(float width) => Box("Line").Size(width, 4)[new Patch(Skin.Brown.WithAlpha(0x50), radius: 2)];

    /// <summary>A label that sizes itself to its text. A width above 0 wraps the text.</summary>
    public static SceneObject Label(Term text, TextStyle? style = null, float width = 0, TextAlign align = TextAlign.Center) =>
        Box("Label").Size(width, 0)[new Text(text, style ?? Skin.Body) { Wraps = width > 0, Align = align }];

    /// <summary>A centred label whose font shrinks to fit the parent's width less the margin.</summary>
    public static SceneObject FittedLabel(Term text, TextStyle style, float margin) =>
        Box("Label").At(Middle)[new Text(text, style) { Margin = margin }];
}

/// <summary>Drawing orders of the canvases, from back to front.</summary>
public static class Layer
{
    public const int Navigation = -10, Screens = 0, Windows = 10, Guide = 15, Dialogs = 20, Arrows = 25, Cover = 30;
}
