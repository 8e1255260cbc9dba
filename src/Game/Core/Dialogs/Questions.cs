using static Game.GlobalUIEvents;

namespace Game;

/// <summary>Shortcuts for the message and yes/no dialogs: <c>Events&lt;GlobalUIEvents&gt;().Ask(Terms.UI.Sell_Question, Sell)</c></summary>
public static class Questions
{
    extension(GlobalUIEvents ui)
    {
        public void ShowMessage(Term message) => ui.OpenGeneralMessageDialog?.Invoke(message, null, null);

        /// <param name="onYes">Runs only if the player answers yes.</param>
        public void Ask(Term question, Action onYes) => ui.OpenGeneralYesNoDialog?.Invoke(GeneralYesNoDialogType.YesNo, question, null, onYes);

        /// <summary>Opens the page in the browser, or shows its address if there is none.</summary>
        public void ShowPage(string address)
        {
            if (!Browser.Open(address)) ui.ShowMessage(Terms.Screens.General_NoBrowserText.With(Term.Plain(address)));
        }

        /// <summary>Tells the player that the money is not enough, and offers to open the shop that sells more of it, if one does now.</summary>
        public void AskToGrowBalance(PreferableCurrency missing)
        {
            Term twoLines = "{0}\n{1}";
            if (CurrencyShops.Opener(missing) is { } openShop)
                ui.Ask(twoLines.With(Terms.ServerError.InsufficientFunds, Terms.UI.ServerError_GrowBalance), openShop);
            else
                ui.ShowMessage(twoLines.With(
                    Terms.ServerError.InsufficientFunds, Terms.Screens.General_NotForSaleText.With(CurrencyShops.Sign(missing))));
        }
    }
}
