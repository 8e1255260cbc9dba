/*
 * Builds the workbench area of a craft page: the selected receipt's picture and texts, and a
 * scrolling row of its ingredients. Build hands the ChosenReceipt back through an out parameter,
 * so that the page can call Show on it. The ingredient entries are built by the second class,
 * which CraftFeature registers as a pool template.
 */
namespace Game;

/// <summary>What the player is about to make, on the picture of the workbench, and in front of it what it takes.</summary>
static class ChosenReceiptView
{
    static readonly TextStyle Note = Skin.Price with { Size = 28 };

    /// <summary>
    /// The box starts switched off with empty labels, because no receipt is selected yet; Show
    /// switches it on. The picture is the last Image found in the product element, so adding
    /// another Image there can change which one is filled.
    /// </summary>
    public static SceneObject Build(out ChosenReceipt chosen) =>
        Box("ChosenReceipt").Fill().Off()
        [
            Box("Name").Size(600, 60).At(Top, 0, 12)[FittedLabel("", Skin.Subtitle, margin: 0).As(out Text name)],
            Row(gap: 28).At(Top, 0, 70)[Label("", Note).As(out Text kind), Label("", Note).As(out Text power)],
            Box("Wall").Fill(3, 3, 3, 328).Clip()[Image(Art.Ui.Common.Rays, 400).At(Top, 0, 27)],
            Standing(null, 236).At(Top, 0, 112).As(out SceneObject product)[Label("", Skin.Title).At(BottomRight, -4, 8).As(out Text amount)],
            ScrollRow(ChosenIngredientEntryView.Width, ChosenIngredientEntryView.Height, gap: 8, from: Top).FillAcross(8, 384)
                [new ChosenIngredientsScrollView().As(out var ingredients)],
            new ChosenReceipt
            {
                picture = product.All<Image>().Last(), name = name, kind = kind, power = power, amount = amount, ingredients = ingredients
            }.As(out chosen)
        ];
}

/// <summary>One material of the chosen receipt.</summary>
static class ChosenIngredientEntryView
{
    /// <summary>
    /// The ingredient row takes its cell size from these, so the entry's layout has to fit into 196
    /// by 128.
    /// </summary>
    public const float Width = 196, Height = 128;

    public static SceneObject Build() =>
        Sheet(Art.Ui.Kit.Row)
        [
            Row(gap: 4).At(Top, 0, 8)
            [
                Box("Material").Size(76, 76)[new EntityPresentationUserMaterialUI().As(out var material)],
                ReceiptIngredientEntryView.Amount(Skin.Body with { Size = 28 }).As(out MaterialAmount amount)
            ],
            FittedLabel("", Skin.Quiet, margin: 8).At(Bottom, 0, 8).As(out Text name),
            Image(Art.Ui.Icons.Check, 44).At(TopRight, -8, -8).As(out SceneObject check),
            new ChosenIngredientEntry { entityPresentationUserMaterialUI = material, amount = amount, name = name, check = check }
        ];
}
