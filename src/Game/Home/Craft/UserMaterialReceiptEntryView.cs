namespace Game;

/// <summary>Four small pieces become a bigger one, or one becomes three smaller ones.</summary>
static class UserMaterialReceiptEntryView
{
    public static SceneObject Build() =>
        Box("UserMaterialReceiptEntry")
        [
            SelectedBorder(),
            Sheet(Art.Ui.Kit.Row).Fill().As(out Frame background),
            Heap(new EntityPresentationUserMaterialUI().As(out var source), ReceiptIngredientEntryView.Amount().As(out SceneObject amount))
                .At(Left, 30),
            Way(Art.Ui.Icons.Merge, Terms.Screens.CraftPanel_MergeLabel).As(out SceneObject merge),
            Way(Art.Ui.Icons.Unmerge, Terms.Screens.CraftPanel_UnmergeLabel).As(out SceneObject unmerge),
            Way(Art.Ui.Icons.Lock, Terms.Screens.CraftPanel_ImpossibleMergeLabel).As(out SceneObject noMerge),
            Way(Art.Ui.Icons.Lock, Terms.Screens.CraftPanel_ImpossibleUnmergeLabel).As(out SceneObject noUnmerge),
            Heap(new EntityPresentationUserMaterialUI().As(out var result), Label("").As(out Text made)).At(Right, 30).As(out SceneObject resultPad),
            new Button(),
            new UserMaterialReceiptEntry
            {
                entityPresentationSrcMaterialUI = source,
                entityPresentationDstMaterialUI = result,
                srcAmountPad = amount,
                dstMaterialPad = resultPad,
                srcAmount = amount.Get<MaterialAmount>(),
                receiptDstAmountText = made,
                mergeIcon = merge,
                unmergeIcon = unmerge,
                impossibleMergeLabel = noMerge,
                impossibleUnmergeLabel = noUnmerge,
                normalBackground = background
            }
        ];

    /// <summary>Only one of them is there at a time.</summary>
    static SceneObject Way(Picture picture, Term name) => Column(gap: 2).At(Middle)[Image(picture, 112), Label(name, Skin.Quiet)];

    static SceneObject Heap(IPart material, SceneObject caption) => Column(gap: 2)[Box("Material").Size(112, 112)[material], caption];
}
