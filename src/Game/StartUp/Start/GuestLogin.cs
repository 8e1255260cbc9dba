namespace Game;

/// <summary>The logins of guests are made up by the server; no player ever types one.</summary>
static class GuestLogin
{
    const string GuestTemplate = "@.";

    public static bool Is(string login) => login.EndsWith(GuestTemplate, StringComparison.Ordinal);

    /// <summary>Empty for a guest.</summary>
    public static string FilterGuest(string login) => Is(login) ? "" : login;
}
