namespace Game;

/// <summary>A receipt in a craft list. All entries listen to the craft button, and the selected one responds.</summary>
public abstract class ReceiptEntry<TReceipt, TEntry>(Action<CraftEvents, TReceipt> select, Action<CraftEvents, TReceipt> craft)
    : GeneralEntityButton<TReceipt, TEntry> where TEntry : ReceiptEntry<TReceipt, TEntry>
{
    protected override void Created()
    {
        base.Created();
        Events<CraftEvents>().CraftButtonClicked += OnCraftButtonClicked;
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        Events<CraftEvents>().CraftButtonClicked -= OnCraftButtonClicked;
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        if (SelectedStatus) select(Events<CraftEvents>(), trackableItem);
    }

    void OnCraftButtonClicked()
    {
        if (SelectedStatus) craft(Events<CraftEvents>(), trackableItem);
    }
}

/// <summary>The ingredients of a receipt, in the receipt's order.</summary>
public sealed class IngredientsScrollView : GeneralEntityScrollView<List<UserMaterial>, UserMaterial, ReceiptIngredientEntry>;

public sealed class ReceiptIngredientEntry : IngredientEntry<ReceiptIngredientEntry>;

/// <summary>One material that a receipt needs.</summary>
public abstract class IngredientEntry<TEntry> : GeneralEntityButton<UserMaterial, TEntry> where TEntry : IngredientEntry<TEntry>
{
    public required EntityPresentationUserMaterialUI entityPresentationUserMaterialUI { get; init; }
    public required MaterialAmount amount { get; init; }

    public override void Setup(UserMaterial material)
    {
        base.Setup(material);
        entityPresentationUserMaterialUI.Create(material);
        amount.Show(material.Kind, material.Amount);
    }
}

/// <summary>Shows "owned/needed" for one material; the owned amount is capped at the needed amount.</summary>
public sealed class MaterialAmount : GameComponent
{
    public required Text availableAmountText { get; init; }
    public required Text receiptAmountText { get; init; }

    public void Show(int kind, ulong needed)
    {
        var (owned, colors) = (Service<HomeMaterialsInventoryProvider>().AmountOf(kind), Service<UniversalSOProvider>().Get<CraftSettings>());
        availableAmountText.Content = $"{Math.Min(owned, needed)}";
        availableAmountText.Color = owned < needed ? colors.insufficientMaterialColor : colors.sufficientMaterialColor;
        receiptAmountText.Content = $"/{needed}";
        receiptAmountText.Color = colors.receiptMaterialColor;
    }
}
