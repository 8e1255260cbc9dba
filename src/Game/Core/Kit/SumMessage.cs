namespace Game;

public static partial class Kit
{
    /// <summary>A message whose sums are shown large, each on its own line: <c>SumMessage(text.With(sum.ControlFormat()))</c>.</summary>
    public static SceneObject SumMessage(Term message, float width = 700) => Column(gap: 10)[new UIGenericDataControlBlock(message, width)];
}
