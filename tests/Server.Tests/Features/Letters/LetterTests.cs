/*
 * Delivers letters straight into the guest's mailbox and reads, claims and counts them through
 * client calls. The constructor registers the guest and keeps the login, because tests that
 * restart the server sign in again over a second connection. Deliver returns the new letter's id,
 * Body fetches the letter as the client sees it, and Me fetches the account. The tests hold to two
 * rules: a mailbox settles at 50 letters, and no unclaimed prize is lost to that limit.
 */
using System.Text.Json;
using Server;

namespace Tests;

/// <summary>Letters that other rules send.</summary>
public sealed class LetterTests : ServerTest
{
    readonly (string Login, string Key) guest;

    public LetterTests() => guest = game.RegisterGuest(hub);

    /// <summary>
    /// Asks the server on each use, so two readings around a claim show its effect.
    /// </summary>
    AccountData Me => game.Wait(hub.GetAccountsData([game.Wait(hub.WhoAmI())]))[0];

    [Fact]
    public void Own_prizes_survive_a_restart_and_are_paid_once_even_if_they_bring_a_level_and_its_letter()
    {
        var id = Deliver("Daily", [new() { Premium = 1, TransactionKind = GameTransactionKind.InternalReferral }, new() { Experience = 100 }]);
        server.Restart();
        var later = game.ConnectAnother();
        game.Wait(later.AuthorizeKey(guest.Login, "device", guest.Key));

        var prizes = game.Wait(later.GetLocalizedUserLetterBody(id, "en")).Prizes;
        Assert.Equal((2, 1, 100ul), (prizes.Count, prizes[0].BalanceGain!.Premium, prizes[1].ExperienceGain));
        // The letter is claimed twice, first with all the others and then alone. The single
        // transaction with a sum of 1 below shows that it was paid once.
        game.Wait(later.ClaimAllLetterPrizes());
        game.Wait(later.ClaimLetterPrize(id));

        Assert.Equal(1, Assert.Single(game.Wait(later.GetGameTransactions()), line => line.Kind == GameTransactionKind.InternalReferral).Sum);
        // The three letters are the one from registration, the delivered one, and the one for the
        // level that the 100 experience brought. The last arrived during the claim, so it is still
        // unread.
        server.Change(world => Assert.Equal([true, true, false], world.Players[0].Mailbox.Letters.Select(letter => letter.ReadAt is not null)));
    }

    [Fact]
    public void A_letter_without_a_prize_shows_its_payload_to_its_owner_and_pays_nothing()
    {
        var id = Deliver("Absent", payload: new() { ExperienceDelta = 70, Me = new() { Name = "Fennel" } });
        var body = Body(id);
        Assert.Equal((false, 0, UserLetterPayloadType.TeamMonsterReward), (body.NeedsAction, body.Prizes.Count, body.PayloadType));
        var reward = JsonSerializer.Deserialize<MonsterBattleRewardTotal>(game.Wait(hub.GetUserLetterPayload(id)))!;
        Assert.Equal((70ul, "Fennel"), (reward.ExperienceDelta, reward.Me!.Name));

        var stranger = game.ConnectAnother();
        game.RegisterGuest(stranger);
        Assert.Null(game.Wait(stranger.GetUserLetterPayload(id)));

        game.Wait(hub.ClaimLetterPrize(id));
        // The claim marks the letter as read, but the 70 experience in the payload are only shown:
        // the guest remains at 20.
        Assert.Equal((true, 20ul), (Body(id).IsRead, Me.Experience));
    }

    [Fact]
    public void A_full_mailbox_drops_only_claimed_letters()
    {
        var ids = Enumerable.Range(0, 60).Select(_ => Deliver("Daily")).ToList();
        game.Wait(hub.ClaimLetterPrize(ids[5]));
        Deliver("Daily");
        // The mailbox is over its limit, and the one claimed Daily letter makes way while
        // unclaimed ones stay.
        Assert.Null(Body(ids[5]));

        game.Wait(hub.ClaimAllLetterPrizes());
        // 40 coins from the start, 60 from the letter that was already there, and 30 for each of
        // the 61 Daily letters, including the dropped one: 40 + 60 + 1830 = 1930.
        Assert.Equal(40 + 60 + 61 * 30, Me.Balance.Ingame);
        // With everything claimed, nothing protects the old letters any longer, so the next
        // delivery trims the mailbox to 50.
        Deliver("Daily");
        server.Change(world => Assert.Equal(50, world.Players[0].Mailbox.Letters.Count));
    }

