/*
 * Builds the notice for an outdated client. Its button only raises an event;
 * ServerCompatibilityIssue, placed in the same window, answers it by opening the download page.
 */
namespace Game;

static class ServerCompatibilityIssueView
{
    public static SceneObject Build() =>
        Notice(Terms.Screens.ServerCompatibilityIssue_Title, new(900, 520))
        [
            Speech(Terms.Screens.ServerCompatibilityIssue_MessageText, 410, Art.Find("Visuals/Items/Sprites/10/0/1/1")).At(Middle, 0, -40),
            Button(Terms.Screens.ServerCompatibilityIssue_UpdateApplicationButton, Skin.Green).Size(320, 84).At(Bottom, 0, 56)
                [new UpdateApplicationButton()],
            new ServerCompatibilityIssue()
        ];
}
