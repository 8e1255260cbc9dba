namespace Game;

/// <summary>The fields in which somebody writes who he will be.</summary>
public sealed record CredentialsForm(InputField Nickname, InputField Email, InputField Password, InputField RepeatPassword)
{
    /// <summary>False after telling the player the first thing that is wrong.</summary>
    /// <param name="needsEmail">Otherwise the server judges it.</param>
    public bool Check(bool needsEmail = false)
    {
        if (!CredentialsCheck.IsValidName(Nickname.Content)) Refusals.Tell(CredentialsCheck.NameRules, Nickname);
        else if (!CredentialsCheck.IsValidPassword(Password.Content)) Refusals.Tell(CredentialsCheck.PasswordRules, Password);
        else if (needsEmail && Email.Content == "") Refusals.Tell(Terms.ReasonCode.InvalidEmail, Email);
        else if (Password.Content != RepeatPassword.Content) Refusals.Tell(Terms.UI.AuthScreen_PasswordMismatchMessage, RepeatPassword);
        else return true;
        return false;
    }

    public InputField FieldFor(ReasonCode reason) => reason switch
    {
        ReasonCode.InvalidName => Nickname,
        ReasonCode.InvalidPassword => Password,
        _ => Email,
    };

    /// <summary>For the next one who comes.</summary>
    public void Clear()
    {
        foreach (var field in (ReadOnlySpan<InputField>)[Nickname, Email, Password, RepeatPassword]) field.Set("");
    }
}
