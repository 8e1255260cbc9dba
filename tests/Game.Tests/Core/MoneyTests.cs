/*
 * Covers how sums of money are written into messages, parsed back and drawn, and how MultiCurrency
 * and its neighbours calculate. A sum travels in text as four numbers between $& markers, in the
 * order gem, coin, moon and acorn, or as EXP: with one number. Inline and Rows put such a message
 * on a small scene and return the texts that are visible. The language is static state, so the
 * constructor sets it back to English before each test.
 */
using System.Text.Json;

namespace Tests;

public sealed class MoneyTests
{
    public MoneyTests() => Language.Use("en");

    /// <summary>
    /// With 5 gems and 3 coins the coins are shown, so the choice does not follow the order of the
    /// numbers. A sum of zeros shows as gems. Contents that cannot be read stay as text without
    /// their markers.
    /// </summary>
    [Theory]
    [InlineData("Buy it for $&0|3|0|0$&?", "Buy it for {coin} 3?")]
    [InlineData("$&EXP:1500$& and $&0|0|0|0$&", "{experience} 1\u00a0500 and {gem} 0")]
    [InlineData("$&5|3|0|0|9$&", "{coin} 3")] // the first currency that is not empty, and no fifth one
    [InlineData("a $&b$& c $&0|3|0|0$& d", "a b c {coin} 3 d")] // only the stray marker is dropped
    [InlineData("$&a|b|c|d$& $&EXP:x$&", "a|b|c|d EXP:x")]
    public void A_message_shows_its_sums_and_whatever_it_cannot_read(string message, string shown) => Assert.Equal(shown, Inline(message));

    /// <summary>
    /// Spaces next to a sum are trimmed, but punctuation directly behind it stays in its row. An
    /// empty line keeps a row, while a line break at the very end adds none.
    /// </summary>
    [Theory]
    [InlineData("Your share: $&12|0|0|0$& All is well.", "Your share:", "{gem} 12", "All is well.")]
    [InlineData("Buy it for $&12|0|0|0$&?", "Buy it for", "{gem} 12?")]
    [InlineData("$&EXP:40$& and\n$&0|3|0|0$& now?", "{experience} 40", "and", "{coin} 3", "now?")]
    [InlineData("One\n\nTwo\n", "One", "", "Two")]
    [InlineData("")]
    public void Each_sum_and_each_line_has_a_row_of_its_own(string message, params string[] rows)
    {
        // The scene starts with another message, so the rows also prove that Setup replaces what
        // was there.
        using var scene = new SmallScene(Kit.SumMessage("Before: $&1|0|0|0$&!"));
        scene.The<UIGenericDataControlBlock>().Setup(message);
        Assert.Equal(rows, Rows(scene));
    }

    [Theory]
    [InlineData(20.6, "21")]
    [InlineData(999, "999")]
    [InlineData(1234, "1.2K")]
    [InlineData(1_000_000, "1.0M")]
    public void Power_has_a_fraction_only_where_it_is_shortened(double power, string shown) =>
        Assert.Equal($"{{power}} {shown}", Power.Short(power).ToString());

    [Fact]
    public void Rows_are_reused_and_keep_nothing_of_their_last_message()
    {
        using var scene = new SmallScene(Kit.SumMessage(""));
        var (block, format) = (scene.The<UIGenericDataControlBlock>(), new UIFormatControl { fontSize = 50 });
        // Makes two rows, the sum and "each". The next message needs two as well, so the count of
        // 2 below shows that no further ones were created, and the style shows that the font size
        // of 50 is gone.
        block.Setup("$&1|0|0|0$& each", format);
        Assert.Equal(UIGenericDataAlignment.Center, format.alignment);
        block.Setup("Buy\nnow", new() { alignment = UIGenericDataAlignment.Left });

        Assert.Equal(["Buy", "now"], Rows(scene));
        Assert.Equal(2, scene.Scene.Root.All<UIGenericData>().Count);
        Assert.All(block.Owner.All<UITextControl>(), row => Assert.Equal((Skin.Message, TextAlign.Left), (row.textValue.Style, row.textValue.Align)));
    }

