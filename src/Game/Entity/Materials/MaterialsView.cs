using System.Numerics;

namespace Game;

/// <summary>The player's materials in rows: metal, then wood, then cotton, each from its smallest size.</summary>
static class MaterialsView
{
    const float Gap = 6;

    static readonly ulong[] SampleAmounts = [24, 7, 2, 31, 5, 0, 18, 3, 1];

    public static SceneObject Build(int columns = 3, float cellWidth = UserMaterialEntryView.Size)
    {
        var (cell, rows) = (new Vector2(cellWidth, UserMaterialEntryView.Size), SampleAmounts.Length / columns);
        var content = Box("Content").At(TopLeft)[new GridLayout { Columns = columns, CellSize = cell, Spacing = new(Gap) }];
        return Box("CollectGamePanelScrollView").Size(columns * (cell.X + Gap) - Gap, rows * (cell.Y + Gap) - Gap)
        [
            content,
            new ScrollRect { Content = content },
            new CollectGamePanelScrollView(),
            new Samples(list => list.Get<CollectGamePanelScrollView>().SetupInner(SampleAmounts.Select(SampleMaterial)))
        ];
    }

    static UserMaterial SampleMaterial(ulong amount, int number) => new() { Kind = number + 1, Amount = amount };
}
