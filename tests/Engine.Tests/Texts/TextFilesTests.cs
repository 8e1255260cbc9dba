using System.Text.Json;
using System.Text.RegularExpressions;

namespace Tests;

/// <summary>Checks the text files for mistakes in translations.</summary>
public sealed partial class TextFilesTests
{
    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Assets", "Texts");

    [Fact]
    public void A_finished_language_has_all_texts_and_each_text_has_the_same_places_for_arguments()
    {
        var english = Load(Language.Fallback);
        foreach (var language in Language.All)
        {
            var texts = Load(language);
            Assert.Empty(texts.Keys.Except(english.Keys));
            if (texts.ContainsKey("Language/IsComplete")) Assert.Empty(english.Keys.Except(texts.Keys).Select(key => $"{language} {key}"));
            Assert.Empty(texts.Keys.Where(key => !Places(english[key]).SetEquals(Places(texts[key]))).Select(key => $"{language} {key}"));
        }
    }

    [Fact]
    public void Every_text_can_be_filled_in()
    {
        object[] arguments = [1.5, 2.5, 3.5, 4.5];
        foreach (var language in Language.All)
            Assert.Empty(Load(language).Where(text => text.Value == "" || !CanBeFilled(text.Value)).Select(text => $"{language} {text.Key}"));

        bool CanBeFilled(string text)
        {
            try { return string.Format(text, arguments).IndexOfAny(['{', '}']) < 0; }
            catch (FormatException) { return false; }
        }
    }

    static HashSet<string> Places(string text) => [.. Place().Matches(text).Select(place => place.Groups[1].Value)];

    static Dictionary<string, string> Load(string language) =>
        Directory.EnumerateFiles(Folder, $"{language}.*.json").SelectMany(file =>
            JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(file))!
                .Select(text => KeyValuePair.Create($"{Path.GetFileName(file).Split('.')[1]}/{text.Key}", text.Value))).ToDictionary();

    [GeneratedRegex(@"\{(\d+)[^}]*\}")]
    private static partial Regex Place();
}
