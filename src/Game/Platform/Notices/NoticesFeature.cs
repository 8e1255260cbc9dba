/*
 * Supplies the message services and the cover holding their cards.
 */
namespace Game;

sealed class NoticesFeature : Feature
{
    /// <summary>
    /// Zero drops the default one-second wait before the screen switches.
    /// </summary>
    public override IPart[] Services() => [new MessagingService(), new PushServiceProvider { waitForContextSwitch = 0 }];

    public override SceneObject[] Covers() => [NoticeCardsView.Build()];
}
