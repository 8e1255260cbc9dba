/*
 * Watches how a guest gains friends, unasked or through a code in the chat, and what these pay in
 * gems and letters. A code is "T" followed by the account's id. `Pass` moves the clock and runs
 * `Friends` and `Invitations` once, so nothing that depends on time is certain to happen without
 * it. The other helpers read results, mostly through the hub.
 */
using Server;

namespace Tests;

public sealed class ReferralTests : ServerTest
{
    const int Minute = 60, Day = 24 * 60 * Minute, Week = 7 * Day;

    readonly string code;

    public ReferralTests()
    {
        game.RegisterGuest(hub);
        code = $"T{game.Wait(hub.WhoAmI())}";
    }

    [Fact]
    public void Two_friends_come_unasked_and_bring_the_other_levels()
    {
        Pass(20 * Minute);
        // One friend arrives with two more below, so each arrival adds three rows, one for each
        // level.
        Assert.Equal([1, 2, 3], Listed().Select(friend => friend.Level));
        Pass(20 * Minute);
        Assert.Equal([1, 2, 3, 1, 2, 3], Listed().Select(friend => friend.Level));
        Assert.Distinct(Listed().Select(friend => friend.UserId));
        Assert.Equal(2, Listed(2).Length);
        // Each of the two friends brought one letter and one gem; those on deeper levels brought
        // none.
        Assert.Equal((2, 2), (Letters("Friend"), game.Wait(hub.GetReferralBonusTotal()).Premium));
    }

    [Fact]
    public void The_own_code_in_the_chat_brings_three_friends_a_day_and_twenty_in_all()
    {
        // Near misses: no code at all, a longer number that starts with the code, and letters
        // joined to its front.
        foreach (var line in (string[])["Hello", $"{code}0", $"my{code}"]) game.Wait(hub.SendMessageToPublicChat(line));
        Pass(Minute);
        Assert.Empty(Listed());

        // The code counts in lower case, within a link and between punctuation. The fourth line is
        // valid too but meets the limit of three a day, hence the second 3 in the expected counts.
        string[] invitations = [$"Visit me! {code.ToLowerInvariant()}.", $"https://thornwick.example/?reflink_code={code}", $"({code})", code];
        foreach (var (line, friends) in invitations.Zip([1, 2, 3, 3]))
        {
            game.Wait(hub.SendMessageToPublicChat(line));
            Pass(Minute);
            Assert.Equal(friends, OwnFriends());
        }

        // Eight days with three invitations each could add 24 to the first three friends, well
        // over the limit of twenty.
        for (var day = 0; day < 8; day++)
        {
            Pass(Day);
            for (var i = 0; i < 3; i++)
            {
                game.Wait(hub.SendMessageToPublicChat(code));
                Pass(Minute);
            }
        }
        // Twenty friends with two more below each make 60 rows.
        Assert.Equal((20, 60), (OwnFriends(), Listed().Length));
    }

    [Fact]
    public void Friends_pay_weekly_up_to_a_limit_that_bought_gems_raise_for_a_while()
    {
        Pass(0);
        for (var i = 0; i < 12; i++) server.Do("friend me");
        Assert.Equal((10, 10), (Received(), Letters("Friend"))); // the last two bring nothing that the unread letters do not tell
        Pass(Week + 1);
        // The weekly payment is again cut to the limit of 10, which makes 20, and one letter
        // covers all of it.
        Assert.Equal((20, 1), (Received(), Letters("Friends weekly")));
        Assert.Equal(0, game.Wait(hub.GetRealLimitDecrease()).LimitDecrease);

        var limit = 0.0;
        hub.EvtOnReferrerLimitChanged += now => limit = now;
        // Forty gems raise the limit from 10 to 14. The rise is taken back in weekly steps of 2,
        // so the next payment is 12 and the total 20 + 12 = 32.
        server.Change(world => ((IGemsBought)server.Service<Friends>()).Bought(world.Players[0], 40));
        game.WaitUntil(() => limit == 14);
        var decrease = game.Wait(hub.GetRealLimitDecrease());
        Assert.Equal((2, TimeSpan.FromDays(7).Ticks), (decrease.LimitDecrease, decrease.DecreaseAfter));
        Pass(Week + 1);
        game.WaitUntil(() => limit == 12);
        Assert.Equal(32, Received());
    }

