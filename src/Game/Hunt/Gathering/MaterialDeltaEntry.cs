namespace Game;

/// <summary>Lists gained or spent materials.</summary>
public sealed class CollectMaterialScrollView()
    : GeneralEntityScrollView<List<MaterialDelta>, MaterialDelta, MaterialDeltaEntry>(deltas => deltas.OrderBy(delta => delta.Kind));

/// <summary>A gained or spent material. The amount is shown without a sign.</summary>
public sealed class MaterialDeltaEntry : GeneralEntityButton<MaterialDelta, MaterialDeltaEntry>
{
    public required EntityPresentationMaterialDeltaUI entityPresentationMaterialDeltaUI { get; init; }
    public required Text amountText { get; init; }
    public required Text materialName { get; init; }

    public override void Setup(MaterialDelta delta)
    {
        base.Setup(delta);
        entityPresentationMaterialDeltaUI.Create(delta);
        amountText.Content = $"{Math.Abs(delta.AmountDelta)}";
        materialName.Content = MaterialLook.NameOf(delta.Kind);
    }
}
