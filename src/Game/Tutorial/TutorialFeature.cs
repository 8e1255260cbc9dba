namespace Game;

sealed class TutorialFeature : Feature
{
    public override SceneObject[] Windows() => [TutorialStepsView.Build()];

    public override SceneObject[] AddedTo(Spot spot) => spot == Spot.HomeRoomLowerLeft ? [ContextHelpButtonView.Build()] : [];
}
