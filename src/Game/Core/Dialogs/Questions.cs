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

        /// <summary>Tells the player that the money is not enough, and asks whether to get more.</summary>
        public void AskToGrowBalance(Action openShop)
        {
            Term question = "{0}\n{1}";
            ui.Ask(question.With(Terms.ServerError.InsufficientFunds, Terms.UI.ServerError_GrowBalance), openShop);
        }
    }
}
