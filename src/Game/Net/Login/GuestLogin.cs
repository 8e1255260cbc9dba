namespace Game;

/// <summary>Recognises guest logins, which the server generates and players never type.</summary>
static class GuestLogin
{
    const string GuestTemplate = "@.";

    public static bool Is(string login) => login.EndsWith(GuestTemplate, StringComparison.Ordinal);

    /// <summary>Returns the login, or an empty string if it is a guest's.</summary>
    public static string FilterGuest(string login) => Is(login) ? "" : login;
}
