namespace Game;

sealed class PlatformFeature : Feature
{
    public override IPart[] Services() => [new ISManager()];

    public override SceneObject[] Windows() => [RewardedVideoView.Build()];
}
