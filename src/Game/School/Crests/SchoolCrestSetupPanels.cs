/*
 * Connects the pages of the crest editor with the controls that offer their choices.
 * SchoolCrestSetup calls Setup on a panel when its choices must be shown anew, and ElementPrice on
 * each panel to add up what the crest costs. The base class finds the crest's kind through a
 * selector, and the price by type and kind. Four panels fill a scroll view, while the gradient's
 * sets a switch and a price.
 */
using static Game.SchoolCrest;

namespace Game;

/// <summary>A page of the crest editor: offers one part of the crest, and knows what the chosen one costs.</summary>
public abstract class SchoolCrestPartSetupPanel(ElementType type, Func<SchoolCrest, CrestPart> part) : GameComponent
{
    /// <summary>Shows what the shop offers, with the part of the crest selected.</summary>
    public abstract void Setup(SchoolCrestStoreElement[]? storeElements, SchoolCrest? crest);

    /// <summary>
    /// With the gradient off the kind is 0, so the lookup uses kind 0 and costs nothing if the shop
    /// has no such element.
    /// </summary>
    public virtual MultiCurrency ElementPrice(SchoolCrestStoreElement[]? storeElements, SchoolCrest? crest) => PriceOf(storeElements, KindIn(crest));

    /// <summary>
    /// Kind 0 stands in when there is no crest, so a page can be set up without one.
    /// </summary>
    protected byte KindIn(SchoolCrest? crest) => crest is null ? (byte)0 : part(crest).Kind;

    /// <summary>Free if the shop does not have it.</summary>
    protected MultiCurrency PriceOf(SchoolCrestStoreElement[]? storeElements, byte kind) =>
        storeElements?.FirstOrDefault(element => (element.Type, element.Kind) == ((byte)type, kind))?.Price ?? new();
}

public sealed class SchoolCrestShapeSetupPanel() : SchoolCrestPartSetupPanel(ElementType.Shape, crest => crest.ShapePart)
{
    public required CrestShapeScrollView crestShapeScrollView { get; init; }

    public override void Setup(SchoolCrestStoreElement[]? storeElements, SchoolCrest? crest) =>
        crestShapeScrollView.Setup(storeElements, KindIn(crest));
}

public sealed class SchoolCrestTextureSetupPanel() : SchoolCrestPartSetupPanel(ElementType.Texture, crest => crest.TexturePart)
{
    public required CrestTextureScrollView crestTextureScrollView { get; init; }

    public override void Setup(SchoolCrestStoreElement[]? storeElements, SchoolCrest? crest) =>
        crestTextureScrollView.Setup(storeElements, KindIn(crest));
}

/// <summary>The shade is no list but a switch. It has a price for each shape.</summary>
public sealed class SchoolCrestGradientSetupPanel() : SchoolCrestPartSetupPanel(ElementType.Gradient, crest => crest.GradientPart)
{
    public required CrestGradientToggle crestGradientToggle { get; init; }
    public required UIMultiCurrencyControl priceControl { get; init; }

    public override void Setup(SchoolCrestStoreElement[]? storeElements, SchoolCrest? crest)
    {
        // No crest counts as off.
        crestGradientToggle.Setup(crest?.GradientPart.On == true);
        // Asks by the shape's kind, not the gradient's, so that the price shows even while the
        // shade is off: with shape 3 it is that of gradient 3.
        priceControl.ShowIfAny(PriceOf(storeElements, crest?.ShapePart.Kind ?? 0));
    }
}

public sealed class SchoolCrestAccessorySetupPanel() : SchoolCrestPartSetupPanel(ElementType.Accessory, crest => crest.AccessoryPart)
{
    public required CrestAccessoryScrollView crestAccessoryScrollView { get; init; }

    /// <summary>
    /// The offers are drawn on the crest's shape, so this has to run again when the shape changes.
    /// </summary>
    public override void Setup(SchoolCrestStoreElement[]? storeElements, SchoolCrest? crest) =>
        crestAccessoryScrollView.Setup(storeElements, KindIn(crest), crest?.ShapePart.Kind ?? 0);
}

public sealed class SchoolCrestEmblemSetupPanel() : SchoolCrestPartSetupPanel(ElementType.Emblem, crest => crest.EmblemPart)
{
    public required CrestEmblemScrollView crestEmblemScrollView { get; init; }

    public override void Setup(SchoolCrestStoreElement[]? storeElements, SchoolCrest? crest) =>
        crestEmblemScrollView.Setup(storeElements, KindIn(crest));
}

/// <summary>
/// Raises the event and leaves the crest to the editor, which sets the switch anew after a change.
/// </summary>
public sealed class CrestGradientToggle() : EventToggle<SchoolEvents>((school, on) => school.StoreGradientToggled?.Invoke(on));
