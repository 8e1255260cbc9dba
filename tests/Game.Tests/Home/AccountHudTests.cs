/*
 * Plays the home room as a guest and checks that its account display follows the server. Most
 * tests call the hub's methods directly, as if the server had sent the news, then read the texts
 * on the screen. Where the server's own data matters, they change its world or use a chat command
 * instead. Animated bars and answers from the server need frames to pass before they can be
 * checked.
 */
namespace Tests;

/// <summary>The account data shown in the home room.</summary>
public sealed class AccountHudTests : IDisposable
{
    readonly Playtester player = new();

    public AccountHudTests() => player.EnterAsGuest();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Looked up at each use, so it is always the hub of the game that is running at the moment.
    /// </summary>
    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();
    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    [Fact]
    public void Every_number_follows_the_server()
    {
        // Balances are cut, so 12.9 shows as 12, while power is rounded, so 12.6 shows as 13.
        Hub.OnMoneyBalanceChanged(new(premium: 12.9, ingame: 1234, festive: 0, lixi: 0));
        Hub.OnExperienceAmountChanged(150, 400);
        Hub.OnLevelChanged(7);
        Hub.OnPowerChanged(Account.Id, 3, 12.6);
        // The id is that of another account, so its 99 must not replace the player's own 13.
        Hub.OnPowerChanged(Account.Id + 1, 3, 99);
        Hub.OnNicknameChanged(Account.Id, "{gem} Fennel");
        foreach (var shown in (string[])["12", 1234.Grouped(), "150 / 400", "7", "13"]) Assert.True(player.Sees(shown), shown);
        player.Wait(1); // the bar is animated
        // 150 of 400 points fill 0.375 of the bar.
        Assert.Equal(0.375, player.The<GeneralAccountInterface>().accountExperienceProgressBar.Owner.Get<Frame>().FillAmount);

        // Only the server's world changes and the hub reports nothing, so the rank becomes 1 while
        // the power field still reads 13.
        player.Change(world => world.Players[0].Data.FullPower = 9000); // ranks above all neighbours
        player.CloseLevelUpWindows();
        player.Press<HomeStarButton>();
        Assert.True(player.Sees(Terms.Screens.AccountInfoWindow_Title));
        player.WaitUntil(() => player.The<AccountInfoWindow>().rateField.Content == "1");
        Assert.Equal("13", player.The<AccountInfoWindow>().powerField.Content);
        // The window is open at this point and has to follow the balance too, with 40.9 cut to 40.
        Hub.OnMoneyBalanceChanged(new(premium: 40.9, ingame: 0, festive: 0, lixi: 0));
        Assert.Equal("40", player.The<AccountInfoWindow>().crystalsField.Content);
        player.Press<AccountInfoCloseButton>();
        Assert.False(player.Sees(Terms.Screens.AccountInfoWindow_Title));

        EVGlobal.Events<AccountInfoWindowEvents>().OpenAccountInfoWindow!(Account);
        Assert.Equal("1", player.The<AccountInfoWindow>().rateField.Content); // the value shown until the server answers
        player.Wait(0.5);
        player.Press<AccountInfoCloseButton>();

        player.Press<AccountExperienceButton>();
        // The button switches the figures off and on: the first press makes them transparent, the
        // second brings their colour back.
        Assert.Equal(0, player.The("150 / 400").Get<Text>().Color.Alpha);
        player.Press<AccountExperienceButton>();
        Assert.Equal(Skin.Cream, player.The("150 / 400").Get<Text>().Color);
    }

    [Fact]
    public void The_highest_level_promises_no_next_one()
    {
        Hub.OnLevelChanged(10);
        Hub.OnExperienceAmountChanged(45_000, 100_000);
        player.Wait(0.5);
        player.CloseLevelUpWindows();
        // Without a next level the points stand alone and the bar is full, where 45,000 of 100,000
        // would otherwise fill 0.45 of it.
        Assert.True(player.Sees(45_000.Grouped()));
        Assert.Equal(1, player.The<GeneralAccountInterface>().accountExperienceProgressBar.Owner.Get<Frame>().FillAmount);
        player.Press<HomeStarButton>();
        Assert.False(player.Sees(Terms.Screens.AccountInfoWindow_NextLevelLabel));
    }

