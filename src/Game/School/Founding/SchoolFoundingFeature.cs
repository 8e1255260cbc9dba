namespace Game;

sealed class SchoolFoundingFeature : Feature
{
    public override SceneObject[] Windows() => [SchoolSettingsWindowView.Build()];
}
