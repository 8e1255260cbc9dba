namespace Game;

static class GeneralServerErrorView
{
    public static SceneObject Build() =>
        Notice(Terms.Screens.GeneralServerError_Title, new(900, 520)).As(out WindowElement window)
        [
            Speech(Terms.ServerError.ErrorTimeout, 410, Art.Find("Visuals/Weeds/Sprites/13")).At(Middle, 0, -40).Saying(out var messageText),
            Button(Terms.UI.GeneralDialogs_Ok, Skin.Green).At(Bottom, 0, 56).ThatCloses().PressedBy(EditKey.Escape).As(out Button ok),
            new UINavigationOnEnterPress(ok),
            new GeneralServerError { generalServerDialog = window, messageText = messageText }
        ];
}
