namespace Game;

sealed class LevelsFeature : Feature
{
    public override SceneObject[] Windows() => [LevelInfoWindowView.Build(), LevelCongratulationWindowView.Build()];

    public override void AddTemplates(UniversalObjectPool pool) => pool.AddTemplate<CapabilityEntry>(CapabilityEntryView.Build);
}
