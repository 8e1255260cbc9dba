namespace Game;

/// <summary>One material and the amount that the player has; used by crafting and the gathering games.</summary>
static class UserMaterialEntryView
{
    public const float Size = 112;

    public static SceneObject Build() =>
        Sheet(Art.Ui.Kit.Row).Size(Size, Size)
        [
            Box("Picture").Fill(11)[new EntityPresentationUserMaterialUI().As(out var material)],
            Label("", Skin.SmallPrice).At(BottomRight, 10, 2).As(out Text amountText),
            new UserMaterialEntry { entityPresentationUserMaterialUI = material, amountText = amountText }
        ];
}
