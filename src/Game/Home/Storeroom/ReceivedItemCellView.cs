namespace Game;

/// <summary>A list cell for an item received from another player.</summary>
static class ReceivedItemCellView
{
    public static SceneObject Build() => StoreroomItemCellView.Build(cell => new ReceivedItemCell { cell = cell });
}
