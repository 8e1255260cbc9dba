/*
 * Builds the privacy policy form and hands its controls to the components that run it. The out
 * variables are filled while the rows are built, so the components that use them stand last in the
 * list.
 */
namespace Game;

static class PrivacyPolicyFormView
{
    /// <summary>
    /// The proceed button starts disabled and waits for PrivacyPolicyAcceptionPresenter to enable
    /// it. Enter is tied to the same button, and pressing it only raises PrivacyPolicyFormClose;
    /// StartupLogin decides what follows.
    /// </summary>
    public static SceneObject Build() =>
        StartPanel.Build(Terms.Screens.PrivacyPolicyForm_Title, 1080)
        [
            Row(gap: 48).At(Top, 0, 84)
            [
                Image(Art.Ui.Icons.Lock, 200),
                Label(Terms.Screens.PrivacyPolicyForm_MessageText, Skin.Message, 600, TextAlign.Left)
            ],
            Check(Terms.Screens.PrivacyPolicyForm_AcceptToggle).At(Bottom, 0, 166).As(out Toggle privacyPolicyAcceptToggle)
                [new PrivacyPolicyAcceptToggle()],
            Row(gap: 32).At(Bottom, 0, 56)
            [
                Button(Terms.Screens.PrivacyPolicyForm_PrivacyPolicyButton).Size(340, 84).As(out SceneObject privacyPolicyButton)
                    [new PrivacyPolicyButton()],
                Button(Terms.Screens.PrivacyPolicyForm_ProceedButton, Skin.Green).Size(340, 84).Disabled().As(out Button proceedButton)
                    [new PrivacyPolicyFormCloseButton()]
            ],
            new UINavigationOnEnterPress(proceedButton),
            new PrivacyPolicyForm { privacyPolicyAcceptToggle = privacyPolicyAcceptToggle, privacyPolicyButton = privacyPolicyButton },
            new PrivacyPolicyAcceptionPresenter { proceedWithAuthorizeWithKeyButton = proceedButton }
        ];
}