    [Fact]
    public void A_new_level_tells_what_it_pays_and_gives_buttons_their_full_size()
    {
        var (garden, crafting) = (player.The<GatherWeedsButton>().Owner.Transform, player.The<OpenCraftButton>().Owner);
        Assert.False(player.Sees(Terms.Screens.HomeRoom_OpenCraftButton));
        // Size and balance must be taken before the level rises, as both are compared with their
        // later values.
        var (small, before) = (crafting.Transform.Size.X, Account.Balance);

        player.Do("level me 3");
        player.WaitUntil(() => player.The<LevelGift>().Owner.IsShown);
        Assert.Equal((Account.Balance - before).Shown, player.The<LevelGift>().Owner.All<Text>().First().Content); // of both levels
        player.CloseLevelUpWindows();
        Assert.False(player.The<LevelGift>().Owner.Active);
        Assert.True(player.Sees(Terms.Screens.HomeRoom_OpenCraftButton));
        // The button grows once its label is shown, yet stays smaller than the one for the garden.
        Assert.True(small < crafting.Transform.Size.X && crafting.Transform.Size.X < garden.Size.X);
    }

    [Fact]
    public void The_longest_name_pushes_nothing_out_of_its_place()
    {
        player.Press<HomeStarButton>();
        var figure = player.The(Terms.Screens.AccountInfoWindow_MoneyLabel).Transform;
        // The label's place is noted under the guest's own name and compared after thirty wide
        // letters have taken its place.
        var place = figure.WorldPosition;
        Hub.OnNicknameChanged(Account.Id, new('W', 30));
        player.Wait(0.1);
        Assert.Equal(place, figure.WorldPosition);
    }

    [Fact]
    public void A_new_player_is_pointed_to_the_next_level_until_it_was_looked_at()
    {
        Assert.True(player.The<NewContentNotifier>().Owner.IsShown);
        player.Press<NextLevelInfoButton>();
        Assert.False(player.The<NewContentNotifier>().Owner.IsShown);
        // The mark that the next level was looked at has to be kept beyond the running game, so it
        // is checked again after a restart.
        player.AfterRestart(() =>
        {
            player.ComeHome();
            Assert.False(player.The<NewContentNotifier>().Owner.IsShown);
        });
    }

    [Fact]
    public void News_of_the_e_mail_address_are_told_only_to_its_owner_and_only_as_long_as_they_are_true()
    {
        Hub.OnNeedEmailConfirmation();
        player.Wait(0.5);
        // The message names the account's address, and Enter closes it so that the later checks
        // start without a dialog.
        Assert.True(player.Sees(Terms.UI.VerifyEmail_NeedCheckEmailMessage.With(Account.Email)));
        player.Press(EditKey.Enter);

        player.Press<SettingsWindowButton>();
        Hub.OnNeedEmailConfirmation();
        player.Wait(0.5);
        // While the settings are open the reminder is held back, but the confirmation below is
        // shown.
        Assert.False(player.Sees(Terms.UI.GeneralDialogs_Ok));
        Hub.OnEmailConfirmed(); // for which one waits here
        player.Wait(0.5);
        Assert.True(player.Sees(Terms.UI.VerifyEmail_EmailConfirmedMessage));
        player.Press(EditKey.Enter);
        player.Press<SettingsWindowCloseButton>();
        // The reminder held back earlier must not turn up now, since the address has been
        // confirmed in the meantime.
        Assert.False(player.Sees(Terms.UI.GeneralDialogs_Ok));

        // Without account data there is no address to name, so the reminder must open no dialog.
        // Account must not be used after this line.
        EVGlobal.Instance.Get<HomeAccountDataProvider>().Data = null;
        Hub.OnNeedEmailConfirmation();
        player.Wait(0.5);
        Assert.False(player.Sees(Terms.UI.GeneralDialogs_Ok));
    }
}
