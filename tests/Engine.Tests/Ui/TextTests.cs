using SkiaSharp;

namespace Tests;

public sealed class TextTests : CanvasTest
{
    [Fact]
    public void A_text_is_as_large_as_its_words_and_breaks_into_lines()
    {
        var words = Shown(Box()[new Text("one two three", Style) { MaxWidth = 150 }]);
        Assert.Equal(2 * 39, words.Transform.Size.Y);
        Assert.InRange(words.Transform.Size.X, 60, 150);
        words.Get<Text>().Content = "one";
        Assert.Equal(39, words.Transform.Size.Y);

        var tooLong = Shown(Box(100, 0)[new Text("Donaudampfschifffahrt", Style) { Wraps = true }]);
        Assert.True(tooLong.Transform.Size.Y > 2 * 39, "a word that fits on no line goes on in the next one");
    }

    [Theory]
    [InlineData(TextAlign.Left)]
    [InlineData(TextAlign.Center)]
    [InlineData(TextAlign.Right)]
    public void No_short_word_stands_alone_in_the_last_line(TextAlign align)
    {
        var width = WidthOf("nobody pays the");
        var words = Shown(Box()[new Text("nobody pays the rent", Style) { MaxWidth = width, Align = align }]);
        Assert.Equal(2 * 39, words.Transform.Size.Y);
        Assert.True(words.Transform.Size.X < width, "the third word stands with the fourth");
    }

    [Fact]
    public void A_blank_at_the_end_of_the_longest_line_does_no_harm()
    {
        var words = Shown(Box()[new Text("the longest of the lines \nends", Style) { MaxWidth = 1000 }]);
        Assert.Equal(2 * 39, words.Transform.Size.Y);
    }

    [Fact]
    public void Letters_are_joined_and_set_close_and_other_fonts_help_out()
    {
        Assert.True(WidthOf("AV") < WidthOf("A") + WidthOf("V"));
        Assert.Equal(WidthOf("é"), WidthOf("e\u0301"), 1);
        Assert.NotEqual(3 * WidthOf("ب"), WidthOf("ببب"), 1);
        foreach (var letter in "äЖλ中אع") Assert.NotEqual(Pixels("\ue000"), Pixels(letter.ToString()));
    }

    [Fact]
    public void Hebrew_is_read_from_the_right_and_the_numbers_in_it_from_the_left()
    {
        Assert.Equal(Pixels("ב"), Pixels("אב", until: WidthOf("ב")));
        Assert.Equal(Pixels("12"), Pixels("א 12", until: WidthOf("12")));
        Assert.Equal(Pixels("a"), Pixels("a אב", until: WidthOf("a")));
    }

    [Fact]
    public void A_missing_font_is_logged_once_and_another_one_writes()
    {
        using var log = new LogRecorder();
        var words = Shown(Box()[new Text("abc", Style with { Face = new("Lost.ttf") })]);
        Assert.True(words.Transform.Size.X > 0);
        words.Get<Text>().Content = "abcd";
        Assert.True(words.Transform.Size.X > 0);
        Assert.Contains("Lost.ttf", Assert.Single(log.Lines));
    }

    float WidthOf(string words) => Shown(Label(words)).Transform.Size.X;

    /// <summary>The rendered pixels of the text, or of its left end.</summary>
    string Pixels(string words, float? until = null)
    {
        var label = Shown(Label(words).At(Place.TopLeft));
        using var bitmap = new SKBitmap((int)(until ?? label.Transform.Size.X), 39);
        using var picture = new SKCanvas(bitmap);
        Display.Draw(picture);
        label.Destroy();
        return Convert.ToHexString(bitmap.GetPixelSpan());
    }
}
