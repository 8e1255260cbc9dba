namespace Game;

/// <summary>A piece of the trunk: tinted grain, whose lower rim curves round the trunk and over the next piece.</summary>
static class CollectWoodSegmentView
{
    /// <summary>How much lower the rims are in the middle of the trunk than at its sides.</summary>
    const float Sag = 24;

    public static SceneObject Build() =>
        Box("CollectWoodSegment").Size(CollectWoodView.TrunkSize.X, CollectWoodView.TrunkSize.Y)
        [
            Box("Wood").Fill().Clip()[Image(Art.Ui.Wood.Grain, CollectWoodView.TrunkSize.X).At(Middle).As(out Image grain)],
            Image(Art.Ui.Wood.Rim).At(Bottom, 0, -Art.Ui.Wood.Rim.Height).As(out Image rim),
            Glitter(200, 30).At(Middle, 0, Sag).Off().As(out SceneObject glitter),
            ZoneRewardView.Build().At(Middle, 0, Sag).As(out ZoneReward reward),
            new CollectWoodSegment { image = grain, rim = rim, glitter = glitter, reward = reward }
        ];
}
