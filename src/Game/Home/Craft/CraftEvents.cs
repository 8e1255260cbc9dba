namespace Game;

/// <summary>What the pieces of the workbench say to each other.</summary>
public sealed class CraftEvents : IEventProvider
{
    /// <summary>All that the player owns now.</summary>
    public EVEvent<List<UserMaterial>>? MaterialsChanged;

    public EVEvent<UserItemReceipt>? UserItemReceiptSelected;
    public EVEvent<UserSpellReceipt>? UserSpellReceiptSelected;
    public EVEvent<UserMaterialReceipt>? UserMaterialReceiptSelected;

    /// <summary>The selected recipe of each page answers with one of the next three; only the open page acts on it.</summary>
    public EVEvent? CraftButtonClicked;
    public EVEvent<UserItemReceipt>? CraftItem;
    public EVEvent<UserSpellReceipt>? CraftSpell;
    public EVEvent<UserMaterialReceipt>? CraftMaterial;

    // Buttons of the open page.
    public EVEvent? IncreaseElaboration;
    public EVEvent? DecreaseElaboration;
    public EVEvent? FilterButtonClicked;

    // Only for what is bound by name; no code raises or hears them.
    public EVEvent<int>? ResetElaboration;
    public EVEvent<int>? SetElaborationPresentation;
    public EVEvent? UpdateFilter;
    public EVEvent? UpdateReceipts;
}
