/*
 * Lays out the account info window and connects its fields to the component that fills them. The
 * texts start empty; AccountInfoWindow writes them when the window opens and when the account
 * changes. The cauldron picture is apart from this: CauldronPicture follows the account itself and
 * draws into the EntityPresentationItemUI of its own object, so the two must stay in the same box.
 */
namespace Game;

static class AccountInfoWindowView
{
    /// <summary>
    /// The layout calls hand out their fields as variables, and the AccountInfoWindow further down
    /// takes them. It has to come after the layout, because the children are evaluated in order and
    /// the variables have no value before that. The sample calls Show directly, so it asks for no
    /// rating, but it needs account data to be present.
    /// </summary>
    public static SceneObject Build() =>
        Notice(Terms.Screens.AccountInfoWindow_Title, new(1240, 640))
        [
            CloseButton()[new AccountInfoCloseButton()],
            CauldronWithLevel(out var levelField).At(Left, 50, 30),
            LeftColumn(gap: 14).At(TopRight, 92, 94)
            [
                Box("Name").Size(620, 72)[FittedLabel("", Skin.Title, margin: 0).At(Left).As(out Text nicknameField)],
                Bar(0, "", 620).Saying(out var experienceField).As(out ProgressBar experienceBar),
                Row(gap: 10).As(out SceneObject nextLevel)
                [
                    Label(Terms.Screens.AccountInfoWindow_NextLevelLabel, Skin.Quiet),
                    Label("").As(out Text nextLevelExperienceField)
                ],
                Grid(2, 302, 110).At(Middle)
                [
                    Stat(Art.Ui.Kit.Coin, Terms.Screens.AccountInfoWindow_MoneyLabel, out var moneyField),
                    Stat(Art.Ui.Kit.Gem, Terms.Screens.AccountInfoWindow_CrystalsLabel, out var crystalsField),
                    Stat(Art.Ui.Icons.Power, Terms.Screens.AccountInfoWindow_PowerLabel, out var powerField),
                    Stat(Art.Ui.Icons.Rating, Terms.Screens.AccountInfoWindow_RateLabel, out var rateField)
                ]
            ],
            new AccountInfoWindow
            {
                levelField = levelField,
                nicknameField = nicknameField,
                moneyField = moneyField,
                crystalsField = crystalsField,
                experienceField = experienceField,
                nextLevelExperienceField = nextLevelExperienceField,
                nextLevel = nextLevel,
                powerField = powerField,
                rateField = rateField,
                experienceBar = experienceBar
            },
            new Samples(window => window.Get<AccountInfoWindow>().Show(EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!))
        ];

    /// <summary>The player's cauldron with the level star.</summary>
    static SceneObject CauldronWithLevel(out Text level) =>
        Box("Hearth").Size(440, 460)
        [
            Image(Art.Ui.Common.Rays, 560).At(Middle),
            Image(Art.Ui.Kit.Shadow, 340).At(Bottom, 0, 20),
            Box("Cauldron").Size(380, 380).At(Bottom, 0, 30)[new EntityPresentationItemUI(), new CauldronPicture()],
            LevelStar("", 170).At(BottomRight).Saying(out level)
        ];

    /// <summary>
    /// One cell of the grid: icon, value and name. Both texts start at 108, which leaves 16 beside
    /// the icon of 92. The value stays empty until the window writes it.
    /// </summary>
    static SceneObject Stat(Picture icon, Term name, out Text value) =>
        Box(name.Name)
        [
            Image(icon, 92).At(Left),
            Label("", Skin.Message).At(Left, 108, -18).As(out value),
            Label(name, Skin.Quiet).At(Left, 108, 20)
        ];
}
