namespace Game;

sealed class PlatformFeature : Feature
{
    public override IPart[] Services() => [new ISManager(), new DeepLinkingProvider()];

    public override SceneObject[] Windows() => [RewardedVideoView.Build()];
}
