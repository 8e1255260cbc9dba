namespace Game;

/// <summary>One ingredient of a receipt: picture, amounts and name.</summary>
static class ReceiptIngredientEntryView
{
    public static SceneObject Build() =>
        Box("ReceiptIngredientEntry")
        [
            Row(gap: 2).At(Top)
            [
                Box("Material").Size(40, 40)[new EntityPresentationUserMaterialUI().As(out var material)],
                Amount(Skin.Body with { Size = 20 }).As(out MaterialAmount amount)
            ],
            FittedLabel("", Skin.Quiet with { Size = 20 }, margin: 0).At(Bottom).As(out Text name),
            new ReceiptIngredientEntry { entityPresentationUserMaterialUI = material, amount = amount, name = name }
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
