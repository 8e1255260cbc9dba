namespace Game;

sealed class NoticesFeature : Feature
{
    public override IPart[] Services() => [new MessagingService(), new PushServiceProvider()];

    public override SceneObject[] Covers() => [NoticeCardsView.Build()];
}
