namespace Game;

/// <summary>A school's crest as the client designs and draws it. The server knows it as a list of elements.</summary>
public sealed partial class SchoolCrest
{
    public enum ElementType { None, Shape, Texture, Gradient, Accessory, Emblem }

    public abstract class CrestPart
    {
        public byte Kind { get; set; }
    }

    public sealed class Shape : CrestPart;

    public sealed class Texture : CrestPart;

    /// <summary>The shade over the texture. Its kind is that of the shape, or 0 while it is off.</summary>
    public sealed class Gradient : CrestPart
    {
        public bool On => Kind != 0;
    }

    /// <summary>Cuts texture and gradient to the shape, whose kind it has.</summary>
    public sealed class Mask : CrestPart
    {
        public required Texture SubTexture { get; init; }
        public required Gradient SubGradient { get; init; }
    }

    public sealed class Accessory : CrestPart
    {
        /// <summary>The kind of the crest's shape, because each accessory has a picture for each shape.</summary>
        public byte ShapeKind { get; set; }
    }

    public sealed class Emblem : CrestPart;

    public Shape ShapePart { get; } = new();
    public Texture TexturePart { get; } = new();
    public Mask MaskPart { get; }
    public Gradient GradientPart { get; } = new();
    public Accessory AccessoryPart { get; } = new();
    public Emblem EmblemPart { get; } = new();

    public SchoolCrest() => MaskPart = new() { SubTexture = TexturePart, SubGradient = GradientPart };

    public SchoolCrest(byte texture, bool gradient, byte shape, byte accessory, byte emblem) : this()
    {
        TexturePart.Kind = texture;
        GradientPart.Kind = gradient ? shape : (byte)0;
        AccessoryPart.Kind = accessory;
        EmblemPart.Kind = emblem;
        SetShape(shape);
    }

    public static SchoolCrest DefaultCrest() => new(1, true, 1, 1, 1);

    /// <summary>Of several elements of one type the last counts; missing ones have kind 1, a missing gradient is off.</summary>
    public static SchoolCrest FromArray(SchoolCrestElement[]? elements)
    {
        if (elements is null) return DefaultCrest();
        return new(KindOf(ElementType.Texture), KindOf(ElementType.Gradient, otherwise: 0) != 0, KindOf(ElementType.Shape),
            KindOf(ElementType.Accessory), KindOf(ElementType.Emblem));

        byte KindOf(ElementType type, byte otherwise = 1) => elements.LastOrDefault(element => element.Type == (byte)type)?.Kind ?? otherwise;
    }

    public SchoolCrestElement[] ToArray() =>
    [
        Element(ElementType.Texture, TexturePart.Kind),
        Element(ElementType.Gradient, GradientPart.On ? (byte)1 : (byte)0),
        Element(ElementType.Shape, ShapePart.Kind),
        Element(ElementType.Accessory, AccessoryPart.Kind),
        Element(ElementType.Emblem, EmblemPart.Kind)
    ];

    static SchoolCrestElement Element(ElementType type, byte kind) => new() { Type = (byte)type, Kind = kind };

    /// <summary>Changes the shape, and with it the parts that depend on it.</summary>
    public void SetShape(byte shape)
    {
        ShapePart.Kind = MaskPart.Kind = AccessoryPart.ShapeKind = shape;
        if (GradientPart.On) GradientPart.Kind = shape;
    }
}
