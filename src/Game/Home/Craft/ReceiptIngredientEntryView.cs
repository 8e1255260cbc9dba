namespace Game;

/// <summary>One ingredient of a receipt: picture, amounts and name.</summary>
static class ReceiptIngredientEntryView
{
    public static SceneObject Build() =>
        Box("ReceiptIngredientEntry")
        [
            Row(gap: 4).At(Top)
            [
                Box("Material").Size(50, 50)[new EntityPresentationUserMaterialUI().As(out var material)],
                Amount().As(out MaterialAmount amount)
            ],
            FittedLabel("", Skin.Quiet with { Size = 20 }, margin: 0).At(Bottom).As(out Text name),
            new ReceiptIngredientEntry { entityPresentationUserMaterialUI = material, amount = amount, Name = name }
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
