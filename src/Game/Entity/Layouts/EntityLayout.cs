using System.Numerics;

namespace Game;

/// <summary>A place on a parent, and what may stand there.</summary>
public sealed record EntityLayout
{
    /// <summary>Takes the records of this class. Those whose class has no place in a layout stand on places of class 0.</summary>
    public byte Class { get; init; }

    /// <summary>From the middle of the parent: in the world in shares of its width and height.</summary>
    public Vector3 LocalPosition { get; init; }

    /// <summary>Width and height, both in shares of the parent's width.</summary>
    public Vector3 LocalScale { get; init; } = Vector3.One;

    /// <summary>Higher is nearer to the viewer. In a file it counts from the parent's.</summary>
    public int Layer { get; init; }

    /// <summary>The class of the example that the layout editor shows here.</summary>
    public byte ViewClass { get; init; }
}
