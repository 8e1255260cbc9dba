using System.Text.RegularExpressions;

namespace Game;

/// <summary>Extracts text keys and tags from the server's error messages and letters.</summary>
public static partial class LocalizationParser
{
    /// <summary>Extracts the text key from an error such as "... $REASON:ServerError/P_NoMonsterLK$ ..."; "" if there is none.</summary>
    public static string GetServerErrorString(string? message) => Reason().Match(message ?? "").Groups[1].Value;

    /// <summary>The error named by a key such as "ServerError/P_NoMonsterLK"; None for an unknown key.</summary>
    public static ServerError GetServerError(string messageKey) =>
        Enum.TryParse(messageKey.Split('/', 2).ElementAtOrDefault(1), out ServerError error) && Enum.IsDefined(error) ? error : ServerError.None;

    /// <summary>A letter's text, localized if the letter holds a text key; empty while the body is not loaded.</summary>
    public static Term GetPostSystemMessageText(UserLetterBody? body) =>
        body is null ? "" : body.UseLocalizationKey ? new Term($"Messages/{body.Text}") : body.Text;

    /// <summary>The first line of a letter without its tags.</summary>
    public static string ParsePostSystemMessageHeader(string src) => Tag().Replace(src.Split('\n', 2)[0], "");

    /// <summary>Takes the payload tags out of a letter's text and returns their types.</summary>
    public static List<string> ExtractPostSystemMessagePayload(ref string src)
    {
        List<string> payloads = [.. Payload().Matches(src).Select(match => match.Groups[1].Value)];
        src = Payload().Replace(src, "");
        return payloads;
    }

    [GeneratedRegex(@"\$REASON:([^$]*)\$")]
    private static partial Regex Reason();

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag();

    [GeneratedRegex("""<payload\s+type="([^"]*)"\s*/>""")]
    private static partial Regex Payload();
}
