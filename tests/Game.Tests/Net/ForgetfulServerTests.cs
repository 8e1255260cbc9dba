/*
 * Plays against a server whose saved state is cut back behind the game's back. Each test first
 * earns something through the interface or the hub, then calls Die, which edits the server's
 * player, reconnects and waits for the new login. What the screens and providers show afterwards
 * has to match the shortened server state, not what the game remembered.
 */
namespace Tests;

/// <summary>A server that dies has forgotten its last seconds. With the next login the game forgets them too.</summary>
public sealed class ForgetfulServerTests : IDisposable
{
    readonly Playtester player = new();

    public ForgetfulServerTests() => player.EnterAsGuest();

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    public void Dispose() => player.Dispose();

    [Fact]
    public void A_letter_whose_prizes_are_back_can_be_collected_again()
    {
        player.Press<PostSystemButton>();
        Collect();
        Die(forgetful => forgetful.Mailbox.Letters[0].ReadAt = null);
        // Read after Die, so the 60 coins below come from the second collection alone.
        var coins = Account.Balance.Ingame;
        Collect();
        Assert.Equal(coins + 60, Account.Balance.Ingame);

        void Collect()
        {
            player.Press(player.The<PostSystemMessagesScrollView>().entityButtonList[0].Owner);
            player.Press(Terms.Screens.PostSystemMessageWindow_CollectButton);
        }
    }

    [Fact]
    public void Neither_a_ticket_nor_a_ready_potion_nor_a_guest_outlasts_the_server_that_knew_it()
    {
        player.Do("level me 2");
        player.Do("phase me PARTY Day");
        player.Wait(1);
        player.CloseLevelUpWindows();
        player.Ask(EVGlobal.Instance.Get<ILocalHub>().PurchasePrizePartyTicket());
        player.Ask(EVGlobal.Instance.Get<ILocalHub>().BrewPotion(1, [10]));
        player.Wait(600, frameTime: 0.5);
        // Fetched once and asked again after Die, so the marks already on screen have to follow
        // the new login.
        var marks = player.The<WorldMapMarks>();
        Assert.Equal(WorldmapSectorStatus.PotionReady, marks.StatusOf(WorldmapGameType.GatherWeeds, 1));
        Assert.False(player.The<BuyPrizePartyTicketButton>().Owner.Active);
        var guest = Guests().Single(monster => monster.GameLevel == 2);

        Die(forgetful =>
        {
            forgetful.Party.HasTicket = false;
            forgetful.Brews.Clear();
            forgetful.Monsters.RemoveAll(owned => owned.Monster.Id == guest.Id); // another comes in its place
        });
        Assert.Equal(WorldmapSectorStatus.None, marks.StatusOf(WorldmapGameType.GatherWeeds, 1));
        Assert.True(player.The<BuyPrizePartyTicketButton>().Owner.Active);
        // Single demands exactly one guest of level 2 on both sides of Die, and the new id shows
        // that the removed one was replaced.
        Assert.NotEqual(guest.Id, Guests().Single(monster => monster.GameLevel == 2).Id);

        static IEnumerable<Monster> Guests() =>
            EVGlobal.Instance.Get<HomeMonstersProvider>().Monsters.Where(monster => monster.OwnerId == Account.Id);
    }

    /// <summary>The server comes back without what it had not saved, and the game logs in again.</summary>
    void Die(Action<Server.Player> forget)
    {
        // Must be taken before Reconnect: the wait below ends when Account differs from this
        // value, which tells that the new login's data has arrived.
        var account = Account;
        player.Change(world => forget(world.Players[0]));
        EVGlobal.Instance.Get<ILocalHub>().Reconnect();
        player.WaitUntil(() => Account != account);
        player.Wait(1);
    }
}
