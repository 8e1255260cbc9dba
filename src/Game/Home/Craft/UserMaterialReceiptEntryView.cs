/*
 * Lays out a source material on the left, a result on the right and the symbols for the operation
 * between them, then hands all of these parts to one UserMaterialReceiptEntry. Unlike the item and
 * spell cards it doesn't use ReceiptEntryView, since a material receipt has a single source
 * instead of a list of ingredients.
 */
namespace Game;

/// <summary>The card of a receipt that merges or splits a material.</summary>
static class UserMaterialReceiptEntryView
{
    /// <summary>
    /// The entry has to stay last: its initializer uses variables that the children before it
    /// assign. Both icons and both lock notes share the middle of the card, so they overlap unless
    /// only one is active.
    /// </summary>
    public static SceneObject Build() =>
        Box("UserMaterialReceiptEntry")
        [
            SelectedBorder(),
            Sheet(Art.Ui.Kit.Row).Fill().As(out Frame background),
            Material(new EntityPresentationUserMaterialUI().As(out var source), out var sourceName,
                ReceiptIngredientEntryView.Amount().As(out SceneObject amount))
                .At(Left, 8),
            Image(Art.Ui.Icons.Merge, 92).At(Middle).As(out SceneObject merge),
            Image(Art.Ui.Icons.Unmerge, 92).At(Middle).As(out SceneObject unmerge),
            Impossible(Terms.Screens.CraftPanel_ImpossibleMergeLabel).As(out SceneObject noMerge),
            Impossible(Terms.Screens.CraftPanel_ImpossibleUnmergeLabel).As(out SceneObject noUnmerge),
            Material(new EntityPresentationUserMaterialUI().As(out var result), out var resultName, Label("").As(out Text made))
                .At(Right, 8).As(out SceneObject resultPad),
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

    /// <summary>
    /// The lock has the same size as the merge and unmerge icons, 92, and takes their place.
    /// </summary>
    static SceneObject Impossible(Term note) => Column(gap: 2).At(Middle)[Image(Art.Ui.Icons.Lock, 92), Label(note, Skin.Quiet)];

    /// <summary>
    /// The caller supplies the amount: an "owned/needed" row for the source, a plain label for the
    /// result. The name sits 30 above the bottom to leave room for it.
    /// </summary>
    static SceneObject Material(IPart picture, out Text name, SceneObject amount) =>
        Box("Material").Size(150, 140)
        [
            Box("Picture").Size(80, 80).At(Top)[picture],
            FittedLabel("", Skin.Quiet, margin: 0).At(Bottom, 0, 30).As(out name),
            amount.At(Bottom)
        ];
}
