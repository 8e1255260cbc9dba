namespace Game;

/// <summary>The potion and modifier panels: a grid of cells and a button that buys another cell.</summary>
static class InventoryPanelView
{
    public static SceneObject Build() =>
        Box("Inventory").Fill()[[PotionPanelView.Build(), ModifierPanelView.Build(), .. Features.At(Spot.HomeRoomPanels)]];

    /// <param name="list">The scroll view component that fills the grid.</param>
    /// <param name="buyCell">The components of the add cell button.</param>
    public static SceneObject Build(Term title, IPart list, Term addCell, IPart[] buyCell, Term dragText, Term emptyText, InventoryPanel panel) =>
        SidePanel.Build(title)
        [
            ScrollGrid(columns: 2, 106, 106, gap: 8, padding: 4).Fill(56, 100, 80, 146)[list],
            Button(addCell).Size(262, 84).At(Bottom, 0, 50).As(out panel.addCellButton)[buyCell],
            CloseButton().As(out panel.closeButton),
            Hint(dragText, 260).At(TopRight, -330, 84).As(out panel.dragText),
            Hint(emptyText, 260).At(TopRight, -330, 84).As(out panel.emptyText),
            new PanelMover { relativeSource = new(-700, 0) }.As(out panel.panel),
            panel
        ];

    /// <param name="corner">What stands in the corner of the picture.</param>
    public static SceneObject Cell(IPart picture, SceneObject corner) =>
        Sheet(Art.Ui.Kit.Row)[Box("Picture").Fill(10)[picture], corner.At(BottomRight, 2, 2), new Button()];
}
