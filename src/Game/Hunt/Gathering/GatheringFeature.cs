namespace Game;

sealed class GatheringFeature : Feature
{
    public override SceneObject[] Screens()
    {
        var panel = CollectGamePanelView.Canvas(out var element);
        return [panel, CollectMetalView.Build(element), CollectWoodView.Build(element), CollectCottonView.Build(element)];
    }

    public override SceneObject[] Windows() => [PurchaseCraftAttemptWindowView.Build(), CollectGameRewardAnnouncementView.Build()];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<MaterialDeltaEntry>(MaterialDeltaEntryView.Build);
        pool.AddTemplate<CollectWoodSegment>(CollectWoodSegmentView.Build);
        pool.AddTemplate<CottonSprout>(CottonSproutView.Build);
    }
}
