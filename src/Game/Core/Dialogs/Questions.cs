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
    }
}
