namespace Game;

sealed class BrewingFeature : Feature
{
    public override SceneObject[] Windows() => [AcceleratePotionBrewingWindowView.Build(), PotionBrewedDialogView.Build()];
}
