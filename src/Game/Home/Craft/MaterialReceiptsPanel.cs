/*
 * Lists receipts that turn an amount of one material into an amount of another, and crafts them
 * through the generic receipts page. CraftMaterial leads to OnCraft and, after the confirmation,
 * to the server, which reports the result as a material id. The filter button steps through both
 * operations together and each one alone. The scroll view also reports when nothing is selected,
 * so that the workbench can be cleared.
 */
namespace Game;

/// <summary>The craft page that merges materials into a higher grade or splits them into a lower one.</summary>
public sealed class MaterialReceiptsPanel() : CraftReceiptsPanel<UserMaterialReceipt, UserMaterialReceiptEntry>(
    Terms.UI.CraftPanel_AskCraftMaterial, Terms.UI.CraftPanel_InsufficientMaterialMaterials, Terms.UI.CraftPanel_MaterialCraftedMessage)
{
    /// <summary>The operation to list; <c>None</c> lists both.</summary>
    MaterialReceiptOperations filterOperations;

    public override Term Panel => Terms.Screens.CraftPanel_MaterialsTab;

    protected override (Picture, Term) Filter => filterOperations switch
    {
        MaterialReceiptOperations.Merge => (Art.Ui.Icons.Merge, Terms.Screens.CraftPanel_MergeFilterLabel),
        MaterialReceiptOperations.Unmerge => (Art.Ui.Icons.Unmerge, Terms.Screens.CraftPanel_UnmergeFilterLabel),
        _ => (Art.Ui.Icons.Sieve, Terms.UI.Craft_UnfilteredReceiptsLabel),
    };

    protected override void Created()
    {
        base.Created();
        Events<CraftEvents>().CraftMaterial += receipt =>
        {
            // Impossible receipts stop here, before the player sees a confirmation or the message
            // about too few materials.
            if (!receipt.Impossible) OnCraft(receipt);
        };
        LocalHub.EvtOnMaterialCrafted += materialId =>
        {
            // The id is looked up in the materials pushed last, so the result is announced only if
            // that list already holds it; otherwise the path is null and OnCrafted does nothing.
            var material = HomeMaterials.Materials.Find(material => material.Id == materialId);
            OnCrafted(material is null ? null : EntityPaths.SpritePath(material));
        };
    }

    protected override Task<UserMaterialReceipt[]> GetReceipts(int elaboration) => LocalHub.GetMaterialReceipts(elaboration);

    protected override Task<bool> Craft(UserMaterialReceipt receipt, int elaboration) => LocalHub.CraftMaterial(receipt.Id, elaboration);

    /// <summary>
    /// The receipt's single source material becomes a list of one ingredient. The picture needs a
    /// UserMaterial, so one is made that carries only the result's kind.
    /// </summary>
    protected override Product ProductOf(UserMaterialReceipt receipt) =>
        new(Art.Find(EntityPaths.SpritePath(new UserMaterial { Kind = receipt.DstMaterialKind })), MaterialLook.NameOf(receipt.DstMaterialKind),
            [new() { Kind = receipt.SrcMaterialKind, Amount = receipt.SrcMaterialAmount }])
        {
            Kind = receipt.OperationType == MaterialReceiptOperations.Merge
                ? Terms.Screens.CraftPanel_MergeLabel : Terms.Screens.CraftPanel_UnmergeLabel,
            Amount = $"{receipt.DstMaterialAmount}"
        };

    /// <summary>
    /// The remainder wraps the value round: 0, 1, 2, then (2 + 1) % 3 = 0. An operation with a
    /// value above 2 would not be reached.
    /// </summary>
    protected override void NextFilter() => filterOperations = (MaterialReceiptOperations)(((int)filterOperations + 1) % 3);

    /// <summary>
    /// None lists possible receipts even when the player can't afford them, while a chosen
    /// operation lists only its own affordable ones. With 4 owned and 5 needed, a merge shows under
    /// None but not under Merge.
    /// </summary>
    protected override bool PassesFilter(UserMaterialReceipt receipt) => !receipt.Impossible && (filterOperations == MaterialReceiptOperations.None
        || (receipt.OperationType == filterOperations && IsAffordable(receipt)));

    protected override bool IsAffordable(UserMaterialReceipt receipt) => HomeMaterials.AmountOf(receipt.SrcMaterialKind) >= receipt.SrcMaterialAmount;
}

