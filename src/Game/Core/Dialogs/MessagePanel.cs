namespace Game;

/// <summary>A small dialog whose height grows to fit its message. Callers add the buttons below the message.</summary>
static class MessagePanel
{
    const float VerticalPadding = 240;

    public static SceneObject Build(string name, Term sample, out UIGenericDataControlBlock message) =>
        Dialog(name, WindowSize.Small)
        [
            Living(Art.Ui.Creatures.Keeper, 150).At(TopLeft, 56, -142),
            Column().At(Middle, 0, -42)[new UIGenericDataControlBlock(sample, width: 640) { isInline = true }.As(out message)],
            new HeightFitter(message)
        ];

    sealed class HeightFitter(Component message) : Component, ILastStep
    {
        void ILastStep.LastStep()
        {
            var height = Math.Max(WindowSize.Small.Height, message.Transform.Size.Y + VerticalPadding);
            Transform.SizeDelta = new(WindowSize.Small.Width, height);
        }
    }
}
