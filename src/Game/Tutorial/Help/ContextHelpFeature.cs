namespace Game;

sealed class ContextHelpFeature : Feature
{
    public override SceneObject[] Windows() => [ContextHelpView.Build()];

    public override SceneObject[] AddedTo(Spot spot) => spot == Spot.HomeRoomPanels ? [ContextHelpButtonView.Build()] : [];
}
