namespace Game;

/// <summary>The parts that the roster's filters share.</summary>
static class RosterFilterView
{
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
    public static SceneObject Choices(int columns, int rows, IPart list) =>
        Sheet(Art.Ui.Kit.Input).Size(columns * 152 + 32, rows * 132 + 32)
        [
            new WindowElement(),
            CardGrid(columns, 140, 120).Fill(10)[list]
        ];

    /// <summary>Adds the button and the highlight of a choice.</summary>
    public static SceneObject Option(SceneObject face) => face[SelectedRow(), new Button()];

    /// <summary>A filter's value: a picture, or the word "all".</summary>
    public static SceneObject Face(IPart picture, out SceneObject allText) =>
        Box("FilterValue")
        [
            Label(Terms.Screens.TeamMonstersRosterWindow_AllLabel).At(Middle).As(out allText),
            Box("Picture").Size(106, 100).At(Middle)[picture]
        ];
}
