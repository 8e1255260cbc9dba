namespace Game;

sealed class MissionFeature : Feature
{
    public override SceneObject[] Windows() => [MissionWindowView.Build()];

    public override void AddTemplates(UniversalObjectPool pool) => pool.AddTemplate<MissionEntry>(MissionEntryView.Build);
}
