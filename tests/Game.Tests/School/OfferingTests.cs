namespace Tests;

/// <summary>The daily offering on the school's plinth.</summary>
public sealed class OfferingTests : IDisposable
{
    readonly Playtester player = new();

    public OfferingTests()
    {
        player.EnterAsGuest();
        player.ReachLevel(3);
        player.Ask(EVGlobal.Instance.Get<ILocalHub>().JoinSchool(204));
        player.Wait(0.5);
        player.Press<OpenSchoolScreenButton>();
        player.Press<EdificationsButton>();
    }

    SchoolEdificationWindow Window => player.The<SchoolEdificationWindow>();
    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    [Fact]
    public void One_offering_a_day_brings_glory_and_the_next_one_is_counted_down_to()
    {
        Assert.Equal([1, 2, 3, 4, 5], Window.edificationsScrollView.EntityList.Select(offering => (int)offering.Kind));
        Assert.True(Badge);
        var coins = Account.Balance.Ingame;
        Offer(2);
        player.Press(Terms.UI.GeneralDialogs_No);
        Assert.True(player.Sees(Terms.Screens.SchoolEdificationWindow_AvailableText));
        Offer(2);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.True(player.Sees(Terms.UI.SchoolEdificationWindow_Accepted));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.Equal((coins - 40, false), (Account.Balance.Ingame, Badge));

        player.Wait(600, frameTime: 1);
        player.Press<EdificationsButton>();
        Assert.Equal(["+0", "+0", "+0", "+0", "+0", "+0", "+15"], Days);
        Assert.All(Entries, entry => Assert.False(entry.acceptEdificationButton.Interactable));
        Assert.InRange(Window.edificationsTimer.CurrentSecondsLeft, 1, 24 * 3600 - 600);

        player.Do("plinth me"); // as midnight does
        player.Wait(1);
        Assert.True(player.Sees(Terms.Screens.SchoolEdificationWindow_AvailableText));
        Assert.True(Badge);
        Offer(1);
        Assert.Equal("20", $"{Window.fullGlory.Content}");
    }

    [Fact]
    public void A_free_offering_is_made_at_once()
    {
        Offer(1);
        Assert.True(player.Sees(Terms.UI.SchoolEdificationWindow_Accepted));
        Assert.Equal("5", $"{Window.fullGlory.Content}");
    }

    [Fact]
    public void Who_is_expelled_is_offered_nothing_more()
    {
        player.Do("expel me");
        player.Wait(1);
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Wait(1);
        Assert.False(player.Sees(Terms.Screens.SchoolEdificationWindow_AvailableText));
    }

    [Fact]
    public void The_tiles_move_on_at_midnight_while_the_window_is_open()
    {
        Offer(1);
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Press<EdificationsButton>();
        player.Wait(Window.edificationsTimer.CurrentSecondsLeft + 60, frameTime: 30);
        Assert.True(player.Sees(Terms.Screens.SchoolEdificationWindow_AvailableText));
        Assert.Equal(["+5", "+0"], Days.TakeLast(2));
    }

    [Fact]
    public void Each_tile_adds_up_its_own_day()
    {
        var now = Window.Owner.Scene!.Clock.UtcNow;
        EVGlobal.Instance.Get<ILocalHub>().OnUserGloryHistoryChanged(
        [
            Gain(3, now), Gain(50, now.AddDays(-2)), Gain(7, now), Gain(100, now.AddDays(-7)), Gain(200, now.AddYears(-1)), Gain(1, now.AddDays(-6))
        ]);
        Assert.Equal(["+1", "+0", "+0", "+0", "+50", "+0", "+10"], Days);
        Assert.Equal("61", $"{Window.fullGlory.Content}");

        static UserGloryHistory Gain(ulong glory, DateTime at) => new() { GloryGain = glory, GloryGainTimestampUTC = at };
    }

    public void Dispose() => player.Dispose();

    bool Badge => player.The<EdificationNotifier>().Owner.Active;
    IEnumerable<EdificationEntry> Entries => Window.edificationsScrollView.entityButtonList;
    IEnumerable<string> Days => Window.gloryPerDayArray.Select(day => $"{day.gloryValueText.Content}");

    void Offer(int kind) => player.Press(Entries.First(entry => entry.trackableItem.Kind == kind).acceptEdificationButton.Owner);
}
