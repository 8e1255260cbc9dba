/*
 * Follows the WINTER season on screen: button, moons, snow, shop and farewell, then the outcomes
 * pushed by the server. Two tests move the season with Go, which types a phase command and waits.
 * The third calls the hub through Finish, so that it can choose run numbers, repeats and amounts
 * itself. The private properties read the scene or the account at each use, so the same check can
 * be repeated after every phase.
 */
namespace Tests;

/// <summary>A season as the player lives it, from the announcement to the morning after.</summary>
public sealed class SeasonTests : IDisposable
{
    readonly Playtester player = new();

    public SeasonTests() => player.EnterAsGuest();

    [Fact]
    public void A_season_is_announced_snows_sells_and_ends_with_coins()
    {
        // The party button has to be on screen first, since its place is compared before, during
        // and after the season.
        player.Do("level me 2");
        player.Do("phase me PARTY Day");
        player.Wait(1);
        player.CloseLevelUpWindows();
        var party = player.The(Terms.Screens.HomeRoom_PrizeFundButton);
        var place = party.Transform.WorldPosition;
        Assert.Equal((false, false, false), (HasButton, HasMoons, Snows));

        Go("Announced");
        Assert.Equal((true, false, true), (HasButton, HasMoons, Snows));
        Assert.NotEqual(place, party.Transform.WorldPosition); // makes room for the button
        player.Press<SeasonedEventButton>();
        Assert.True(player.Sees(Terms.Screens.XMASWindow_AnnounceMessageText));
        player.Press<HelpButton>();
        // Escape closes the help alone and uncovers the announcement.
        player.Press(EditKey.Escape);
        Assert.True(player.Sees(Terms.Screens.XMASWindow_AnnounceMessageText) && !player.Sees(Terms.Screens.XMASWindow_HelpText));

        Go("Active");
        Assert.Equal("5d 00:00", $"{player.The<SeasonedEventTimer>().timerText.Owner.Get<Text>().Content}");
        Assert.True(HasMoons && player.Sees(Terms.Screens.XMASWindow_MessageText) && !player.Sees(Terms.Screens.XMASWindow_AnnounceMessageText));
        // Gives 90 moons. The farewell counts 30, so the item bought below has taken 60, and the
        // 30 left over are turned into 30 coins.
        player.Do("festive me 90 0");
        player.Press<SeasonedShopButton>();
        Assert.False(player.Sees(Terms.Screens.XMASWindow_MessageText));
        Assert.Equal([1, 3, 10], player.The<SeasonedItemPanelScrollView>().EntityList.Select(item => (int)item.Class));
        // Index 2 is the item of class 10 from the list above.
        player.Press(player.The<SeasonedItemPanelScrollView>().entityButtonList[2].Owner);
        player.Press<SeasonedItemPurchaseButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Equal(ItemType.Seasoned, Assert.Single(Account.StoreroomItems).Type);

        Go("Passive");
        Go("None"); // with the shop open at the seasonal page
        // The seasonal page goes at once, but the farewell waits until the shop is closed.
        Assert.False(player.The<SeasonedItemPanelScrollView>().Owner.IsShown);
        player.Press<ShopWindowCloseButton>();
        Assert.True(player.Sees(Terms.Screens.SeasonedFinishedWindow_MessageText) && player.Sees("{moon} 30") && player.Sees("{coin} 30"));
        player.Press<SeasonedFinishedWindowOkButton>();
        // The party button must return to the exact place noted before the season.
        Assert.Equal((false, false, false, place), (HasButton, HasMoons, Snows, party.Transform.WorldPosition));

        // The farewell has been confirmed, so a new login must not bring it again.
        player.AfterRestart(() =>
        {
            player.EnterAsGuest();
            Assert.False(player.Sees(Terms.Screens.SeasonedFinishedWindow_MessageText));
        });
    }

