using SkiaSharp;

namespace Engine;

/// <summary>A graphic with a colour. For pictures the colour is a tint, and white leaves them unchanged.</summary>
public interface IColored
{
    SKColor Color { get; set; }
}
