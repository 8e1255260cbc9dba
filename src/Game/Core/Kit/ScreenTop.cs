using System.Numerics;

namespace Game;

/// <summary>Keeps a part of a window at the top of the screen, where the screens have the same part.</summary>
public sealed class ScreenTop : Component
{
    public required float distance { get; init; }

    protected override void Created()
    {
        Scene.Display.Resized += Place;
        Place();
    }

    protected override void Destroyed() => Scene.Display.Resized -= Place;

    void Place()
    {
        var (window, screen) = (Owner.Parent!.Transform, Owner.Canvas!.Transform);
        Transform.AnchoredPosition = new(Transform.AnchoredPosition.X, (screen.Size.Y - window.Size.Y) / 2 - window.AnchoredPosition.Y - distance);
    }
}
