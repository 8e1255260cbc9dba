namespace Game;

sealed class GatheringFeature : Feature
{
    public override void AddTemplates(UniversalObjectPool pool) => pool.AddTemplate<MaterialDeltaEntry>(MaterialDeltaEntryView.Build);
}
