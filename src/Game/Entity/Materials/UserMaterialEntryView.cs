namespace Game;

/// <summary>One material and the amount that the player has; used by crafting and the gathering games.</summary>
static class UserMaterialEntryView
{
    public const float Size = 140;

    public static SceneObject Build() =>
        Sheet(Art.Ui.Kit.Row).Size(Size, Size)
        [
            Box("Picture").Fill(10, 8, 10, 42)[new EntityPresentationUserMaterialUI().As(out var material)],
            Label("", Skin.SmallPrice).At(BottomRight, 12, 32).As(out Text amountText),
            FittedLabel("", Skin.Quiet, margin: 8).At(Bottom, 0, 8).As(out Text name),
            new UserMaterialEntry { entityPresentationUserMaterialUI = material, amountText = amountText, name = name }
        ];
}
