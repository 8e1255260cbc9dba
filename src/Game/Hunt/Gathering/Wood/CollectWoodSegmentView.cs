namespace Game;

/// <summary>A piece of the trunk: tinted grain between two dark edges.</summary>
static class CollectWoodSegmentView
{
    public static SceneObject Build() =>
        Box("CollectWoodSegment").Size(CollectWoodView.TrunkSize.X, CollectWoodView.TrunkSize.Y)
        [
            Box("Wood").Fill(0, 2, 0, 2).Clip()[Image(Art.Ui.Wood.Grain).At(Middle).As(out Image grain)],
            Glitter(200, 30).At(Middle).Off().As(out SceneObject glitter),
            ZoneRewardView.Build().At(Left, 16).As(out ZoneReward reward),
            new CollectWoodSegment { image = grain, Glitter = glitter, Reward = reward }
        ];
}
