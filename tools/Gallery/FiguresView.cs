namespace Gallery;

/// <summary>Every cut-out figure in each of its motions, for docs/screens.md.</summary>
static class FiguresView
{
    const float Width = 138, Height = 160;

    /// <summary>Each motion with the time of its most typical pose, in seconds.</summary>
    static readonly (string Motion, float Moment)[] Motions =
        [("idle", 1.5f), ("walk", 0.2f), ("hit-low", 0.12f), ("hit-medium", 0.2f), ("hit-high", 0.25f), ("leave", 0.65f)];

    static readonly Picture[] Figures =
        [.. Enumerable.Range(1, 10).Select(number => Art.Find($"Ui/Monsters/{number}")), Art.Ui.Creatures.Keeper, Art.Ui.Creatures.Dragon];

    public static SceneObject Build() => KitView.Sheet(
        Grid(1, 130, Height, gap: 8)[[.. Motions.Select(motion => Box()[Label(motion.Motion, Skin.Quiet with { Size = 20 }).At(Left)])]],
        Grid(Figures.Length, Width, Height, gap: 8)
        [[
            .. from motion in Motions
               from figure in Figures
               select Box()[Living(figure, Width - 14).At(Bottom)[new InitialPose(motion.Motion, motion.Moment)]]
        ]]);

    sealed class InitialPose(string motion, float moment) : Component
    {
        protected override void Created() => Owner.Get<Figure>().Set(1, motion, from: moment);
    }
}
