using SkiaSharp;

namespace Game;

/// <summary>Colours the words of the button on its object: one colour while it is chosen, another one while it could be.</summary>
public class TextColorChanger : GameComponent
{
    public required Text[] textControls { get; init; }
    public SKColor activeColor { get; init; } = Skin.Cream;
    public SKColor inactiveColor { get; init; } = Skin.Brown;

    protected virtual SKColor ActiveColor => activeColor;
    protected virtual SKColor InactiveColor => inactiveColor;

    public void SetActiveColor() => SetTextColor(ActiveColor);

    /// <summary>A button that cannot be pressed keeps its colour.</summary>
    public void SetInactiveColor()
    {
        if (Owner.Get<Button>().Interactable) SetTextColor(InactiveColor);
    }

    public void SetTextColor(SKColor color)
    {
        foreach (var text in textControls) text.Style = text.Style with { Color = color };
    }
}
