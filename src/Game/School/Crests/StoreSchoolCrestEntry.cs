/*
 * Shows one offer of the crest shop as a button and reports when it is chosen. Setup compares the
 * school's level with the offer's, fills the card and lets the subclass draw the part through
 * Show. A selection goes the other way: InvokeTrackableItemSelected calls the subclass's Choose,
 * which raises the matching event of SchoolEvents for the crest editor to act on. The entries do
 * not change the crest themselves.
 */
using static Game.SchoolCrest;

namespace Game;

/// <summary>What all offers of the crest shop show alike.</summary>
public sealed record StoreSchoolCrestCard(
    SceneObject picture, SceneObject lockImage, SceneObject accessLevelImage, Text accessLevelText, UIMultiCurrencyControl priceControl);

/// <summary>An offer of the crest shop. It is locked until the school has the level for it.</summary>
public abstract class StoreSchoolCrestEntry<TOffer, TEntry> : GeneralEntityButton<TOffer, TEntry>
    where TOffer : StoreOffer where TEntry : StoreSchoolCrestEntry<TOffer, TEntry>
{
    public required StoreSchoolCrestCard card { get; init; }

    public override void Setup(TOffer item)
    {
        // A null item is logged and leaves the entry as it was.
        if (item is null)
        {
            Debug.LogError(this, "Item is empty");
            return;
        }
        // Reaching the level is enough: an offer for level 5 opens at 5 and is locked at 4. The
        // level is read at each Setup, so a gained level shows at the next one.
        var hasAccess = Service<HomeSchoolAccountProvider>().School.school.Level >= item.StorePart.AccessLevel;
        // Set before Show, because the accessory entry reads it there.
        initiallyInteractable = hasAccess;
        base.Setup(item);
        Show(item);
        card.picture.PaleIf(!hasAccess);
        card.priceControl.ShowIfAny(item.StorePart.Price);
        // Lock and level appear together, and just on a locked offer.
        card.lockImage.Active = card.accessLevelImage.Active = !hasAccess;
        card.accessLevelText.Content = $"{item.StorePart.AccessLevel}";
    }

    protected override void InvokeTrackableItemSelected()
    {
        // Held before the base call, so that Choose gets the selected item even if that call
        // changes trackableItem.
        var item = trackableItem;
        base.InvokeTrackableItemSelected();
        Debug.Log(this, $"{item.Type} {item.Kind} trackable: {TrackableMode}");
        // Outside TrackableMode Choose is not called, so the editor hears nothing of the
        // selection.
        if (TrackableMode) Choose(item);
    }

    protected abstract void Show(TOffer item);

    protected abstract void Choose(TOffer item);
}

public sealed class StoreSchoolCrestShapeEntry : StoreSchoolCrestEntry<StoreShape, StoreSchoolCrestShapeEntry>
{
    public required EntityPresentationSchoolCrestShapeUI entityPresentationSchoolCrestShapeUI { get; init; }

    protected override void Show(StoreShape item)
    {
        Debug.Log(this, $"Price is {item.StorePart.Price}", nameof(Setup));
        entityPresentationSchoolCrestShapeUI.Create(item.ShapePart);
    }

    protected override void Choose(StoreShape item) => Events<SchoolEvents>().StoreShapeSelected?.Invoke(item);
}

public sealed class StoreSchoolCrestTextureEntry : StoreSchoolCrestEntry<StoreTexture, StoreSchoolCrestTextureEntry>
{
    public required EntityPresentationSchoolCrestTextureUI entityPresentationSchoolCrestTextureUI { get; init; }

    protected override void Show(StoreTexture item) => entityPresentationSchoolCrestTextureUI.Create(item.TexturePart);

    protected override void Choose(StoreTexture item) => Events<SchoolEvents>().StoreTextureSelected?.Invoke(item);
}

/// <summary>Shows the accessory on the shape that the crest has.</summary>
public sealed class StoreSchoolCrestAccessoryEntry : StoreSchoolCrestEntry<StoreAccessory, StoreSchoolCrestAccessoryEntry>
{
    public required EntityPresentationSchoolCrestShapeUI wornOn { get; init; }
    public required EntityPresentationSchoolCrestAccessoryUI entityPresentationSchoolCrestAccessoryUI { get; init; }

    protected override void Show(StoreAccessory item)
    {
        Debug.Log(this, $"Accessory {item.Kind} has access: {initiallyInteractable}", nameof(Setup));
        // The offer carries just the kind of the shape, so a shape is made here to be drawn.
        wornOn.Create(new() { Kind = item.AccessoryPart.ShapeKind });
        entityPresentationSchoolCrestAccessoryUI.Create(item.AccessoryPart);
    }

    /// <summary>
    /// The editor takes the kind alone from this offer; the crest's accessory keeps its own
    /// ShapeKind.
    /// </summary>
    protected override void Choose(StoreAccessory item) => Events<SchoolEvents>().StoreAccessorySelected?.Invoke(item);
}

public sealed class StoreSchoolCrestEmblemEntry : StoreSchoolCrestEntry<StoreEmblem, StoreSchoolCrestEmblemEntry>
{
    public required EntityPresentationSchoolCrestEmblemUI entityPresentationSchoolCrestEmblemUI { get; init; }

    protected override void Show(StoreEmblem item) => entityPresentationSchoolCrestEmblemUI.Create(item.EmblemPart);

    protected override void Choose(StoreEmblem item) => Events<SchoolEvents>().StoreEmblemSelected?.Invoke(item);
}
