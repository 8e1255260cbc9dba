namespace Game;

sealed class TutorialFeature : Feature
{
    public override SceneObject[] Windows() => [TutorialStepsView.Build()];

    /// <summary>On a canvas of its own, as an opened window comes to the front of the others.</summary>
    public override SceneObject[] Screens() =>
        [Canvas(Layer.Guide).Named("TutorialCanvas")[TutorialInterfaceView.Build()], TutorialPhaseArrowView.BuildAll()];
}
