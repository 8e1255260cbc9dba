/*
 * Builds the announcement window: rays behind a scrolling row of materials, with the claim button
 * below.
 */
namespace Game;

static class CollectGameRewardAnnouncementView
{
    /// <summary>
    /// The row comes before the announcement component because its As call assigns the variable
    /// that the component needs. Both therefore use the same list, as do the samples.
    /// </summary>
    public static SceneObject Build() =>
        Notice(Terms.Screens.CollectGameRewardAnnouncement_Title, WindowSize.Medium)
        [
            Image(Art.Ui.Common.Rays, 620).At(Top, 0, -20),
            ScrollRow(260, 300, from: Top).FillAcross(46, 130)
            [
                new CollectMaterialScrollView().As(out var collectMaterialScrollView),
                new Samples(_ => collectMaterialScrollView.Setup([new(5, 1), new(4, 3)]))
            ],
            Button(Terms.Screens.CollectGameRewardAnnouncement_ClaimMaterialsButton, Skin.Green).Size(460, 84).At(Bottom, 0, 50)
                .ThatLeadsOn()[new ClaimMaterialsButton()],
            new CollectGameRewardAnnouncement { collectMaterialScrollView = collectMaterialScrollView }
        ];
}
