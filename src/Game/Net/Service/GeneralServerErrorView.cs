/*
 * Builds the dialog in which GeneralServerError shows an error. The window and both texts are
 * captured on the way down and handed to that component last; it replaces the title and message
 * given here before it shows the window.
 */
namespace Game;

static class GeneralServerErrorView
{
    public static SceneObject Build() =>
        Dialog("GeneralServerError", new(900, 520)).At(Middle, 0, 34).As(out WindowElement window)
        [
            Ribbon(Terms.Screens.GeneralServerError_Title, 900).Saying(out var titleText),
            Speech(Terms.ServerError.ErrorTimeout, 410, Art.Find("Visuals/Weeds/Sprites/13")).At(Middle, 0, -40).Saying(out var messageText),
            Button(Terms.UI.GeneralDialogs_Ok, Skin.Green).At(Bottom, 0, 56).ThatCloses().PressedBy(EditKey.Escape).As(out Button ok),
            new UINavigationOnEnterPress(ok),
            new GeneralServerError { generalServerDialog = window, titleText = titleText, messageText = messageText }
        ];
}