    [Fact]
    public void Moons_are_bought_where_the_balance_leads()
    {
        Go("Active");
        player.Press<FestiveBalanceButton>();
        var offers = player.The<SeasonedExchangePremiumPanelScrollView>().entityButtonList;
        Assert.Equal([5, 20, 50], offers.Select(offer => offer.trackableItem.Premium));
        // Pressing an offer itself explains it; its buyButton is what starts a purchase. The first
        // offer then costs 5 gems and brings 30 moons.
        player.Press(offers[1].Owner);
        Assert.True(player.Sees(Terms.UI.OfferMoons2));
        player.Press(offers[0].buyButton.Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Equal((5, 30), (Account.Balance.Premium, Account.Balance.Festive));

        Go("Passive");
        Go("None");
        // When the season ends under an open moon tab, the shop falls back to the gems and the tab
        // disappears.
        Assert.True(player.The<PremiumShopPanelScrollView>().Owner.IsShown);
        Assert.False(player.Sees(Terms.Screens.PremiumShopWindow_FestiveTab));
    }

    [Fact]
    public void Outcomes_are_shown_one_after_the_other_and_only_to_their_player()
    {
        // Five pushes hold three different runs, so three windows must follow, in the order 1, 2,
        // 3. The amounts equal the run number, which shows whose window is open.
        foreach (var run in new[] { 1, 2, 2, 1, 3 }) Finish(run);
        // Nothing is shown yet after 0.2; the outcomes come up with a short delay.
        player.Wait(0.2);
        Assert.False(player.Sees(Terms.Screens.SeasonedFinishedWindow_MessageText));
        foreach (var run in new[] { 1, 2, 3 })
        {
            player.Wait(0.5);
            Assert.True(player.Sees($"{{moon}} {run}"));
            // Repeats the outcome while its own window is open; it must not be queued a second
            // time.
            Finish(run);
            player.Press<SeasonedFinishedWindowOkButton>();
        }
        Assert.False(player.Sees(Terms.Screens.SeasonedFinishedWindow_MessageText));

        Finish(4, moons: 0, coins: 0);
        player.Wait(0.5);
        // The 3 coins of the previous run must not linger in the window when an outcome brings
        // nothing.
        Assert.True(player.Sees(Terms.Screens.SeasonedFinishedWindow_MessageText) && !player.Sees("{coin} 3"));
        player.Press<SeasonedFinishedWindowOkButton>();
        Finish(5, moons: 5, coins: 0);
        player.Wait(0.5);
        Assert.True(player.Sees("{moon} 5") && player.Sees("{coin} 0"));

        // Confirms run 5 through the event that stands behind the OK button.
        EVGlobal.Events<SeasonedManagerEvents>().SeasonedFinishedWindowOkButtonPressed!();
        Finish(6);
        Finish(7);
        // Moves the scene alone by 5 × 0.1, whereas the Wait after it lets the answer arrive.
        for (var frame = 0; frame < 5; frame++) EVGlobal.Instance.Owner.Scene!.Frame(0.1); // the server has not answered yet
        player.Wait(1);
        Assert.True(player.Sees("{moon} 6"));
        // Losing the account must close run 6 and also drop the queued run 7. The wait of 1 would
        // be long enough for run 7 to appear.
        EVGlobal.Events<SystemEvents>().AccountDataUnavailable!();
        player.Wait(1);
        Assert.False(player.Sees(Terms.Screens.SeasonedFinishedWindow_MessageText));
    }

    public void Dispose() => player.Dispose();

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    bool HasButton => player.The<SeasonedEventButton>().Owner.IsShown;
    bool HasMoons => player.All<FestiveBalanceButton>().Any(balance => balance.Owner.IsShown);
    /// <summary>
    /// Any active particle system below the world camera counts as snow.
    /// </summary>
    bool Snows => EVGlobal.Instance.Owner.Scene!.Display.World.Camera!.Owner.AllActive<ParticleSystem>().Count > 0;

    void Go(string phase)
    {
        player.Do($"phase me WINTER {phase}");
        player.Wait(1.5);
    }

    /// <summary>
    /// Uses the run number as both amounts, so the text on screen identifies the run.
    /// </summary>
    static void Finish(long run) => Finish(run, run, run);

    static void Finish(long run, double moons, double coins) =>
        EVGlobal.Instance.Get<ILocalHub>().OnSeasonedEventFinished(run, "WINTER", new() { Festive = moons }, [new() { Ingame = coins }]);
}
