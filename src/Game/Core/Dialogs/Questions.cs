using static Game.GlobalUIEvents;

namespace Game;

/// <summary>The usual dialogs in one word: <c>Events&lt;GlobalUIEvents&gt;().Ask(Terms.UI.Sell_Question, Sell)</c></summary>
public static class Questions
{
    extension(GlobalUIEvents ui)
    {
        public void ShowMessage(Term message) => ui.OpenGeneralMessageDialog?.Invoke(message, null, null);

        /// <param name="onYes">Anything else does nothing.</param>
        public void Ask(Term question, Action onYes) => ui.OpenGeneralYesNoDialog?.Invoke(GeneralYesNoDialogType.YesNo, question, null, onYes);
    }
}
