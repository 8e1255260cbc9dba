namespace Tests;

public sealed class WrittenTextTests
{
    [Theory]
    [InlineData("Bub\u200Bbles")]
    [InlineData("Bub\u200Dbles")]
    [InlineData("\uFEFFBubbles\u200E")]
    [InlineData("Bub\u00ADbles\uFE0F")]
    [InlineData("Bubbles\U000E0041")]
    [InlineData(" Bubbles\u3164\u00A0\u2800")]
    public void Nobody_can_be_a_second_Bubbles_by_what_nobody_sees(string name)
    {
        Assert.Equal("Bubbles", WrittenText.Clean(name));
        Assert.True(WrittenText.LooksLike("bubbles", name));
    }

    [Theory]
    [InlineData("Cafe\u0301 Hue\u0323\u0302", "Café Huệ")]
    [InlineData("  Bring \t a\r\n\r\n\n\nspoon.\u2028\u2029 ", "Bring a spoon.")]
    [InlineData("Fen\u202Elen\u202C", "Fenlen")]
    [InlineData("\u3164\u200B \u2060", "")]
    [InlineData("\U0001F373\u200D\u200B \U0001F373\u200D\u2800", "\U0001F373 \U0001F373")]
    public void A_text_is_one_line_without_surprises(string typed, string shown) => Assert.Equal(shown, WrittenText.Clean(typed));

    [Fact]
    public void A_tower_of_accents_ends_where_the_next_line_would_begin() =>
        Assert.Equal("x\u0334\u0335\u0336\u0337y", WrittenText.Clean($"x\u0334\u0335\u0336\u0337{new string('\u0338', 50)}y"));

    [Theory]
    [InlineData("\U0001F469\u200D\U0001F373 1\uFE0F\u20E3 \u2764\uFE0F\u200D\U0001F525 \U0001F469\U0001F3FD\u200D\U0001F33E")]
    [InlineData("\U0001F3F4\U000E0067\U000E0062\U000E0073\U000E0063\U000E0074\U000E007F \U0001F3F4\u200D\u2620\uFE0F")]
    [InlineData("علی\u200Cرضا مُحَمَّد")]
    [InlineData("क्\u200Dष क्\u200Cष लक्ष्मी")]
    [InlineData("น้ำผึ้ง 葛\U000E0100城 שָׁלוֹם")]
    public void What_a_script_or_an_emoji_needs_stays(string text) => Assert.Equal(text, WrittenText.Clean(text));

    [Fact]
    public void Names_that_differ_only_in_joiners_look_alike() => Assert.True(WrittenText.LooksLike("محمد", "مح\u200Dمد"));
}
