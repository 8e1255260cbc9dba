namespace Game;

/// <summary>One page for registered players, one for guests.</summary>
static class PersonalSettingsPanelView
{
    public static SceneObject Build() =>
        Pages().As(out Pages pages)
        [
            RegularAccount(out var ethereumAddressPanel, out var referralIdPanel),
            GuestAccount(),
            new PersonalSettingsPanel
            {
                pages = pages,
                ethereumAddressPanelActivator = ethereumAddressPanel,
                referralIdPanelActivator = referralIdPanel
            }
        ];

    static SceneObject RegularAccount(out SceneObject ethereumAddressPanel, out SceneObject referralIdPanel) =>
        Box("RegularAccount").Fill()
        [
            Row(gap: 40).At(TopLeft, 30, 40)
            [
                Image(Art.Ui.Kit.Plaque, 206)
                    [Box("Cauldron").Size(140, 140).At(Middle)[new EntityPresentationItemUI(), new CauldronPicture()]],
                LeftColumn(gap: 6)
                [
                    UserText(Skin.Title, account => account.Name),
                    UserText(Skin.Message, account => account.Email).Saying(out var mailLabel),
                    LeftColumn(gap: 8).As(out SceneObject unconfirmed)
                    [
                        Label(Terms.Screens.SettingsWindow_EmailNotConfirmedText, Skin.Quiet),
                        PictureButton(Art.Ui.Icons.Mail, Terms.UI.SetingsWindow_ResendButton.With(""), width: 600).As(out Button resendEmailButton)
                        [
                            new ResendVerificationEmailButton(),
                            new ResendVerificationEmailButtonActivator().As(out var resendEmailActivator)
                        ]
                    ]
                ],
                new EmailPanel
                {
                    mailLabel = mailLabel,
                    unconfirmed = unconfirmed,
                    resendEmailButton = resendEmailButton,
                    resendEmailActivator = resendEmailActivator
                }
            ],
            Column(gap: 24).At(Bottom)
            [
                Line(960),
                CopyRow(Terms.Screens.SettingsWindow_ExternalAddressLabel, Label(""), new EthereumAddressCopyButton()).As(out ethereumAddressPanel),
                CopyRow(
                    Terms.Screens.SettingsWindow_ReferralLinkLabel,
                    Label("")[new AccountLabel(account => Term.Plain(account.ReferralId))],
                    new ReferralIdCopyButton()).As(out referralIdPanel),
                Row(gap: 24)
                [
                    Button(Terms.Screens.SettingsWindow_PersonalSettingsButton).Size(304, 84)[new PersonalSettingsButton()],
                    Button(Terms.Screens.SettingsWindow_LogInAsAnotherUserButton).Size(304, 84)[new LogInAsAnotherUserButton()],
                    Button(Terms.Screens.SettingsWindow_LogoutButton).Size(304, 84)[new LogoutButton()]
                ]
            ]
        ];

    /// <summary>A label for text of any length that the player has entered; it shrinks to fit.</summary>
    static SceneObject UserText(TextStyle style, Func<AccountData, string> read) =>
        Box("Written").Size(700, style.Size * 1.3f)
            [FittedLabel("", style, margin: 0).At(Left)[new AccountLabel(account => Term.Plain(read(account)))]];

    static SceneObject CopyRow(Term caption, SceneObject text, UIButtonActor copy) =>
        Row()
        [
            Field(caption, Sheet(Art.Ui.Kit.Input).Size(380, 72)[text.At(Left, 24)], 740),
            Button(Terms.Screens.SettingsWindow_ReferralIdCopyButton).Size(200, 84)[copy]
        ];

    static SceneObject GuestAccount() =>
        Box("GuestAccount").Fill()
        [
            Speech(Terms.Screens.SettingsWindow_GuestText, 520).At(Middle, 0, -40),
            Row(gap: 24).At(Bottom)
            [
                Button(Terms.Screens.SettingsWindow_LogInAsAnotherUserButton).Size(304, 84)[new LogInAsAnotherUserButton()],
                Button(Terms.Screens.SettingsWindow_ChangeGuestCredentialsButton, Skin.Green).Size(304, 84)[new ChangeGuestCredentialsButton()]
            ]
        ];
}
