namespace Game;

/// <summary>Shows why a form's input was refused, and returns the focus to the field at fault.</summary>
static class Refusals
{
    /// <summary>When the message is closed, the field is focused and its text selected.</summary>
    public static void ShowMessage(Term message, InputField wrongField) =>
        EVGlobal.Events<GlobalUIEvents>().OpenGeneralMessageDialog?.Invoke(message, null, () => Refocus(wrongField));

    /// <summary>Awaits a call of the start screen and returns whether it succeeded. Shows a message if it was refused or got no answer.</summary>
    /// <param name="fieldFor">Maps a reason for refusal to the field at fault.</param>
    public static async Task<bool> IsOkAsync(this Task<ReasonCode> call, Func<ReasonCode, InputField> fieldFor)
    {
        var answer = await BusyServerCall.TryGetAsync(call);
        if (!NoAnswer.HasAccountArrived) NoAnswer.ShowMessageIfUnanswered(call);
        if (answer is { } reason and not ReasonCode.Ok) ShowMessage(ReasonCodeText(reason), fieldFor(reason));
        return answer == ReasonCode.Ok;
    }

    /// <summary>Awaits a call that returns only true or false. Shows a message if it was refused or got no answer.</summary>
    public static async Task<bool> IsOkAsync(this Task<bool> call, Term refusal, InputField wrongField)
    {
        var answer = await BusyServerCall.TryGetAsync(call);
        NoAnswer.ShowMessageIfUnanswered(call);
        if (answer == false) ShowMessage(refusal, wrongField);
        return answer == true;
    }

    static Term ReasonCodeText(ReasonCode code) => Terms.UI.ReasonCode_Error.With(new Term($"ReasonCode/P_{code}LK"));

    static void Refocus(InputField field)
    {
        field.Focus();
        field.SelectAll();
    }
}
