namespace Game;

/// <summary>One ingredient on the card of a receipt: picture and amounts.</summary>
static class ReceiptIngredientEntryView
{
    public static SceneObject Build() =>
        Box("ReceiptIngredientEntry")
        [
            Box("Material").Size(48, 48).At(Top)[new EntityPresentationUserMaterialUI().As(out var material)],
            Amount(Skin.Body with { Size = 24 }).At(Bottom).As(out MaterialAmount amount),
            new ReceiptIngredientEntry { entityPresentationUserMaterialUI = material, amount = amount }
        ];

    /// <summary>The "owned/needed" label; the owned amount is green when it suffices, otherwise red.</summary>
    public static SceneObject Amount(TextStyle? style = null) =>
        Row(gap: 0)
        [
            Label("", style).As(out Text available),
            Label("", style).As(out Text needed),
            new MaterialAmount { availableAmountText = available, receiptAmountText = needed }
        ];
}
