namespace Game;

public static partial class Kit
{
    /// <summary>A message whose first sum is shown large on its own line: <c>SumMessage(text.With(sum.ControlFormat()))</c>.</summary>
    public static SceneObject SumMessage(Term message, float width = 700) =>
        Column(gap: 10)
        [
            Label("", Skin.Message, width),
            Label("", Skin.Sum with { LineHeight = 1 }),
            Label("", Skin.Quiet, width),
            new UIGenericDataControlBlock(message)
        ];
}