    [Fact]
    public void A_cleared_message_does_not_return_with_another_language()
    {
        using var scene = new SmallScene(Kit.SumMessage("Your share: $&12|0|0|0$&"));
        scene.The<UIGenericDataControlBlock>().ClearComponents();
        // The change of language makes texts render again, which must not bring back the message
        // that was cleared.
        Language.Use("de");
        Assert.Empty(Rows(scene));
    }

    [Fact]
    public void Formats_decide_how_an_amount_is_written()
    {
        // Without a format the amount is rounded to a whole number, 2.5 to 3. With one, the format
        // applies to all four numbers.
        Assert.Equal("$&3|0|0|0$&", new MultiCurrency { Premium = 2.5 }.ControlFormat());
        Assert.Equal("$&2.500|0.000|0.000|0.000$&", new MultiCurrency { Premium = 2.5 }.ControlFormat("0.000"));

        var (coins, plain) = (new MultiCurrency { Ingame = 12.7 }, new UIMultiCurrencyControl());
        Assert.Equal("{coin} 13", $"{plain.Format(coins, null)}");
        // A format object truncates unless told otherwise, so 12.7 becomes 12 here but 13 without
        // one. In the same way -0.3 becomes 0, without a minus sign.
        Assert.Equal("{coin} 12", $"{plain.Format(coins, new())}");
        Assert.Equal("{gem} 0", $"{plain.Format(new() { Premium = -0.3 }, new())}");

        // The control's own settings apply only when the caller passes null. An empty sum then
        // shows the preferred currency.
        var own = new UIMultiCurrencyControl { coinFormat = "#0.0", preferableCurrency = PreferableCurrency.Lixi };
        Assert.Equal("{coin} 12.7", $"{own.Format(coins, null)}");
        Assert.Equal("{acorn} 0", $"{own.Format(new(), null)}");
        Assert.Equal("{gem} 0", $"{own.Format(new(), new())}"); // the caller's preference holds even when it is Default
        Language.Use("de");
        Assert.Equal("{coin} 12,70", $"{own.Format(coins, new() { truncateValue = false, coinFormat = "#0.00" })}");
    }

    [Fact]
    public void The_festive_sign_is_that_of_the_sum_else_of_the_format_else_of_the_current_season()
    {
        using var player = new Playtester();
        player.EnterAsGuest();
        var hub = EVGlobal.Instance.Get<ILocalHub>();
        // SPRING has no sign, so only the number remains. An empty code on the sum counts as
        // missing and lets the format's code decide.
        Assert.Equal(["{moon} 3", "{moon} 3", "{moon} 3", "3"], [Shown(), Shown("WINTER"), Shown("", "WINTER"), Shown("SPRING", "WINTER")]);

        // The hub is called directly, as if the season had changed. The moon remains both during
        // WINTER and after it has finished.
        hub.OnSeasonedEventPhase("WINTER", SeasonedEventPhase.Active, 100);
        hub.OnSeasonedEventPhase("LIXI", SeasonedEventPhase.None, 0);
        Assert.Equal(["{moon} 3", "3"], [Shown(), Shown(null, "SPRING")]);
        hub.OnSeasonedEventFinished(1, "WINTER", new(), []);
        Assert.Equal("{moon} 3", Shown());

        // The Shown property must choose the same sign as the control does for the same season.
        foreach (var season in (string?[])[null, "WINTER", "SPRING"])
            Assert.Equal(Shown(season), $"{new MultiCurrency { Festive = 3, SeasonedEventCode = season }.Shown}");

        static string Shown(string? ofSum = null, string? ofFormat = null) =>
            $"{new UIMultiCurrencyControl().Format(new() { Festive = 3, SeasonedEventCode = ofSum }, new() { seasonedEventCode = ofFormat })}";
    }

    [Fact]
    public void A_price_tag_takes_one_sum_after_another()
    {
        // Both controls write into the same Text, so whichever is set up last determines the
        // content.
        using var scene = new SmallScene(Kit.PriceTag("")[new UIMultiCurrencyControl(), new UIExperienceControl()]);
        var (text, money, experience) = (scene.The<Text>(), scene.The<UIMultiCurrencyControl>(), scene.The<UIExperienceControl>());
        var size = text.Style.Size;

        money.Setup(new() { Ingame = 1200 }, new() { fontSize = 50 });
        money.SetTrailingText(" each");
        Assert.Equal(("{coin} 1\u00a0200 each", size), (text.Content, text.Style.Size));
        // Leaves out the coin sign and the trailing text, though both were set before.
        money.TurnComponents(sign: false, value: true, trail: false);
        Assert.Equal("1\u00a0200", text.Content);
        money.Setup(null, new() { fontSize = 50 });
        Assert.Equal(("", 50), (text.Content, text.Style.Size));
        // Text that is not a number counts as 0 experience.
        experience.Setup("a lot");
        Assert.Equal("{experience} 0", text.Content);
    }

    [Fact]
    public void A_name_cannot_pretend_to_be_money()
    {
        Term question = "Remove {0} for {1}?";
        var shown = Inline(question.With(Term.Plain("$&9|9|9|9$&"), "$&0|3|0|0$&"));
        // Removes the invisible word joiners that the shown text may contain, so that the visible
        // characters can be compared. Only the second argument, which is not marked as plain, is
        // read as a sum.
        Assert.Equal("Remove $&9|9|9|9$& for {coin} 3?", shown.Replace("\u2060", ""));
    }

    [Fact]
    public void Whoever_is_missing_in_a_sum_does_not_count()
    {
        MultiCurrency? none = null;
        var price = new MultiCurrency(1, 2, 3, 4.1m) { SeasonedEventCode = "WINTER" };
        // With one side missing the other is returned as the same instance, season code included.
        // With both missing the result is an empty sum and not null.
        Assert.Same(price, none + price);
        Assert.Same(price, price - none);
        Assert.True((none + none).IsEmpty() && (none * 2).IsEmpty());
        // Subtracting from nothing negates every amount.
        Assert.Equal("MultiCurrency(P:-1, I:-2, F:-3, L:-4.1)", $"{none - price}");
        Assert.Equal("MultiCurrency(P:3, I:6, F:9, L:12.3)", $"{price + 2 * price}");
        Assert.Equal("MultiCurrency(P:0.5, I:1, F:1.5, L:2.05)", $"{price / 2}");
        // A calculated sum carries no season code, even when both sides have the same one.
        Assert.Null((price + price).SeasonedEventCode);
        Assert.False((price - price * 2).IsNonNegative());
    }

    [Fact]
    public void Chance_is_clamped_when_it_is_calculated_and_kept_when_it_is_read()
    {
        // Chances are clamped to the range 0 to 1, and values are given in percent: 20 becomes 0.2
        // and -50 becomes -0.5.
        var range = new BiVariation(1.5f, 20, -0.3f, -50);
        Assert.Equal((1, 0.2f, 0, -0.5f), (range.Up.Chance, range.Up.Value, range.Down.Chance, range.Down.Value));

        // Reading JSON neither clamps the chance of 2 nor divides the value of 30. Down is missing
        // in it and reads as a chance of 0.
        var read = JsonSerializer.Deserialize<RangedPower>("""{"Value":7,"Range":{"Up":{"Chance":2,"Value":30}}}""")!;
        var copy = new RangedPower(read);
        // Changing the source after the copy shows that the copy has a range of its own.
        read.Range!.Up.Chance = 0;
        Assert.Equal((7, 2, 30, 0), (copy.Value, copy.Range!.Up.Chance, copy.Range.Up.Value, copy.Range.Down.Chance));
    }

    /// <summary>
    /// Inline mode keeps text and sums together in one row, and Single fails if there are more or
    /// none.
    /// </summary>
    static string Inline(Term message)
    {
        using var scene = new SmallScene(Kit.Column()[new UIGenericDataControlBlock(message, 600) { isInline = true }]);
        return Assert.Single(Rows(scene));
    }

    /// <summary>
    /// Skips texts that are not shown, since a reused row can remain in the scene while hidden.
    /// </summary>
    static IEnumerable<string> Rows(SmallScene scene) =>
        scene.The<UIGenericDataControlBlock>().Owner.All<Text>().Where(text => text.Owner.IsShown).Select(text => $"{text.Content}");
}
