/*
 * Supplies the generic receipts page with what is particular to items: the server calls, the
 * preview and the entries. CraftItem leads to OnCraft, which asks for confirmation and then calls
 * Craft. The result is announced separately, when the server reports the new item's id.
 */
namespace Game;

/// <summary>The craft page for items. Crafted items go to the storeroom.</summary>
public sealed class ItemReceiptsPanel() : IngredientReceiptsPanel<UserItemReceipt, UserItemReceiptEntry>(receipt => receipt.Ingredients,
    Terms.UI.CraftPanel_AskCraftItem, Terms.UI.CraftPanel_InsufficientItemMaterials, Terms.UI.CraftPanel_ItemCraftedMessage)
{
    public override Term Panel => Terms.Screens.CraftPanel_ItemsTab;

    protected override void Created()
    {
        base.Created();
        Events<CraftEvents>().CraftItem += OnCraft;
        LocalHub.EvtOnItemCrafted += itemId =>
        {
            // The item is looked up by id in the account's storeroom. Without an account or a
            // match the path is null, and OnCrafted announces nothing.
            var item = Account?.StoreroomItems.Find(item => item.Id == itemId);
            OnCrafted(item is null ? null : EntityPaths.SpritePath(item), RewardPlace.Storeroom);
        };
    }

    protected override Task<UserItemReceipt[]> GetReceipts(int elaboration) => LocalHub.GetReceipts((byte)elaboration);

    protected override Task<bool> Craft(UserItemReceipt receipt, int elaboration) => LocalHub.CraftItem(receipt.Id, (byte)elaboration);

    protected override Product ProductOf(UserItemReceipt receipt) =>
        new(Art.Find(EntityPaths.SpritePath(receipt.Result)), receipt.Result.Name, receipt.Ingredients)
        {
            Kind = receipt.Result.ClassName,
            Power = Power.Named(receipt.Result.Power.Full.Value)
        };
}

/// <summary>
/// At level 5, receipts with access levels up to 5 are listed, in order of id. Without an account
/// the comparison with null is false, so the list stays empty.
/// </summary>
public sealed class ItemReceiptScrollView() : GeneralEntityScrollView<UserItemReceipt[], UserItemReceipt, UserItemReceiptEntry>(receipts =>
    receipts.Where(receipt => receipt.AccessLevel <= Account?.Level).OrderBy(receipt => receipt.Id))
{
    protected override object? IdOf(UserItemReceipt receipt) => receipt.Id;
}

/// <summary>
/// The two actions tell the base entry which events to raise for items: one for selecting, one for
/// crafting.
/// </summary>
public sealed class UserItemReceiptEntry() : ReceiptEntry<UserItemReceipt, UserItemReceiptEntry>(
    (craft, receipt) => craft.UserItemReceiptSelected?.Invoke(receipt), (craft, receipt) => craft.CraftItem?.Invoke(receipt))
{
    public required EntityPresentationItemUI entityPresentationItemUI { get; init; }
    public required Text itemClassName { get; init; }
    public required Text itemName { get; init; }
    public required IngredientsScrollView ingredientsScrollView { get; init; }

    public override void Setup(UserItemReceipt receipt)
    {
        base.Setup(receipt);
        entityPresentationItemUI.Create(receipt.Result);
        itemClassName.Content = receipt.Result.ClassName;
        itemName.Content = receipt.Result.Name;
        ingredientsScrollView.Setup(receipt.Ingredients);
    }
}
