namespace Tests;

/// <summary>Linking both messengers in the settings, and the reward for it.</summary>
public sealed class MessengerTests : IDisposable
{
    readonly Playtester player = new();
    readonly Func<Uri, bool> show = Browser.Show;
    readonly List<Uri> pages = [];

    public MessengerTests()
    {
        Browser.Show = page =>
        {
            pages.Add(page);
            return true;
        };
        player.EnterAsGuest();
    }

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    IReadOnlyList<MessengerPanel> Messengers => player.The<MessengerScrollView>().entityButtonList;

    [Theory, InlineData("en"), InlineData("de")]
    public void A_player_links_both_messengers_and_claims_the_reward(string language)
    {
        player.Speak(language);
        player.Change(world => (world.Players[0].Data.Guest, world.Players[0].Data.EmailConfirmed) = (false, true));
        OpenMessengers();
        player.Press(Messengers[0].linkMessengerButton.Owner);
        player.Press(Messengers[1].linkMessengerButton.Owner);
        Assert.Equal([true, true], pages.Select(page => page.IsLoopback));
        player.Wait(22, frameTime: 0.1);
        Assert.True(player.Sees(Terms.Screens.SettingsWindow_MessengerLinkedText) && player.Sees(Terms.Screens.SettingsWindow_MessengerAsksText));
        Assert.False(player.Sees(Terms.Screens.MessengerApproveDialog_MessageText));

        player.Press<SettingsWindowCloseButton>();
        player.Press<SettingsWindowButton>();
        player.Press(Terms.Screens.MessengerApproveDialog_YesButton);
        player.Press(Terms.Screens.SettingsWindow_SocialTab);
        Assert.All(Messengers, row => Assert.Equal(MessengerStatus.Approved, row.trackableItem.Status));

        player.AfterRestart(() =>
        {
            player.EnterAsGuest();
            player.Wait(2.5);
            var coins = Account.Balance.Ingame;
            player.Press<ClaimBotRewardButton>();
            Assert.Equal(coins + 200, Account.Balance.Ingame);
            Term[] titles =
                [Terms.Screens.BotRewardWindow_CoinsTitle, Terms.Screens.BotRewardWindow_ItemsTitle, Terms.Screens.BotRewardWindow_MaterialsTitle];
            EVGlobal.Instance.Owner.Scene!.Clock.UtcNow -= TimeSpan.FromHours(1); // no button waits for a clock that was set back
            foreach (var title in titles)
            {
                Assert.True(player.Sees(title));
                player.Press(Terms.Screens.BotRewardWindow_OkButton);
            }
            Assert.False(player.The<BotRewardWindow>().Owner.IsShown);
        });
    }

    [Fact]
    public void A_guest_is_told_to_confirm_an_address_and_gets_the_offer_again_afterwards()
    {
        LinkMessenger();
        player.Wait(25, frameTime: 0.1);
        player.Press<ClaimBotRewardButton>();
        Assert.True(player.Sees(Terms.UI.BotRewardWindow_EmailNotConfirmed));
        player.Press(Terms.UI.GeneralDialogs_Ok);

        player.Do("push me OnEmailConfirmed");
        player.Wait(1);
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Wait(2.5);
        Assert.True(player.Sees(Terms.Screens.BotRewardWindow_MessageText));
    }

    [Fact]
    public void Nothing_opens_after_a_logout()
    {
        LinkMessenger();
        player.Wait(20.5, frameTime: 0.1);
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(LogoutScreenGameContext), 0);
        player.Wait(4);
        Assert.False(player.The<BotRewardWindow>().Owner.IsShown);
    }

    [Fact]
    public void A_full_chest_keeps_the_notice_and_brings_it_back_once_closed()
    {
        player.Change(world =>
        {
            var data = world.Players[0].Data;
            (data.Guest, data.EmailConfirmed, data.MaxStoreroomStorage) = (false, true, 0);
        });
        LinkMessenger();
        player.Wait(25, frameTime: 0.1);
        player.Press<ClaimBotRewardButton>();
        Assert.True(player.Sees(Terms.ServerError.LetterItemsDenied));
        Assert.False(player.Sees(Terms.UI.BotRewardWindow_NoPrize));
        Assert.True(player.The<ClaimBotRewardButton>().Owner.IsShown);

        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Press<CloseBotRewardWindowButton>();
        player.Change(world => world.Players[0].Data.MaxStoreroomStorage = 10);
        player.Press<ChatButton>();
        player.Press<ChatScreenCloseButton>();
        player.Wait(2.5);
        player.Press<ClaimBotRewardButton>();
        Assert.True(player.Sees(Terms.Screens.BotRewardWindow_CoinsTitle));
    }

    [Fact]
    public void Only_web_pages_are_opened_and_the_button_is_free_again()
    {
        OpenMessengers();
        var link = Messengers[0].linkMessengerButton;
        player.Do("push me OnMessengerStatusChanged \"pigeon\", 3"); // unknown here: a blank row
        player.WaitUntil(() => Messengers.Count == 3);
        player.Press(link.Owner);
        Assert.True(link.Interactable);
        Assert.Single(pages);
    }

    public void Dispose()
    {
        Browser.Show = show;
        player.Dispose();
    }

    void LinkMessenger()
    {
        OpenMessengers();
        player.Press(Messengers[0].linkMessengerButton.Owner);
        player.Press<SettingsWindowCloseButton>();
    }

    void OpenMessengers()
    {
        player.Press<SettingsWindowButton>();
        player.Press(Terms.Screens.SettingsWindow_SocialTab);
    }
}
