namespace Game;

/// <summary>The player's four currency balances, shown in the home room and above every window that takes payment.</summary>
static class BalancesView
{
    public static SceneObject Build() =>
        Row(gap: 40)
        [
            Balance(Art.Ui.Kit.Coin, 220, balance => balance.Ingame),
            Balance(Art.Ui.Kit.Gem, 190, balance => balance.Premium),
            Balance(Art.Ui.Kit.Moon, 180, balance => balance.Festive),
            Balance(Art.Ui.Kit.Acorn, 180, balance => (double)balance.Lixi)
        ];

    static SceneObject Balance(Picture icon, float width, Func<MultiCurrency, double> read) =>
        Pill(icon, "0", width)
        [
            Image(Art.Ui.Icons.Plus, 34).At(BottomLeft, 28, -10),
            new Button(),
            new GainNotice(account => read(account.Balance)),
            new AccountLabel(account => read(account.Balance).WithoutFraction())
        ];
}
