/*
 * Turns the server's shop elements into typed offers that the crest editor can list and draw. The
 * base StoreOffer reads type, kind, level and price, and each subclass adds a ready part of its
 * own type. The static Convert methods double as a filter: the shop arrives as one mixed list, and
 * a scroll view keeps the elements for which its Convert is not null.
 */
namespace Game;

// What the crest store offers: each part with its price and the school level that unlocks it.
public sealed partial class SchoolCrest
{
    public sealed class StoreParameters(byte accessLevel, MultiCurrency price)
    {
        public byte AccessLevel { get; } = accessLevel;
        /// <summary>
        /// Copies both amounts, so the offer does not share its price object with the element.
        /// </summary>
        public MultiCurrency Price { get; } = new() { Premium = price.Premium, Ingame = price.Ingame };
    }

    public abstract class StoreOffer(SchoolCrestStoreElement element)
    {
        public ElementType Type { get; } = (ElementType)element.Type;
        public byte Kind { get; } = element.Kind;
        public StoreParameters StorePart { get; } = new(element.AccessLevel, element.Price);
    }

    public sealed class StoreShape(SchoolCrestStoreElement element) : StoreOffer(element)
    {
        /// <summary>
        /// A new part, separate from that of the edited crest; choosing the offer passes on just
        /// its kind.
        /// </summary>
        public Shape ShapePart { get; } = new() { Kind = element.Kind };

        /// <summary>
        /// Shape is 1 in ElementType, so an element of type 1 gives an offer and one of type 2
        /// gives null.
        /// </summary>
        public static StoreShape? Convert(SchoolCrestStoreElement element) => element.Type == (byte)ElementType.Shape ? new(element) : null;
    }

    public sealed class StoreTexture(SchoolCrestStoreElement element) : StoreOffer(element)
    {
        public Texture TexturePart { get; } = new() { Kind = element.Kind };

        public static StoreTexture? Convert(SchoolCrestStoreElement element) => element.Type == (byte)ElementType.Texture ? new(element) : null;
    }

    /// <summary>
    /// Its kind is that of a shape, since the shade's price is looked up by shape.
    /// </summary>
    public sealed class StoreGradient(SchoolCrestStoreElement element) : StoreOffer(element)
    {
        public Gradient GradientPart { get; } = new() { Kind = element.Kind };

        public static StoreGradient? Convert(SchoolCrestStoreElement element) => element.Type == (byte)ElementType.Gradient ? new(element) : null;
    }

    /// <summary>An accessory is shown as it looks on the given shape.</summary>
    public sealed class StoreAccessory(SchoolCrestStoreElement element, byte shape) : StoreOffer(element)
    {
        public Accessory AccessoryPart { get; } = new() { Kind = element.Kind, ShapeKind = shape };

        public static StoreAccessory? Convert(SchoolCrestStoreElement element, byte shape) =>
            element.Type == (byte)ElementType.Accessory ? new(element, shape) : null;
    }

    public sealed class StoreEmblem(SchoolCrestStoreElement element) : StoreOffer(element)
    {
        public Emblem EmblemPart { get; } = new() { Kind = element.Kind };

        public static StoreEmblem? Convert(SchoolCrestStoreElement element) => element.Type == (byte)ElementType.Emblem ? new(element) : null;
    }
}
