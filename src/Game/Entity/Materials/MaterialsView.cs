namespace Game;

/// <summary>The player's materials in a grid of three by three: metal, then wood, then cotton, each from its smallest size.</summary>
static class MaterialsView
{
    const float Gap = 8, Width = 3 * UserMaterialEntryView.Size + 2 * Gap;

    static readonly ulong[] SampleAmounts = [24, 7, 2, 31, 5, 0, 18, 3, 1];

    public static SceneObject Build()
    {
        var grid = new GridLayout { Columns = 3, CellSize = new(UserMaterialEntryView.Size), Spacing = new(Gap) };
        var content = Box("Content").At(TopLeft)[grid];
        return Box("CollectGamePanelScrollView").Size(Width, Width)
        [
            content,
            new ScrollRect { Content = content },
            new CollectGamePanelScrollView(),
            new Samples(list => list.Get<CollectGamePanelScrollView>().SetupInner(SampleAmounts.Select(SampleMaterial)))
        ];
    }

    static UserMaterial SampleMaterial(ulong amount, int number) => new() { Kind = number + 1, Amount = amount };
}
