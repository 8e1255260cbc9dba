namespace Game;

/// <summary>The card of a receipt that merges or splits a material.</summary>
static class UserMaterialReceiptEntryView
{
    public static SceneObject Build() =>
        Box("UserMaterialReceiptEntry")
        [
            SelectedBorder(),
            Sheet(Art.Ui.Kit.Row).Fill().As(out Frame background),
            Material(new EntityPresentationUserMaterialUI().As(out var source), out var sourceName,
                ReceiptIngredientEntryView.Amount().As(out SceneObject amount))
                .At(Left, 20),
            Operation(Art.Ui.Icons.Merge, Terms.Screens.CraftPanel_MergeLabel).As(out SceneObject merge),
            Operation(Art.Ui.Icons.Unmerge, Terms.Screens.CraftPanel_UnmergeLabel).As(out SceneObject unmerge),
            Operation(Art.Ui.Icons.Lock, Terms.Screens.CraftPanel_ImpossibleMergeLabel).As(out SceneObject noMerge),
            Operation(Art.Ui.Icons.Lock, Terms.Screens.CraftPanel_ImpossibleUnmergeLabel).As(out SceneObject noUnmerge),
            Material(new EntityPresentationUserMaterialUI().As(out var result), out var resultName, Label("").As(out Text made))
                .At(Right, 20).As(out SceneObject resultPad),
            new Button(),
            new UserMaterialReceiptEntry
            {
                entityPresentationSrcMaterialUI = source,
                entityPresentationDstMaterialUI = result,
                srcAmountPad = amount,
                dstMaterialPad = resultPad,
                srcAmount = amount.Get<MaterialAmount>(),
                receiptDstAmountText = made,
                sourceName = sourceName,
                resultName = resultName,
                mergeIcon = merge,
                unmergeIcon = unmerge,
                impossibleMergeLabel = noMerge,
                impossibleUnmergeLabel = noUnmerge,
                normalBackground = background
            }
        ];

    /// <summary>Icon and caption of one operation; the entry shows one of the four at a time.</summary>
    static SceneObject Operation(Picture picture, Term name) => Column(gap: 2).At(Middle)[Image(picture, 112), Label(name, Skin.Quiet)];

    static SceneObject Material(IPart picture, out Text name, SceneObject amount) =>
        Box("Material").Size(160, 160)
        [
            Box("Picture").Size(88, 88).At(Top, 0, 4)[picture],
            FittedLabel("", Skin.Quiet, margin: 0).At(Bottom, 0, 34).As(out name),
            amount.At(Bottom)
        ];
}
