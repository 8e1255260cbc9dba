namespace Game;

/// <summary>How much the player has of one material; the workbench and the gathering games show all of them.</summary>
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
