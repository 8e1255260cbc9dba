using SkiaSharp;

namespace Engine;

/// <summary>Something drawn in a colour of its own; for pictures white changes nothing.</summary>
public interface IColored
{
    SKColor Color { get; set; }
}
