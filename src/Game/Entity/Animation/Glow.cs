using SkiaSharp;

namespace Game;

/// <summary>Tints the object's picture and loops its opacity along a curve.</summary>
sealed class Glow(SKColor color, Curve brightness) : Component, IFrameStep
{
    IColored light = null!;

    protected override void Created()
    {
        light = Owner.Get<IColored>();
        Shine();
    }

    void IFrameStep.FrameStep()
    {
        if (Owner.IsShown) Shine();
    }

    void Shine() => light.Color = color.WithAlpha((byte)(255 * brightness.At((float)(Scene.Clock.Time % brightness.Length))));
}
