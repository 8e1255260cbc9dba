namespace Game;

sealed class BotRewardFeature : Feature
{
    public override SceneObject[] Windows() => [BotRewardWindowView.Build()];
}
