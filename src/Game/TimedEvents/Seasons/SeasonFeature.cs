namespace Game;

sealed class SeasonFeature : Feature
{
    public override IPart[] Services() => [new SeasonedManager { excludedEventCodes = ["LIXI"] }];

    public override SceneObject[] Windows() => [XMASWindowView.Build(), SeasonedFinishedWindowView.Build()];

    public override SceneObject[] AddedTo(Spot spot) => spot == Spot.HomeRoomUpperRight ? [SeasonedEventButtonView.Build()] : [];
}