    /// <summary>Friends can be made up by anybody who finishes the tutorial often enough.</summary>
    [Fact]
    public void Others_cannot_fill_a_mailbox_and_every_unclaimed_prize_is_paid()
    {
        game.Wait(hub.ClaimAllLetterPrizes());
        for (var i = 0; i < 48; i++) Deliver("Level 2");
        // The first 200 letters bring one premium each and the last 100 nothing. They can't all
        // have a place among 50 letters, so their premium has to be gathered in the letters that
        // remain.
        for (var i = 0; i < 300; i++) Deliver("Friend", i < 200 ? [new() { Premium = 1 }] : []);
        server.Change(world => Assert.Equal(50, world.Players[0].Mailbox.Letters.Count));

        var known = new List<UserLetterHeader>();
        hub.EvtOnUserLetters += letters => known = [.. letters];
        var newest = Deliver("Friend", [new() { Premium = 1 }]);
        game.WaitUntil(() => known.Exists(letter => letter.Id == newest));
        // The client's own list of letters must account for the whole sum, 200 + 1, before
        // anything is claimed.
        Assert.Equal(201, known.Sum(letter => Body(letter.Id).Prizes.Sum(prize => prize.BalanceGain?.Premium ?? 0)));
        var gems = Me.Balance.Premium;
        game.Wait(hub.ClaimAllLetterPrizes());
        Assert.Equal(gems + 201, Me.Balance.Premium);
    }

    [Fact]
    public void A_full_mailbox_adds_up_money_but_keeps_every_other_prize()
    {
        for (var i = 0; i < 50; i++) Deliver("Level 2");
        var experience = Deliver("Friend", [new() { Experience = 5 }]);
        Deliver("Friend", [new() { Premium = 1 }]);
        // The premium of the second Friend letter could be added to another letter's money, but
        // experience can't, so this letter must outlast the delivery after it.
        Assert.Equal(5ul, Body(experience).Prizes[0].ExperienceGain);
    }

    [Fact]
    public void A_full_storeroom_refuses_the_claim_and_the_letter_keeps_its_prizes()
    {
        var id = Deliver("Daily", [new() { Ingame = 5, Item = [2, 0, 1] }, new() { Item = [3, 0, 1] }]);
        server.Change(world => world.Players[0].Data.MaxStoreroomStorage = 1);
        // Two items don't fit into one cell, so the claim is refused as a whole. The 45 coins at
        // the end, 40 + 5, show that the coins were neither paid early nor lost.
        Refuses(ServerError.P_LetterItemsDeniedLK, hub.ClaimLetterPrize(id));

        server.Change(world => world.Players[0].Data.MaxStoreroomStorage = 2);
        game.Wait(hub.ClaimLetterPrize(id));
        Assert.Equal((2, 45), (Me.StoreroomItems.Count, Me.Balance.Ingame));
    }

    /// <summary>The client sorts letters by their dates.</summary>
    [Fact]
    public void A_new_letter_is_the_newest_even_after_the_clock_was_set_back()
    {
        var older = Deliver("Daily");
        server.Restart(meanwhile: () => server.SetClock(server.Now.AddDays(-7)));
        server.LetPass(5);
        var newer = Deliver("Daily");

        var later = game.ConnectAnother();
        game.Wait(later.AuthorizeKey(guest.Login, "device", guest.Key));
        // The clock went back seven days and then forward 5 seconds. The new date counts on from
        // the older letter, so the difference is 5 seconds and not almost minus a week.
        Assert.Equal(TimeSpan.FromSeconds(5), DateOf(newer) - DateOf(older));

        DateTime DateOf(long id) => game.Wait(later.GetLocalizedUserLetterBody(id, "en")).CreationTimestamp;
    }

    /// <summary>
    /// Assert.Throws wants exactly this exception type, so it has to come out of server.Change
    /// unwrapped.
    /// </summary>
    [Fact]
    public void Prizes_for_an_unknown_occasion_are_not_lost_silently() =>
        Assert.Throws<ArgumentException>(() => Deliver("Birthday", [new() { Ingame = 5 }]));

    UserLetterBody Body(long id) => game.Wait(hub.GetLocalizedUserLetterBody(id, "en"));

    /// <summary>
    /// Returns the id of the last letter in the mailbox, which relies on a delivery putting its
    /// letter at the end.
    /// </summary>
    long Deliver(string occasion, GiftRow[]? prizes = null, MonsterBattleRewardTotal? payload = null)
    {
        var id = 0L;
        server.Change(world =>
        {
            server.Service<Letters>().Deliver(world.Players[0], occasion, prizes, payload);
            id = world.Players[0].Mailbox.Letters[^1].Id;
        });
        return id;
    }
}
