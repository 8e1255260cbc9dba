namespace Game;

public static partial class Kit
{
    /// <summary>
    /// A message with its sum, which stands large on a line of its own: <c>SumMessage(text.With(sum.ControlFormat()))</c>.
    /// </summary>
    public static SceneObject SumMessage(Term message, float width = 700) =>
        Column(gap: 10)
        [
            Label("", Skin.Message, width),
            Label("", Skin.Sum with { LineHeight = 1 }),
            Label("", Skin.Quiet, width),
            new UIGenericDataControlBlock(message)
        ];
}
