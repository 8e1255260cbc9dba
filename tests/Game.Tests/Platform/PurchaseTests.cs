/*
 * Buys through the shop's own buttons and the practice store, then compares the gem balance, the
 * messages and the list of transactions. Order goes as far as the store's dialog, Buy also pays
 * there, and AssertBought checks the sum and closes the success message. The player runs behind a
 * proxy whose connection the cutter can break at a chosen call. A guest starts with 10 gems, and
 * all expected sums build on that.
 */
using static RPC.GameTransactionKind;

namespace Tests;

/// <summary>Buying gems in the practice store. The connection is cut and the game ends at each step; each purchase is credited once.</summary>
public sealed class PurchaseTests : IDisposable
{
    readonly CallCutter cutter = new();
    readonly Playtester player;

    public PurchaseTests()
    {
        player = new(hasProxy: true, cutter);
        player.EnterAsGuest();
    }

    static double Gems => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Balance.Premium;

    [Theory, InlineData("en"), InlineData("de")]
    public void Gems_are_bought_until_the_card_is_empty(string language)
    {
        player.Speak(language);
        player.Press<PremiumBalanceButton>();
        // The price follows the language: German uses a decimal comma and puts the sign last.
        Assert.True(player.Sees(language == "de" ? "2,99 €" : "€ 2.99"));
        Order(2);
        player.Press(Terms.Screens.PretendStoreDialog_CancelButton);
        // Cancelling in the store leaves the 10 gems and brings no message to confirm.
        Assert.Equal((10, false), (Gems, player.Sees(Terms.UI.GeneralDialogs_Ok)));

        Buy(2);
        AssertBought(2, gems: 75);
        Buy(3);
        // Product 2 brought 65 gems (10 to 75), product 3 brings 180 (75 to 255).
        AssertBought(3, gems: 255);

        var declined = Terms.IAP.Notifications_Error.With(Name(1), Terms.IAP.PaymentDeclined);
        Buy(1);
        Assert.Equal((255, true), (Gems, player.Sees(declined)));
        player.Press(Terms.UI.GeneralDialogs_Ok);

        player.Press(Terms.Screens.PremiumShopWindow_TransactionsTab);
        // The newest comes first, and neither the cancelled nor the declined purchase leaves a
        // line.
        Assert.Equal([(180, External), (65, External)],
            player.The<TransactionPanel>().transactionPanelScrollView.EntityList.Select(line => (line.Sum, line.Kind)));

        player.AfterRestart(secondsLater: 24 * 3600, steps: () =>
        {
            player.EnterAsGuest();
            player.Press<PremiumBalanceButton>();
            Buy(4); // an unused card also pays for a product above its limit
            // Product 4 brings 480 gems: 255 + 480 = 735.
            AssertBought(4, gems: 735);
        });
    }

    [Theory]
    [InlineData(Lost.Call, false)]
    [InlineData(Lost.Replies, false)]
    [InlineData(Lost.Call, true)]
    [InlineData(Lost.Replies, true)]
    public void A_purchase_whose_verification_is_lost_is_credited_once(Lost lost, bool gameEnds)
    {
        player.Press<PremiumBalanceButton>();
        Order(2);
        // Set after ordering but before paying, so that the cut is in place when the receipt is
        // sent for verification.
        cutter.CutAt(nameof(IServer.VerifyReceipt), lost, player.Proxy);
        player.Press(player.The<PracticeStore>().buyButton.Owner);
        // The game may only end or recover once the cut has happened; otherwise the purchase could
        // go through undisturbed.
        player.WaitUntil(() => cutter.IsDone);
        if (gameEnds) player.AfterRestart(Recover);
        else Recover();

        void Recover()
        {
            player.Proxy.SetState(FaultyProxy.State.Good);
            player.Wait(20, frameTime: 0.1);
            AssertBought(2, gems: 75);
            player.Wait(200, frameTime: 0.1); // longer than until the next check of incomplete purchases
            // The sum is still 75 and no further message is open, so the later check did not
            // credit the purchase again.
            Assert.Equal((75, false), (Gems, player.Sees(Terms.UI.GeneralDialogs_Ok)));

            // The shop is still open if the game went on, but has to be opened again after a
            // restart.
            if (!player.The<PremiumShopWindow>().Owner.IsShown) player.Press<PremiumBalanceButton>();
            Buy(2);
            // The same product can be bought anew, 75 + 65 = 140, so the recovered purchase no
            // longer blocks it.
            AssertBought(2, gems: 140);
        }
    }

