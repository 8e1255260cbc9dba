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

        /// <summary>Tells the player that the money is not enough, and asks whether to get more.</summary>
        public void AskToGrowBalance(Action openShop)
        {
            Term question = "{0}\n{1}";
            ui.Ask(question.With(Terms.ServerError.InsufficientFunds, Terms.UI.ServerError_GrowBalance), openShop);
        }
    }
}
