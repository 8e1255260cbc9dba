namespace Game;

/// <summary>What one visits now and then; it folds out from the edge so that the room stays tidy.</summary>
static class VillagePanelView
{
    public static SceneObject Build() =>
        SidePanel.Build(Terms.Screens.ChatScreen_PublicChatTab)
        [
            new WindowElement(),
            Column(gap: 12).At(Top, 0, 112)
            [
                Way(Terms.Screens.HomeRoom_WorldTreeButton, Art.Ui.Icons.TreeDay),
                Way(Terms.Screens.HomeRoom_ReferralsButton, Art.Ui.Icons.Friends),
                Way(Terms.Screens.HomeRoom_RatingButton, Art.Ui.Icons.Rating),
                Way(Terms.Screens.HomeRoom_WallOfLegendsButton, Art.Ui.Icons.Legends),
                Way(Terms.Screens.HomeRoom_ShareButton, Art.Ui.Icons.Share)
            ],
            CloseButton().ThatCloses(),
            new NotYet(),
            new VillagePanel()
        ];

    static SceneObject Way(Term place, Picture icon) =>
        ListRow(268, 96)[Image(icon, 72).At(Left, 14), Label(place).At(Left, 98), new Button()];
}
