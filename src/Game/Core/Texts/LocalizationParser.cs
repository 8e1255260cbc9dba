using System.Text.RegularExpressions;

namespace Game;

/// <summary>What texts of the server hold besides their words.</summary>
public static partial class LocalizationParser
{
    /// <summary>The key of the text that tells the player why something was refused: "... $REASON:ServerError/P_NoMonsterLK$ ..."; or "".</summary>
    public static string GetServerErrorString(string? message) => Reason().Match(message ?? "").Groups[1].Value;

    /// <summary>The error that such a key names.</summary>
    public static ServerError GetServerError(string messageKey) =>
        Enum.TryParse(messageKey.Split('/', 2).ElementAtOrDefault(1), out ServerError error) && Enum.IsDefined(error) ? error : ServerError.None;

    /// <summary>The words of a letter, which may be a text of the game; none while it has not been loaded.</summary>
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
