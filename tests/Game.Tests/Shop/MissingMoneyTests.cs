namespace Tests;

/// <summary>Where players are led who cannot pay.</summary>
public sealed class MissingMoneyTests
{
    [Fact]
    public void Each_currency_leads_to_the_page_that_sells_it()
    {
        using var player = Start();
        player.Press<ShopWindowButton>();
        player.Press(Terms.Screens.ShopWindow_ItemsTab);
        BuyFor<ExchangePremiumPanelScrollView>(player, () => player.Press<ShopItemPurchaseButton>());
        BuyFor<PremiumShopPanelScrollView>(
            player, () => player.Press(player.The<ExchangePremiumPanelScrollView>().entityButtonList[^1].buyButton.Owner));
        player.Press(EditKey.Escape);
        player.Press(Terms.Screens.ShopWindow_SeasonedTab);
        BuyFor<SeasonedExchangePremiumPanelScrollView>(player, () => player.Press<SeasonedItemPurchaseButton>());
        player.Press(EditKey.Escape, EditKey.Escape);

        player.Press<LixiEventButton>();
        player.Press(Terms.Screens.LixiShopWindow_ExchangeTab);
        BuyFor<LixiShopPanelScrollView>(player, () => BuyWithAcorns(player));
    }

    [Fact]
    public void Where_nobody_sells_a_currency_the_player_is_told_so()
    {
        using var player = Start(isOwnServer: false);
        player.Press<PremiumBalanceButton>();
        Assert.True(player.Sees(Terms.Screens.PremiumShopWindow_ClosedText));
        player.Press(EditKey.Escape);
        player.Press<LixiEventButton>();
        Assert.True(player.Sees(Terms.Screens.LixiShopWindow_ClosedText));
        player.Press(Terms.Screens.LixiShopWindow_ExchangeTab);
        BuyWithAcorns(player);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.True(player.Sees($"{Terms.ServerError.InsufficientFunds}\n{Terms.Screens.General_NotForSaleText.With("{acorn}")}"));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.True(player.The<LixiExchangePanelScrollView>().Owner.IsShown);
    }

    static Playtester Start(bool isOwnServer = true)
    {
        var player = new Playtester(isOwnServer: isOwnServer);
        player.EnterAsGuest();
        player.ReachLevel(6);
        player.Change(world => world.Players[0].Data.Balance = new());
        player.Do("phase me WINTER Active");
        player.Do("phase me LIXI Active");
        player.Wait(1);
        player.Press(EditKey.Escape);
        return player;
    }

    static void BuyWithAcorns(Playtester player) => player.Press(player.The<LixiExchangePanelScrollView>().entityButtonList[^1].buyButton.Owner);

    static void BuyFor<TPage>(Playtester player, Action buy) where TPage : Component
    {
        buy();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.True(player.Sees($"{Terms.ServerError.InsufficientFunds}\n{Terms.UI.ServerError_GrowBalance}"));
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.True(player.The<TPage>().Owner.IsShown);
    }
}
