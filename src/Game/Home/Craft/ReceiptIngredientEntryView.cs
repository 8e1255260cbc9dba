namespace Game;

/// <summary>One ingredient of a receipt. The amounts are below the picture because they get wide for large quantities.</summary>
static class ReceiptIngredientEntryView
{
    public static SceneObject Build() =>
        Box("ReceiptIngredientEntry")
        [
            Box("Material").Size(52, 52).At(Top)[new EntityPresentationUserMaterialUI().As(out var material)],
            Amount().At(Bottom).As(out MaterialAmount amount),
            new ReceiptIngredientEntry { entityPresentationUserMaterialUI = material, amount = amount }
        ];

    /// <summary>The "owned/needed" label; the owned amount is green when it suffices, otherwise red.</summary>
    public static SceneObject Amount() =>
        Row(gap: 0)
        [
            Label("").As(out Text available),
            Label("").As(out Text needed),
            new MaterialAmount { availableAmountText = available, receiptAmountText = needed }
        ];
}
