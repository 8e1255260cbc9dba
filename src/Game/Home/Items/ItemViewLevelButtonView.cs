namespace Game;

/// <summary>One of the looks that a thing can wear.</summary>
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
