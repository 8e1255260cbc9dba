namespace Game;

/// <summary>The cards that messages become while the player is away, below the balances: hardly any screen has a button there.</summary>
static class NoticeCardsView
{
    const int MaxCards = 3;

    public static SceneObject Build() =>
        Column(gap: 12).At(Top, 0, 100)
        [[
            .. Enumerable.Range(0, MaxCards).Select(_ => Card()),
            new NoticeCards()
        ]];

    static SceneObject Card() =>
        ListRow(640, 112).Off()
        [
            new Button().As(out var open),
            Image(Art.Ui.Icons.Potions, 84).At(Left, 18).As(out Image picture),
            Label("", Skin.Body, 420).At(Left, 118)[Example("Your potion is ready")].As(out Text text),
            CloseButton().At(Right, 12).As(out Button close),
            new NoticeCard { openButton = open, closeButton = close, picture = picture, text = text }
        ];
}
