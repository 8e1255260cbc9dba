namespace Game;

/// <summary>One material and the amount that the player has; used by crafting and the gathering games.</summary>
static class UserMaterialEntryView
{
    public const float Size = 112;

    public static SceneObject Build() =>
        Sheet(Art.Ui.Kit.Row).Size(Size, Size)
        [
            Box("Picture").Size(74, 74).At(Top, 0, 8)[new EntityPresentationUserMaterialUI().As(out var material)],
            Label("", Skin.SmallPrice).At(BottomRight, 10, 24).As(out Text amountText),
            FittedLabel("", Skin.Quiet with { Size = 20 }, margin: 7).At(Bottom, 0, 7).As(out Text name),
            new UserMaterialEntry { entityPresentationUserMaterialUI = material, amountText = amountText, name = name }
        ];
}