    [Fact]
    public void A_long_absence_pays_one_week_and_lowers_the_limit_for_each()
    {
        Pass(0);
        server.Do("friend me");
        server.Change(world => ((IGemsBought)server.Service<Friends>()).Bought(world.Players[0], 800));
        // Three weeks pass in one step with one beat, so payment and lowering must be worked out
        // from the time that passed.
        Pass(3 * Week + 60);
        Assert.Equal(3, Received()); // one is from a friend who came meanwhile
        server.Change(world => Assert.Equal(20, world.Players[0].Data.ReferrerLimit.Premium));
    }

    [Fact]
    public void A_neighbour_offers_a_code_that_can_be_accepted_once_but_friends_cannot_invite_back()
    {
        Pass(0);
        server.Do("friend me");
        Pass(6 * Minute);
        // A neighbour's offer is recognised by its own code in the text; `First` throws if none
        // has been posted by now.
        var offer = game.Wait(hub.GetLastPublicChatMessages()).First(line => line.MessageText.Contains($"T{line.UserId}"));

        // The list covers three levels, so the refusal is tested for friends of friends as well.
        foreach (var friend in Listed()) Refuses(ServerError.P_ReferrerIsAlreadyAReferralLK, hub.SetReferralParent(friend.ReferralId));
        var (accepted, inviter) = ("", 0L);
        hub.EvtOnReferralParentChanged += (name, id) => (accepted, inviter) = (name, id);
        game.Wait(hub.SetReferralParent($"T{offer.UserId}"));
        // The handler sets both values at once, so the name is there as soon as the id has
        // arrived.
        game.WaitUntil(() => inviter == offer.UserId);
        Assert.Equal($"T{offer.UserId}", accepted);
        Refuses(ServerError.P_ReferralLinkAlreadyLinkedLK, hub.SetReferralParent("T201"));
    }

    /// <summary>Each accepts the code of the one before; the first cannot accept the last one's.</summary>
    [Fact]
    public void Invitations_never_form_a_ring_and_reach_three_levels_up()
    {
        var (last, lastCode) = (hub, code);
        for (var i = 0; i < 4; i++)
        {
            last = game.ConnectAnother();
            game.RegisterGuest(last);
            game.Wait(last.SetReferralParent(lastCode));
            lastCode = $"T{game.Wait(last.WhoAmI())}";
        }
        // The last guest is four levels down, one deeper than the list reaches, and still the ring
        // is refused.
        Refuses(ServerError.P_ReferrerIsAlreadyAReferralLK, hub.SetReferralParent(lastCode));
        Assert.Equal([1, 2, 3], Listed().Select(friend => friend.Level));
    }

    ReferralInfo[] Listed(int count = 100) => game.Wait(hub.GetReferrals(count));

    int OwnFriends() => Listed().Count(friend => friend.Level == 1);

    double Received() => game.Wait(hub.GetReferralBonusTotal()).Premium;

    int Letters(string occasion)
    {
        var count = 0;
        // Letters keep the id of their table row, so the occasion is translated first; an unknown
        // one throws.
        var row = server.Service<LetterTable>().Letters.First(row => row.When == occasion).Id;
        server.Change(world => count = world.Players[0].Mailbox.Letters.Count(letter => letter.Row == row));
        return count;
    }

    /// <summary>Sets the clock forward, after which everything that is due is done once.</summary>
    void Pass(double seconds)
    {
        // However far the clock jumps, each service gets a single beat. `Pass(0)` runs both
        // without moving the clock.
        server.SetClock(server.Now.AddSeconds(seconds));
        server.Beat<Friends>();
        server.Beat<Invitations>();
    }
}
