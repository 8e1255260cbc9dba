namespace Game;

sealed class RatingFeature : Feature
{
    public override SceneObject[] Screens() => [RatingScreenView.Build()];
}
