namespace Game;

/// <summary>The input fields of a registration form.</summary>
public sealed record CredentialsForm(InputField Nickname, InputField Email, InputField Password, InputField RepeatPassword)
{
    /// <summary>Validates the fields. Shows a message about the first invalid one and returns false.</summary>
    /// <param name="needsEmail">Rejects an invalid e-mail address here instead of leaving that to the server.</param>
    public bool Check(bool needsEmail = false)
    {
        if (!CredentialsCheck.IsValidName(Nickname.Content)) Refusals.ShowMessage(CredentialsCheck.NameRefusal(Nickname.Content), Nickname);
        else if (!CredentialsCheck.IsValidPassword(Password.Content)) Refusals.ShowMessage(CredentialsCheck.PasswordRules, Password);
        else if (needsEmail && !EmailRule.IsValid(Email.Content)) Refusals.ShowMessage(Terms.ReasonCode.InvalidEmail, Email);
        else if (Password.Content != RepeatPassword.Content) Refusals.ShowMessage(Terms.UI.AuthScreen_PasswordMismatchMessage, RepeatPassword);
        else return true;
        return false;
    }

    public InputField FieldFor(ReasonCode reason) => reason switch
    {
        ReasonCode.InvalidName => Nickname,
        ReasonCode.InvalidPassword => Password,
        _ => Email,
    };

    public void Clear()
    {
        foreach (var field in (ReadOnlySpan<InputField>)[Nickname, Email, Password, RepeatPassword]) field.Set("");
    }
}
