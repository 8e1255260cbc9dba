/*
 * Builds the panel as a column of rows, each made by Destination from a term and an icon and then
 * given the component that acts for it. The window component and the close button complete it.
 */
namespace Game;

/// <summary>A side panel with the buttons for rarely used screens.</summary>
static class VillagePanelView
{
    /// <summary>
    /// The row assigned to tree is built before the parts in its brackets are evaluated, so the
    /// icon changer can already reach into it.
    /// </summary>
    public static SceneObject Build() =>
        SidePanel.Build(Terms.Screens.ChatScreen_PublicChatTab)
        [
            new WindowElement(),
            Column(gap: 12).At(Top, 0, 112)
            [
                Destination(Terms.Screens.HomeRoom_WorldTreeButton, Art.Ui.Icons.TreeDay).As(out SceneObject tree)
                [
                    new WorldTreeButton(), new WorldTreeButtonHider(),
                    new WorldTreeButtonIconChanger
                    {
                        treeButton = tree.Children[0].Get<Image>(),
                        dayIcon = Art.Ui.Icons.TreeDay,
                        nightIcon = Art.Ui.Icons.TreeNight
                    }
                ],
                Destination(Terms.Screens.HomeRoom_ReferralsButton, Art.Ui.Icons.Friends)[new ReferralsButton()],
                Destination(Terms.Screens.HomeRoom_RatingButton, Art.Ui.Icons.Rating)[new RatingButton()],
                Destination(Terms.Screens.HomeRoom_WallOfLegendsButton, Art.Ui.Icons.Legends)[new WallOfLegendsButton()],
                Destination(Terms.Screens.HomeRoom_ShareButton, Art.Ui.Icons.Share)[new FacebookButton()]
            ],
            CloseButton().ThatCloses(),
            new VillagePanel()
        ];

    /// <summary>
    /// The icon has to stay the row's first child, because Build takes tree.Children[0] as the
    /// image that changes between day and night.
    /// </summary>
    static SceneObject Destination(Term place, Picture icon) =>
        ListRow(268, 96)[Image(icon, 72).At(Left, 8), Label(place).At(Left, 84), new Button()];
}
