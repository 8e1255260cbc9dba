namespace Game;

sealed class SchoolEdificationFeature : Feature
{
    public override SceneObject[] Windows() => [SchoolEdificationWindowView.Build()];

    public override void AddTemplates(UniversalObjectPool pool) => pool.AddTemplate<EdificationEntry>(EdificationEntryView.Build);
}
