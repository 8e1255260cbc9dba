namespace Game;

/// <summary>A button that selects one of an item's appearances (view levels).</summary>
static class ItemViewLevelButtonView
{
    public static SceneObject Build() =>
        Sheet(Art.Ui.Kit.Row).Size(126, 126)
        [
            Box("Picture").Fill(10)[new EntityPresentationItemUI().As(out var picture)],
            SelectedBorder().As(out SceneObject selectedLevel),
            new Button(),
            new ItemViewLevelButton { picture = picture, selectedLevel = selectedLevel }
        ];
}
