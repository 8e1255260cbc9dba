namespace Game;

sealed class StoreroomFeature : Feature
{
    public override SceneObject[] Windows() => [StoreroomWindowView.Build()];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<StoreroomItemCell>(StoreroomItemCellView.Build);
        pool.AddTemplate<ReceivedItemCell>(ReceivedItemCellView.Build);
    }
}
