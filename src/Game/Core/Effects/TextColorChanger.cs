using SkiaSharp;

namespace Game;

/// <summary>Switches the texts of the button on its object between a selected and an unselected colour.</summary>
public class TextColorChanger : GameComponent
{
    bool isActive;

    public required Text[] textControls { get; init; }
    public SKColor activeColor { get; init; } = Skin.Cream;
    public SKColor inactiveColor { get; init; } = Skin.Brown;

    protected virtual SKColor ActiveColor => activeColor;
    protected virtual SKColor InactiveColor => inactiveColor;

    public void SetActiveColor()
    {
        isActive = true;
        SetTextColor(ActiveColor);
    }

    /// <summary>Does nothing while the button is disabled.</summary>
    public void SetInactiveColor()
    {
        isActive = false;
        if (Owner.Get<Button>().Interactable) SetTextColor(InactiveColor);
    }

    public void SetTextColor(SKColor color)
    {
        foreach (var text in textControls) text.Style = text.Style with { Color = color };
    }

    /// <summary>Applies the colours again after they have changed.</summary>
    protected void Refresh()
    {
        if (isActive) SetActiveColor();
        else SetInactiveColor();
    }
}
