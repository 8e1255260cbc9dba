namespace Game;

/// <summary>What a form says when something is wrong, and where the player can mend it.</summary>
static class Refusals
{
    /// <summary>After the message the player writes on in that field.</summary>
    public static void Tell(Term message, InputField wrongField) =>
        EVGlobal.Events<GlobalUIEvents>().OpenGeneralMessageDialog?.Invoke(message, null, () => WriteAgain(wrongField));

    /// <summary>Whether the server has agreed. If not, the player has been told why.</summary>
    /// <param name="fieldFor">In which field the reason lies.</param>
    public static async Task<bool> IsOkAsync(this Task<ReasonCode> call, Func<ReasonCode, InputField> fieldFor)
    {
        var answer = await BusyServerCall.TryGetAsync(call);
        NoAnswer.TellAfter(call);
        if (answer is { } reason and not ReasonCode.Ok) Tell(ReasonCodeText(reason), fieldFor(reason));
        return answer == ReasonCode.Ok;
    }

    /// <summary>The same for calls that only say yes or no.</summary>
    public static async Task<bool> IsOkAsync(this Task<bool> call, Term refusal, InputField wrongField)
    {
        var answer = await BusyServerCall.TryGetAsync(call);
        NoAnswer.TellAfter(call);
        if (answer == false) Tell(refusal, wrongField);
        return answer == true;
    }

    static Term ReasonCodeText(ReasonCode code) => Terms.UI.ReasonCode_Error.With(new Term($"ReasonCode/P_{code}LK"));

    static void WriteAgain(InputField field)
    {
        field.Focus();
        field.SelectAll();
    }
}
