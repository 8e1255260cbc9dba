namespace Game;

sealed class DragonRewardFeature : Feature
{
    public override SceneObject[] Screens() => [DragonRewardView.Build(), DragonRewardRatingView.Build()];

    public override SceneObject[] Windows() => [DragonRewardContextHelpView.Build(), DragonRewardNotificationWindowView.Build()];

    public override void AddTemplates(UniversalObjectPool pool) => pool.AddTemplate<ActivityEntry>(ActivityEntryView.Build);

    public override SceneObject[] AddedTo(Spot spot) => spot == Spot.HomeRoomRight ? [PrizePartyTimerView.Build()] : [];
}
