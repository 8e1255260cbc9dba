/*
 * Builds a row of four pills, each with an icon, an amount, a button and a notice of gains. Pills
 * hands out the amount texts, which start at "0"; Build passes them to a BalanceDisplay that keeps
 * them current, while any other caller of Pills has to fill them in itself.
 */
namespace Game;

/// <summary>The player's four currency balances, shown in the home room and above every window that takes payment.</summary>
static class BalancesView
{
    public static SceneObject Build() =>
        Pills(out var ingame, out var premium, out var festive, out var lixi)
        [
            new BalanceDisplay { ingameBalanceText = ingame, premiumBalanceText = premium, festiveBalanceText = festive, lixiBalanceText = lixi }
        ];

    /// <summary>The balances without a component that fills in their numbers.</summary>
    public static SceneObject Pills(out Text ingame, out Text premium, out Text festive, out Text lixi) =>
        Row(gap: 40)
        [
            Balance(Art.Ui.Kit.Coin, 220, balance => balance.Ingame)[new IngameBalanceButton()].Saying(out ingame),
            Balance(Art.Ui.Kit.Gem, 190, balance => balance.Premium)[new PremiumBalanceButton()].Saying(out premium),
            Balance(Art.Ui.Kit.Moon, 180, balance => balance.Festive)
                [new FestiveBalanceButton(), new FestiveBalanceButtonActivator()].Saying(out festive),
            Balance(Art.Ui.Kit.Acorn, 180, balance => (double)balance.Lixi)
                [new LixiBalanceButton(), new LixiBalanceButtonActivator()].Saying(out lixi)
        ];

    /// <summary>
    /// The read function picks this pill's currency for the GainNotice. It returns a double, which
    /// is why the lixi pill casts its decimal.
    /// </summary>
    static SceneObject Balance(Picture icon, float width, Func<MultiCurrency, double> read) =>
        Pill(icon, "0", width)
        [
            Image(Art.Ui.Icons.Plus, 34).At(BottomLeft, 28, -10)[new TutorialElementHider()],
            new Button(),
            new TutorialButtonDeactivator(),
            new GainNotice(account => read(account.Balance))
        ];
}

/// <summary>
/// The coin pill leads to the exchange of premium currency, the gem pill to the shop. With no
/// subscriber the event is null and nothing opens.
/// </summary>
public sealed class IngameBalanceButton() : EventButton<PremiumShopWindowEvents>(shop => shop.OpenExchangePremiumWindow?.Invoke());

public sealed class PremiumBalanceButton() : EventButton<PremiumShopWindowEvents>(shop => shop.OpenPremiumShopWindow?.Invoke());
