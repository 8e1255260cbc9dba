using System.Net.Mail;

namespace RPC;

/// <summary>
/// Which e-mail addresses are valid, in the game as in the server. Quoted ones could hold sentences, and characters that a terminal obeys.
/// </summary>
public static class EmailRule
{
    const int MaxLength = 200;

    public static bool IsValid(string text) =>
        text.Length <= MaxLength && !text.Contains('"') && WrittenText.Clean(text) == text
        && MailAddress.TryCreate(text, out var address) && address.Address == text;
}
