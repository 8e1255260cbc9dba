namespace Game;

static class AccountInfoWindowView
{
    public static SceneObject Build() =>
        Notice(Terms.Screens.AccountInfoWindow_Title, new(1240, 640))
        [
            CloseButton()[new AccountInfoCloseButton()],
            CauldronWithLevel().At(Left, 50, 30),
            LeftColumn(gap: 14).At(TopRight, 92, 94)
            [
                Box("Name").Size(620, 72)[FittedLabel("", Skin.Title, margin: 0).At(Left)[new AccountLabel(account => Term.Plain(account.Name))]],
                Bar(0, "", 620).Growing(out Frame experience)
                [
                    new ProgressBar { foregroundImage = experience },
                    new ExperienceBar(),
                    new AccountLabel(account => account.Experience.Grouped())
                ],
                Row(gap: 10)
                [
                    Label(Terms.Screens.AccountInfoWindow_NextLevelLabel, Skin.Quiet),
                    Label("")[new AccountLabel(account => account.NextLevelExperience.Grouped())]
                ],
                Grid(2, 302, 110).At(Middle)
                [
                    Stat(Art.Ui.Kit.Coin, Terms.Screens.AccountInfoWindow_MoneyLabel, Value(account => account.Balance.Ingame.WithoutFraction())),
                    Stat(Art.Ui.Kit.Gem, Terms.Screens.AccountInfoWindow_CrystalsLabel, Value(account => account.Balance.Premium.WithoutFraction())),
                    Stat(Art.Ui.Icons.Power, Terms.Screens.AccountInfoWindow_PowerLabel, Value(account => account.FullPower.Grouped())),
                    Stat(Art.Ui.Icons.Rating, Terms.Screens.AccountInfoWindow_RateLabel, Label("", Skin.Message).As(out Text rateField))
                ]
            ],
            new AccountInfoWindow { rateField = rateField }
        ];

    /// <summary>The player's cauldron with the level star.</summary>
    static SceneObject CauldronWithLevel() =>
        Box("Hearth").Size(440, 460)
        [
            Image(Art.Ui.Common.Rays, 560).At(Middle),
            Image(Art.Ui.Kit.Shadow, 340).At(Bottom, 0, 20),
            Box("Cauldron").Size(380, 380).At(Bottom, 0, 30)[new Image(), new CauldronPicture()],
            LevelStar("", 170).At(BottomRight)[new AccountLabel(account => $"{account.Level}")]
        ];

    static SceneObject Value(Func<AccountData, Term> read) => Label("", Skin.Message)[new AccountLabel(read)];

    static SceneObject Stat(Picture icon, Term name, SceneObject amount) =>
        Box(name.Name)
        [
            Image(icon, 92).At(Left),
            amount.At(Left, 108, -18),
            Label(name, Skin.Quiet).At(Left, 108, 20)
        ];
}
