namespace Game;

/// <summary>A row with a stat's current value and its value after the next upgrade.</summary>
static class StatPanelView
{
    public static SceneObject Build() => Build(Art.Ui.Kit.Star, Terms.Screens.ItemManipulationWindow_LevelLabel, "6", "7");

    /// <param name="isResult">Highlights the row as the total of the rows above.</param>
    public static SceneObject Build(Picture icon, Term caption, Term current, Term next, bool isResult = false) =>
        Build(icon, caption, current, next, isResult, out _, out _, out _);

    /// <summary>Builds a row whose values are set through a <see cref="StatPanel{T}"/>.</summary>
    public static SceneObject Build<T>(Picture icon, Term caption, StatPanel<T> values, bool isResult = false) where T : struct, IFormattable =>
        Build(icon, caption, "", "", isResult, out values.currentStatValue, out values.arrow, out values.nextStatValue)[values];

    static SceneObject Build(
        Picture icon, Term caption, Term current, Term next, bool isResult,
        out Text currentStatValue, out SceneObject arrow, out Text nextStatValue) =>
        Sheet(isResult ? Art.Ui.Kit.RowSelected : Art.Ui.Kit.Row).Size(750, 122)
        [
            Image(icon, 80).At(Left, 22),
            Label(caption, Skin.Message).At(Left, 126),
            Label(current, Skin.Body with { Size = 36 }).At(Right, 232).As(out currentStatValue),
            Image(Art.Ui.Icons.ArrowRight, 52).At(Right, 154).As(out arrow),
            Label(next, Skin.Heading with { Size = 40 }).At(Right, 36).As(out nextStatValue)
        ];
}
