/*
 * Drives a Countdown on a label through scene frames and compares the label's text after each
 * step. The constructor loads the label in English with 90 seconds left, and Shown reads back what
 * the countdown wrote last. The tests then set, hide or switch off the timer, move time on with
 * Frame and read Shown again.
 */
namespace Tests;

public sealed class CountdownTests : IDisposable
{
    const int Day = 86_400;

    readonly Scene scene = new(new Display());
    readonly Countdown countdown = new(90);
    readonly SceneObject timer;

    public CountdownTests()
    {
        scene.Load(timer = Kit.Label("", Skin.Quiet)[countdown]);
        scene.Display.SetLanguage("en");
    }

    string Shown => timer.Get<Text>().Content.ToString();

    public void Dispose() => scene.Dispose();

    /// <summary>
    /// Time spent switched off still counts: 69.99 seconds are left after the stall, 40 pass while
    /// the timer is inactive and 0.01 after it, so 29.98 shows as 29.
    /// </summary>
    [Fact]
    public void A_countdown_loses_no_time_in_a_stall_nor_while_it_is_off()
    {
        Assert.Equal("00:01:30", Shown);
        scene.Frame(0.01);
        scene.Frame(20);
        Assert.Equal("00:01:09", Shown);

        timer.Active = false;
        for (var i = 0; i < 400; i++) scene.Frame(0.1);
        timer.Active = true;
        scene.Frame(0.01);
        Assert.Equal("00:00:29", Shown);

        countdown.Set(90_000);
        Assert.Equal("1d 01:00:00", Shown);
        scene.Frame(90_001);
        Assert.True(countdown.IsOver);
        Assert.Equal("00:00:00", Shown);
    }

    /// <summary>
    /// The time left is cut to whole seconds, and with hidden seconds the minutes are then rounded
    /// up: 59.9 becomes 59 and shows 00:01, while 0.9 becomes 0 and shows the end.
    /// </summary>
    [Theory]
    [InlineData(DayFormat.IfAny, false, "1d 02:03:04", "00:00:59", "00:00:00")]
    [InlineData(DayFormat.IfAny, true, "1d 02:04", "00:01", "00:00")]
    [InlineData(DayFormat.UntilOver, true, "1d 02:04", "0d 00:01", "00:00")]
    [InlineData(DayFormat.Always, true, "1d 02:04", "0d 00:01", "0d 00:00")]
    [InlineData(DayFormat.TwoDigits, false, "01d 02:03:04", "00d 00:00:59", "00d 00:00:00")]
    [InlineData(DayFormat.AsHours, false, "26:03:04", "00:00:59", "00:00:00")]
    public void Each_format_shows_zero_only_at_the_end(DayFormat days, bool hidesSeconds, string overADay, string underAMinute, string over)
    {
        countdown.Format = new(days, hidesSeconds);
        foreach (var (left, expected) in new[] { (93_784.9, overADay), (59.9, underAMinute), (0.9, over), (-5, over) })
        {
            countdown.Set(left);
            Assert.Equal(expected, Shown);
        }
    }

    [Fact]
    public void Resting_days_stand_still_until_they_are_over_and_follow_the_language()
    {
        countdown.Set(10, restingDays: 2);
        Assert.Equal("2d 00:00:10", Shown);
        // Of 172,810 seconds 10 are left here, so the days still stand although the clock beside
        // them ran out long ago.
        scene.Frame(2 * Day);
        Assert.Equal("2d 00:00:00", Shown);

        scene.Display.SetLanguage("de");
        var german = Shown;
        scene.Display.SetLanguage("en");
        Assert.Equal("2T 00:00:00", german);

        scene.Frame(10);
        Assert.Equal("00:00:00", Shown);
        countdown.Clear();
        scene.Frame(1);
        Assert.Equal("", Shown);
        countdown.Set(0);
        Assert.Equal("00:00:00", Shown);
    }

    [Fact]
    public void A_hidden_countdown_writes_nothing_until_it_is_shown()
    {
        timer.Hidden = true;
        scene.Frame(20);
        Assert.Equal("00:01:30", Shown);
        timer.Hidden = false;
        scene.Frame(1);
        Assert.Equal("00:01:09", Shown);
    }

    [Fact]
    public void Nothing_is_allocated_between_changes_of_the_text()
    {
        countdown.Format = new(HidesSeconds: true);
        // The 59 seconds round up to one minute, so a step right after Set leaves the text as it
        // is.
        countdown.Set(Day + 59);
        Assert.Equal(0, Allocations.BytesOf(() => ((IFrameStep)countdown).FrameStep()));
    }
}
