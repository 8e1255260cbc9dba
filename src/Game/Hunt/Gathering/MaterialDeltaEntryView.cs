namespace Game;

/// <summary>A gained or spent material: picture, amount and name.</summary>
static class MaterialDeltaEntryView
{
    public static SceneObject Build() =>
        Box("MaterialDeltaEntry")
        [
            Box("Material").Size(220, 220).At(Top)[new EntityPresentationMaterialDeltaUI().As(out var material)],
            Label("", Skin.Title).At(Top, 0, 168).As(out Text amount),
            FittedLabel("", Skin.Heading, margin: 4).At(Bottom).As(out Text name),
            new MaterialDeltaEntry { entityPresentationMaterialDeltaUI = material, amountText = amount, materialName = name }
        ];
}