/// <summary>
/// The tuple sorts by source kind, then operation, then result kind, so the receipts that use up
/// one material stand together.
/// </summary>
public sealed class MaterialReceiptScrollView() : GeneralEntityScrollView<UserMaterialReceipt[], UserMaterialReceipt, UserMaterialReceiptEntry>(
    receipts => receipts.OrderBy(receipt => (receipt.SrcMaterialKind, receipt.OperationType, receipt.DstMaterialKind)))
{
    public override void SetupInner(IEnumerable<UserMaterialReceipt>? list, int selectIndex = -1, Action? postSetup = null) =>
        base.SetupInner(list, selectIndex, () =>
        {
            // Runs as part of the post-setup step, ahead of the caller's own action. When no entry
            // is selected, no receipt is there to be reported, so null tells listeners that the
            // choice is empty.
            if (!entityButtonList.Any(entry => entry.SelectedStatus)) Events<CraftEvents>().UserMaterialReceiptSelected?.Invoke(null);
            postSetup?.Invoke();
        });

    protected override object? IdOf(UserMaterialReceipt receipt) => receipt.Id;
}

public sealed class UserMaterialReceiptEntry() : ReceiptEntry<UserMaterialReceipt, UserMaterialReceiptEntry>(
    (craft, receipt) => craft.UserMaterialReceiptSelected?.Invoke(receipt), (craft, receipt) => craft.CraftMaterial?.Invoke(receipt))
{
    public required EntityPresentationUserMaterialUI entityPresentationSrcMaterialUI { get; init; }
    public required EntityPresentationUserMaterialUI entityPresentationDstMaterialUI { get; init; }
    public required SceneObject srcAmountPad { get; init; }
    public required SceneObject dstMaterialPad { get; init; }
    public required MaterialAmount srcAmount { get; init; }
    public required Text receiptDstAmountText { get; init; }
    public required Text sourceName { get; init; }
    public required Text resultName { get; init; }
    public required SceneObject mergeIcon { get; init; }
    public required SceneObject unmergeIcon { get; init; }
    public required SceneObject impossibleMergeLabel { get; init; }
    public required SceneObject impossibleUnmergeLabel { get; init; }
    public required Frame normalBackground { get; init; }

    public override void Setup(UserMaterialReceipt receipt)
    {
        base.Setup(receipt);
        var isMerge = receipt.OperationType == MaterialReceiptOperations.Merge;
        var isUnmerge = receipt.OperationType == MaterialReceiptOperations.Unmerge;
        // An operation other than merge or unmerge also counts as not possible. Such a receipt
        // shows neither icon nor label, only the impossible colours.
        var isPossible = !receipt.Impossible && (isMerge || isUnmerge);
        // Every flag is written on each call, on or off, because a pooled entry may have shown a
        // different receipt before.
        mergeIcon.Active = isPossible && isMerge;
        unmergeIcon.Active = isPossible && isUnmerge;
        impossibleMergeLabel.Active = !isPossible && isMerge;
        impossibleUnmergeLabel.Active = !isPossible && isUnmerge;
        srcAmountPad.Active = dstMaterialPad.Active = isPossible;

        entityPresentationSrcMaterialUI.Create(new() { Kind = receipt.SrcMaterialKind });
        entityPresentationDstMaterialUI.Create(new() { Kind = receipt.DstMaterialKind });
        (sourceName.Content, resultName.Content) = (MaterialLook.NameOf(receipt.SrcMaterialKind), MaterialLook.NameOf(receipt.DstMaterialKind));
        srcAmount.Show(receipt.SrcMaterialKind, receipt.SrcMaterialAmount);
        receiptDstAmountText.Content = $"{receipt.DstMaterialAmount}";

        // Impossible is tested first and merge second, so the last pair of colours is left for a
        // possible unmerge.
        var colors = Service<UniversalSOProvider>().Get<CraftSettings>();
        receiptDstAmountText.Color = colors.receiptMaterialColor;
        (normalBackground.Color, selectedBorder!.Get<Frame>().Color) =
            !isPossible ? (colors.impossibleUnselectedBgColor, colors.impossibleSelectedBgColor)
            : isMerge ? (colors.mergeUnselectedBgColor, colors.mergeSelectedBgColor)
            : (colors.unmergeUnselectedBgColor, colors.unmergeSelectedBgColor);
    }
}
