namespace Game;

/// <summary>A recipe in its list. The workbench has one button for all: the selected recipe answers it.</summary>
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

/// <summary>What a recipe needs, in its own order.</summary>
public sealed class IngredientsScrollView : GeneralEntityScrollView<List<UserMaterial>, UserMaterial, ReceiptIngredientEntry>;

public sealed class ReceiptIngredientEntry : GeneralEntityButton<UserMaterial, ReceiptIngredientEntry>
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

/// <summary>How much there is of a needed material, no more than it takes, and how much it takes.</summary>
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
