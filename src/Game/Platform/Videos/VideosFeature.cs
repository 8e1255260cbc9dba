namespace Game;

sealed class VideosFeature : Feature
{
    public override IPart[] Services() => [new ISManager()];

    /// <summary>On a canvas of its own, so that a window that opens during a play waits behind it.</summary>
    public override SceneObject[] Screens() => [Canvas(Layer.Guide)[RewardedVideoView.Build()]];
}
