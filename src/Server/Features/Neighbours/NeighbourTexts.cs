using System.Text.Json;

namespace Server;

/// <summary>What neighbours say, in each language of the game. The files are the game's own texts.</summary>
public sealed class NeighbourTexts : IRules
{
    const string Fallback = "en";

    readonly Dictionary<string, Dictionary<string, string>> texts = Directory
        .GetFiles(Path.Combine(AppContext.BaseDirectory, "Data", "Texts"), "*.Neighbours.json")
        .ToDictionary(file => Path.GetFileName(file).Split('.')[0], Read);

    internal string Get(string key, string language) => Find(key, language) ?? throw new KeyNotFoundException(key);

    /// <summary>Returns the text in this language or in English, or null if neither has it.</summary>
    internal string? Find(string key, string language) =>
        texts.GetValueOrDefault(language)?.GetValueOrDefault(key) ?? texts[Fallback].GetValueOrDefault(key);

    /// <summary>The keys that begin with a word: Public01, Public02 and so on.</summary>
    internal string[] Keys(string beginning) => [.. texts[Fallback].Keys.Where(key => key.StartsWith(beginning, StringComparison.Ordinal))];

    static Dictionary<string, string> Read(string file) => JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(file))!;
}
