using System.Numerics;

namespace Engine;

/// <summary>A box in the world, along its axes.</summary>
public readonly record struct Bounds(Vector2 Center, Vector2 Size)
{
    public Vector2 Min => Center - Size / 2;
    public Vector2 Max => Center + Size / 2;
}
