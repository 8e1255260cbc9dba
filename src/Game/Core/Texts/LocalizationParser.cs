using System.Text.RegularExpressions;

namespace Game;

/// <summary>Extracts text keys and tags from the server's error messages and letters.</summary>
public static partial class LocalizationParser
{
    const string serverErrorMarkStart = "$REASON:", missingCurrencyMarkStart = "$MISSING:", serverErrorMarkEnd = "$";
    const string messagesCategoryPrefix = "Messages/";
    const string payloadPattern = """<payload\s+type="([^"]*)"\s*/>""";

    /// <summary>Turns written line breaks (backslash, "n") into real ones. Terms need no call: theirs are parsed on loading.</summary>
    public static string ParseEscapes(string? input) => Language.ParseEscapes(input ?? "");

    /// <summary>Extracts the text key from an error such as "... $REASON:ServerError/P_NoMonsterLK$ ..."; "" if there is none.</summary>
    public static string GetServerErrorString(string? message) => Marked(serverErrorMarkStart, message);

    /// <summary>The currency in an error such as "... $MISSING:Lixi$ ...", which refuses a purchase; Default if there is none.</summary>
    public static PreferableCurrency GetMissingCurrency(string? message) =>
        Enum.TryParse(Marked(missingCurrencyMarkStart, message), out PreferableCurrency currency) ? currency : PreferableCurrency.Default;

    /// <summary>The error named by a key such as "ServerError/P_NoMonsterLK"; None for an unknown key.</summary>
    public static ServerError GetServerError(string messageKey) =>
        Enum.TryParse(messageKey.Split('/', 2).ElementAtOrDefault(1), out ServerError error) && Enum.IsDefined(error) ? error : ServerError.None;

    /// <summary>A letter's text, localized if the letter holds a text key; empty while the body is not loaded or if the key is unknown.</summary>
    public static string GetPostSystemMessageText(PostSystemMessage? message) =>
        message?.body is not { } body ? "" : body.UseLocalizationKey ? Language.Find(messagesCategoryPrefix + body.Text) ?? "" : body.Text;

    /// <summary>The first line of a letter without its tags.</summary>
    public static string ParsePostSystemMessageHeader(string src) => Tag().Replace(src.Split('\n', 2)[0], "");

    /// <summary>Takes the payload tags out of a letter's text and returns their types.</summary>
    public static List<string> ExtractPostSystemMessagePayload(ref string src)
    {
        List<string> payloads = [];
        src = Payload().Replace(src, match =>
        {
            payloads.Add(match.Groups[1].Value);
            Debug.Log($"match=\"{match.Value}\"");
            Debug.Log($"   group=\"{payloads[^1]}\"");
            return "";
        });
        Debug.Log($"payloads={string.Join(',', payloads)}");
        return payloads;
    }

    static string Marked(string markStart, string? message) =>
        message?.Split(markStart, 2) is [_, var rest] && rest.Split(serverErrorMarkEnd, 2) is [var marked, _] ? marked : "";

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag();

    [GeneratedRegex(payloadPattern)]
    private static partial Regex Payload();
}
