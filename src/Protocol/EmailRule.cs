using System.Net.Mail;

namespace RPC;

/// <summary>Which e-mail addresses are valid, in the game as in the server.</summary>
public static class EmailRule
{
    const int MaxLength = 200;

    public static bool IsValid(string text) => text.Length <= MaxLength && MailAddress.TryCreate(text, out var address) && address.Address == text;
}
