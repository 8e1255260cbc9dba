namespace Game;

sealed class VideosFeature : Feature
{
    public override IPart[] Services() => [new ISManager()];

    public override SceneObject[] Windows() => [RewardedVideoView.Build()];
}
