namespace Game;

/// <summary>The parts that the roster's filters share.</summary>
static class RosterFilterView
{
    const float CellWidth = 140, CellHeight = 120, Gap = 12, Margin = 10;

    /// <summary>A drop-down button that shows the current value of its filter.</summary>
    public static SceneObject Opener(Term caption, UIButtonActor action, SceneObject value) =>
        Sheet(Art.Ui.Kit.Input).Size(330, 72)
        [
            new Button(),
            action,
            Label(caption, Skin.Quiet).At(Left, 24),
            value.Size(110, 72).At(Right, 64),
            Image(Art.Ui.Icons.ArrowDown, 40).At(Right, 18)
        ];

    /// <summary>The drop-down list of a filter.</summary>
    public static SceneObject Choices(int columns, IPart list) =>
        Sheet(Art.Ui.Kit.Input)[new WindowElement(), CardGrid(columns, CellWidth, CellHeight, Gap).Fill(Margin)[list]];

    /// <summary>Fits a drop-down list to the number of its choices.</summary>
    public static void Fit(SceneObject choices, int columns, int count) =>
        choices.Size(
            Math.Min(count, columns) * (CellWidth + Gap) + Gap + 2 * Margin,
            (count + columns - 1) / columns * (CellHeight + Gap) + Gap + 2 * Margin);

    /// <summary>A filter's value: a picture, or the word "all".</summary>
    /// <param name="isChoice">Whether the player can choose the value here.</param>
    public static SceneObject Value(IPart picture, bool isChoice, out SceneObject allText)
    {
        var value = Box("FilterValue");
        if (isChoice) _ = value[SelectedRow(), new Button()];
        return value
        [
            Label(Terms.Screens.TeamMonstersRosterWindow_AllLabel).At(Middle).As(out allText),
            Box("Picture").Size(106, 100).At(Middle)[picture]
        ];
    }
}
