namespace Game;

/// <summary>A thing that somebody sent.</summary>
static class ReceivedItemCellView
{
    public static SceneObject Build() => StoreroomItemCellView.Build(cell => new ReceivedItemCell { cell = cell });
}
