using System.Numerics;

namespace Game;

/// <summary>A slot for a child entity: its position, size and layer on the parent, and the record class that it accepts.</summary>
public sealed record EntityLayout
{
    /// <summary>The record class that the slot accepts. Slots of class 0 accept records whose class has no slot in the layout.</summary>
    public byte Class { get; set; }

    /// <summary>The offset from the parent's centre, as fractions of the parent's width and height.</summary>
    public Vector3 LocalPosition { get; set; }

    /// <summary>Width and height, both as fractions of the parent's width.</summary>
    public Vector3 LocalScale { get; set; } = Vector3.One;

    /// <summary>The sorting order; higher is in front. In a layout file it is relative to the parent's layer.</summary>
    public int Layer { get; set; }

    /// <summary>The class of the sample that the layout editor shows in this slot.</summary>
    public byte ViewClass { get; set; }

    public EntityLayout Copy() => this with { };
}
