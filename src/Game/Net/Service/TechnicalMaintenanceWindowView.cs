/*
 * Builds the maintenance notice. The TechnicalMaintenanceWindow component inside ties it to the
 * events that open and close it, while the OK button, which Escape also presses, lets the player
 * close it.
 */
namespace Game;

static class TechnicalMaintenanceWindowView
{
    public static SceneObject Build() =>
        Notice(Terms.Screens.TechnicalMaintenanceWindow_Title, new(900, 520))
        [
            Speech(Terms.Screens.TechnicalMaintenanceWindow_MessageText, 410).At(Middle, 0, -40),
            Image(Art.Find("Visuals/Items/Sprites/5/0/1/1"), 184).At(Left, 210, -24),
            Button(Terms.UI.GeneralDialogs_Ok, Skin.Green).At(Bottom, 0, 50).ThatCloses().PressedBy(EditKey.Escape).As(out Button ok),
            new UINavigationOnEnterPress(ok),
            new TechnicalMaintenanceWindow()
        ];
}
