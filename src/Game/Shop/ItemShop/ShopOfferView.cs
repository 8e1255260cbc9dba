namespace Game;

/// <summary>The parts that the shop's tabs have in common.</summary>
static class ShopOfferView
{
    /// <summary>An entry's price, on a pad that is larger while the entry is selected.</summary>
    public static SceneObject PricePad(float width, out SceneObject unselected, out SceneObject selected, out UIMultiCurrencyControl price) =>
        Box("PricePad").Size(width, 56)
        [
            Sheet(Art.Ui.Kit.Pill).Fill().As(out unselected),
            Sheet(Art.Ui.Kit.Pill).Fill(-3).Off().As(out selected),
            FittedLabel("", Skin.Number, margin: 12)[new UIMultiCurrencyControl { isPrice = true }.As(out price)]
        ];

    /// <summary>The large view of the selected offer, to the right of the list.</summary>
    public static SceneObject Large(IPart presentation, SceneObject buy, out LargeOffer parts)
    {
        var view = LargeOffer(null, "", "", "", buy).At(BottomRight, 64, 56).As(out parts);
        _ = parts.picture.Owner[Box("Offer").Fill()[presentation]];
        return view;
    }
}
