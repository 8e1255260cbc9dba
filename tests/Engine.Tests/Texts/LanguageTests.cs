/*
 * Tests that numbers, dates and texts follow the language set by Language.Use, which also changes
 * the current culture. Terms are looked up by key, fall back to English where a language lacks
 * them, and take arguments through With. The last test checks that a label already on screen is
 * measured anew after a change.
 */
using System.Globalization;

namespace Tests;

public sealed class LanguageTests : CanvasTest
{
    /// <summary>
    /// Halves round away from zero, so 2.5 gives 3, and a negative number that rounds to zero loses
    /// its sign.
    /// </summary>
    [Theory]
    [InlineData(2.5, "0", "3", "3")]
    [InlineData(0.25, "F1", "0.3", "0,3")]
    [InlineData(-0.04, "F1", "0.0", "0,0")]
    [InlineData(-0.3, "#0", "0", "0")]
    [InlineData(-12.5, "0.##", "-12.5", "-12,5")]
    [InlineData(1234567.5, "#,0.0", "1 234 567.5", "1 234 567,5")]
    public void Numbers_are_written_in_the_players_language(double value, string format, string english, string german)
    {
        Language.Use("en");
        // The rows use plain spaces to stay readable, but the groups are separated by no-break
        // spaces.
        Assert.Equal(english.Replace(' ', '\u00a0'), Numbers.Write(value, format));
        Language.Use("de");
        Assert.Equal(german.Replace(' ', '\u00a0'), Numbers.Write(value, format));
    }

    [Fact]
    public void Dates_and_typed_numbers_follow_it_too()
    {
        var day = new DateTime(2026, 3, 5, 16, 7, 8);
        Assert.Equal("Thursday, 5 March 2026 16:07", day.ToString("f", CultureInfo.CurrentCulture));
        Assert.Equal("05.03.2026 16:07:08, 05.03", $"{day:G}, {day:M}");
        Assert.Equal("12.5%", Numbers.Percent(0.125, "0.#"));
        Language.Use("de");
        Assert.Equal("Donnerstag, 5. März 2026 16:07", day.ToString("f", CultureInfo.CurrentCulture));
        Assert.Equal("05.03.2026 16:07:08, 05.03.", $"{day:G}, {day:M}");
        Assert.Equal("12,5\u00a0%", Numbers.Percent(0.125, "0.#"));
        Assert.True(Numbers.TryRead("500,5", out var amount) && amount == 500.5m);
        Assert.False(Numbers.TryRead("500.5", out _)); // must not be read as 5005
    }

    [Fact]
    public void Arguments_take_their_places_and_nothing_else_is_touched()
    {
        Term text = "{coin} {0,5:F1}{1} of {2}, {3}";
        // 57.45 becomes "57.5" and is padded to five characters, hence two spaces before it.
        // Braces without a matching argument stay as they are.
        Assert.Equal("{coin}  57.5K of Fennel, {3}", text.With(57.45, "K", (Term)"Fennel").ToString());
    }

    [Fact]
    public void A_key_without_words_shows_itself_and_is_logged_once()
    {
        using var log = new LogRecorder();
        // The key has ten characters, so the slice of the second result is empty if that is the
        // key again. Both lookups together may log only one line.
        Assert.Equal("UI/Nothing", new Term("UI/Nothing").ToString() + new Term("UI/Nothing").ToString()[10..]);
        Assert.Equal((1, null), (log.Lines.Count, Language.Find("UI/Nothing")));
    }

    /// <summary>Of Latin there is only la.Screens.json, with one text, and the backup that an editor has left.</summary>
    [Fact]
    public void A_language_that_has_only_begun_is_offered_but_not_chosen_by_itself_and_borrows_the_rest_from_English()
    {
        using var log = new LogRecorder();
        Assert.Equal(("Deutsch", "la"), (Language.NameOf("de"), Language.NameOf("la")));
        // Latin is passed over even when it is the first or only wish, and the unknown "xx" is
        // skipped.
        Assert.Equal(("de", "en"), (SystemLanguage.ChooseFrom(["la", "xx", "de", "en"]), SystemLanguage.ChooseFrom(["la"])));
        Language.Use("la");
        Assert.Equal(("la", "Optiones", "General"), (Language.Current, Words("SettingsWindow_Title"), Words("SettingsWindow_GeneralTab")));
        Assert.Equal("Thursday, 5 March 2026", new DateTime(2026, 3, 5).ToString("D", CultureInfo.CurrentCulture));
        // Borrowing a text from English does not count as a missing key.
        Assert.Empty(log.Lines);

        static string Words(string key) => new Term($"Screens/{key}").ToString();
    }

    [Fact]
    public void Whatever_is_shown_follows_another_language()
    {
        var label = Shown(Box()[new Text(new Term("Screens/SettingsWindow_Title"), Style)]);
        var english = label.Transform.Size.X;
        Language.Use("de");
        // The German title is wider, so a greater width shows that both text and layout were
        // renewed.
        Assert.True(label.Transform.Size.X > english);
        Language.Use("xx"); // a language stored by another version of the game
        // An unknown language leads to the system's choice instead of an error.
        Assert.Equal(Language.OfSystem, Language.Current);
    }
}
