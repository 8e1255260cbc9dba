using System.Text.Json;

namespace Server;

/// <summary>What neighbours say, in each language of the game. The files are the game's own texts.</summary>
public sealed class NeighbourTexts : IRules
{
    const string Fallback = "en";

    readonly Dictionary<string, Dictionary<string, string>> texts = Directory
        .GetDirectories(Path.Combine(AppContext.BaseDirectory, "Data", "Texts"))
        .ToDictionary(folder => Path.GetFileName(folder), folder => Read(Path.Combine(folder, "Neighbours.json")));

    /// <summary>The language itself if there are texts in it, or the one to use instead.</summary>
    internal string Supported(string language) => texts.ContainsKey(language) ? language : Fallback;

    internal string Get(string key, string language) => texts[Supported(language)][key];

    internal string? Find(string key, string language) => texts[Supported(language)].GetValueOrDefault(key);

    /// <summary>The keys that begin with a word: Public01, Public02 and so on.</summary>
    internal string[] Keys(string beginning) => [.. texts[Fallback].Keys.Where(key => key.StartsWith(beginning, StringComparison.Ordinal))];

    static Dictionary<string, string> Read(string file) => JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(file))!;
}