    [Fact]
    public void A_purchase_that_only_the_store_knows_is_delivered_at_the_next_start()
    {
        // Pays in the store by command, without Order, so the game itself has not begun a
        // purchase.
        Assert.StartsWith("paid", player.Do("pay me thornwick.gems.2"));
        player.AfterRestart(() =>
        {
            player.EnterAsGuest();
            AssertBought(2, gems: 75);
        });
    }

    /// <summary>If the saved world is lost, so is the payment, while this device still knows the purchase.</summary>
    [Fact]
    public void A_purchase_that_the_store_does_not_know_is_ended_after_a_while()
    {
        // Leaves a trace of a purchase on the device under the product's id, with no payment in
        // the store to match it.
        EVGlobal.Instance.Get<Preferences>().SetString("Purchase_thornwick.gems.2", "forgotten");
        player.AfterRestart(() =>
        {
            player.EnterAsGuest();
            player.Press<PremiumBalanceButton>();
            // Only the buy button is pressed, not Order: the pending text appears where the
            // question would otherwise come.
            player.Press(Card(2).buyButton.Owner);
            Assert.True(player.Sees(Terms.Screens.PremiumShopWindow_PendingText));
            player.Press(Terms.UI.GeneralDialogs_Ok);

            player.Wait(125, frameTime: 0.1);
            Assert.True(player.Sees(Terms.IAP.Notifications_Failed.With(Name(2))));
            player.Press(Terms.UI.GeneralDialogs_Ok);
            // After the failure message the product is free again and can be bought as usual.
            Buy(2);
            AssertBought(2, gems: 75);
        });
    }

    [Fact]
    public void Gems_are_exchanged_and_who_has_too_few_is_led_to_the_shop()
    {
        player.Press<IngameBalanceButton>();
        Exchange(place: 0);
        // The first offer costs 5 of the 10 gems.
        Assert.Equal((5, 290), (Gems, EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Balance.Ingame));
        Exchange(place: 3);
        Assert.Equal(5, Gems);
        // Exchange has already said yes to the offer; this second yes answers the question that
        // follows when the gems do not suffice, and leads to the shop.
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.True(player.The<PremiumShopPanelScrollView>().Owner.IsShown);

        player.Press(Terms.Screens.PremiumShopWindow_TransactionsTab);
        // Only the exchange that went through is listed, as a loss of 5 gems.
        Assert.Equal([(-5, InternalExchange)],
            player.The<TransactionPanel>().transactionPanelScrollView.EntityList.Select(line => (line.Sum, line.Kind)));
    }

    public void Dispose() => player.Dispose();

    void Order(int product)
    {
        player.Press(Card(product).buyButton.Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
    }

    void Buy(int product)
    {
        Order(product);
        player.Press(player.The<PracticeStore>().buyButton.Owner);
    }

    void Exchange(int place)
    {
        player.Press(player.The<ExchangePremiumPanelScrollView>().entityButtonList[place].buyButton.Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
    }

    /// <summary>
    /// The last check, after Ok, makes sure the success message came once and nothing else waits
    /// behind it.
    /// </summary>
    void AssertBought(int product, double gems)
    {
        Assert.Equal((gems, true), (Gems, player.Sees(Terms.IAP.Notifications_Succeeded.With(Name(product)))));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.False(player.Sees(Terms.UI.GeneralDialogs_Ok));
    }

    /// <summary>
    /// Buttons without an item are passed over, and Single fails if the product is shown twice or
    /// not at all.
    /// </summary>
    PremiumShopButton Card(int product) => player.All<PremiumShopButton>().Single(entry => entry.trackableItem?.StoreProduct.Kind == product);

    static Term Name(int product) => new($"IAP/thornwick_gems_{product}");
}
