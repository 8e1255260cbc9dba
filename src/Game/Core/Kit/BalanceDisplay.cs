/*
 * Writes the balances into four texts that the builder of the view supplies, on creation and after
 * each account change, through the base class's Refresh. Without an account the texts stay as they
 * are.
 */
namespace Game;

/// <summary>Shows the player's four balances.</summary>
public class BalanceDisplay : AccountDisplay
{
    public required Text ingameBalanceText { get; init; }
    public required Text premiumBalanceText { get; init; }
    public required Text festiveBalanceText { get; init; }
    public required Text lixiBalanceText { get; init; }

    protected override void Show(AccountData account)
    {
        ingameBalanceText.Content = account.Balance.Ingame.WithoutFraction();
        premiumBalanceText.Content = account.Balance.Premium.WithoutFraction();
        festiveBalanceText.Content = account.Balance.Festive.WithoutFraction();
        // Lixi is a decimal, so its fraction is cut here: 12.9 becomes 12 before grouping.
        lixiBalanceText.Content = decimal.Truncate(account.Balance.Lixi).Grouped();
    }
}
