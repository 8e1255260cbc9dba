namespace Game;

/// <summary>A small dialog that becomes as high as its message needs. Buttons go below the message.</summary>
static class MessagePanel
{
    const float AroundMessage = 240;

    public static SceneObject Build(string name, Term sample, out UIGenericDataControlBlock message) =>
        Dialog(name, WindowSize.Small)
        [
            Living(Art.Ui.Creatures.Keeper, 150).At(TopLeft, 56, -142),
            Label("", Skin.Message, width: 640).At(Middle, 0, -42)[new UIGenericDataControlBlock(sample).As(out message)].As(out Text text),
            new Growing(text)
        ];

    sealed class Growing(Text message) : Component, ILastStep
    {
        void ILastStep.LastStep()
        {
            var height = Math.Max(WindowSize.Small.Height, message.Transform.Size.Y + AroundMessage);
            Transform.SizeDelta = new(WindowSize.Small.Width, height);
        }
    }
}
