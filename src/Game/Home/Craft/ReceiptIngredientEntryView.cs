namespace Game;

/// <summary>A material that a recipe needs. Its numbers stand below it: for ten of a thing they are long.</summary>
static class ReceiptIngredientEntryView
{
    public static SceneObject Build() =>
        Box("ReceiptIngredientEntry")
        [
            Box("Material").Size(52, 52).At(Top)[new EntityPresentationUserMaterialUI().As(out var material)],
            Amount().At(Bottom).As(out MaterialAmount amount),
            new ReceiptIngredientEntry { entityPresentationUserMaterialUI = material, amount = amount }
        ];

    /// <summary>How much of it there is, green or red, and how much it takes.</summary>
    public static SceneObject Amount() =>
        Row(gap: 0)
        [
            Label("").As(out Text available),
            Label("").As(out Text needed),
            new MaterialAmount { availableAmountText = available, receiptAmountText = needed }
        ];
}
