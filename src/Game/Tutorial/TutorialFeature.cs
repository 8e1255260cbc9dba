namespace Game;

sealed class TutorialFeature : Feature
{
    /// <summary>On a canvas of its own, as an opened window comes to the front of the others.</summary>
    public override SceneObject[] Screens() => [Canvas(Layer.Guide).Named("TutorialCanvas")[TutorialInterfaceView.Build()]];
}
