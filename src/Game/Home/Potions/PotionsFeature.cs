namespace Game;

sealed class PotionsFeature : Feature
{
    public override SceneObject[] Windows() => [PotionInfoDialogView.Build()];
}
