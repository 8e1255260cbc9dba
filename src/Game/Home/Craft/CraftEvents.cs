namespace Game;

public sealed class CraftEvents : IEventProvider
{
    /// <summary>Carries all of the player's materials, not only the changed ones.</summary>
    public EVEvent<List<UserMaterial>>? MaterialsChanged;

    public EVEvent<UserItemReceipt>? UserItemReceiptSelected;
    public EVEvent<UserSpellReceipt>? UserSpellReceiptSelected;

    /// <summary>Null when the list has been filled with no receipts.</summary>
    public EVEvent<UserMaterialReceipt?>? UserMaterialReceiptSelected;

    /// <summary>
    /// The selected receipt of each page responds by raising one of the three events below; only the visible page handles its event.
    /// </summary>
    [AudioBinding] public EVEvent? CraftButtonClicked;
    public EVEvent<UserItemReceipt>? CraftItem;
    public EVEvent<UserSpellReceipt>? CraftSpell;
    public EVEvent<UserMaterialReceipt>? CraftMaterial;

    // Buttons of the visible page. Elaboration is the quantity to craft.
    [AudioBinding] public EVEvent? IncreaseElaboration;
    [AudioBinding] public EVEvent? DecreaseElaboration;
    [AudioBinding] public EVEvent? FilterButtonClicked;

    // Unused.
    public EVEvent<int>? ResetElaboration;
    public EVEvent<int>? SetElaborationPresentation;
    public EVEvent? UpdateFilter;
    public EVEvent? UpdateReceipts;
}
