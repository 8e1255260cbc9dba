/*
 * Claims rewards as a player would and checks both the new balances and the pushes that announce
 * them. Handlers are attached before the guest registers, so they also hear what registration
 * sends. The sums build on a guest's first 40 coins and 10 premium.
 */
namespace Tests;

/// <summary>Rewards from promo codes, letters and new levels.</summary>
public sealed class RewardTests : ServerTest
{
    [Fact]
    public void A_code_brings_its_gift_once()
    {
        var gems = new List<double>();
        hub.EvtOnMoneyBalanceChanged += balance => gems.Add(balance.Premium);
        game.RegisterGuest(hub);

        // Spaces and letter case don't matter, so the second spelling is recognised as the same
        // code.
        Assert.Equal(PromocodeResult.Ok, game.Wait(hub.CheckPromocodeGift(" thirdbubble ")));
        Assert.Equal(PromocodeResult.AlreadyAccepted, game.Wait(hub.CheckPromocodeGift("THIRDBUBBLE")));
        Assert.Equal(PromocodeResult.Unknown, game.Wait(hub.CheckPromocodeGift("GIVEMEALL")));
        // 10 + 15 = 25, and a single push, because the repeated and the unknown code change
        // nothing.
        Assert.Equal([25], gems);
        Assert.Equal(15, Assert.Single(game.Wait(hub.GetGameTransactions())).Sum);
    }

    [Fact]
    public void Letters_come_in_time_and_their_prizes_are_claimed_once()
    {
        var (letters, coins) = (new List<UserLetterHeader>(), new List<double>());
        // The full list replaces what was collected; later letters are added one by one and
        // claimed ones removed.
        hub.EvtOnUserLetters += all => letters = [.. all];
        hub.EvtOnNewUserLetter += letter => letters.Add(letter);
        hub.EvtOnUserLetterRead += read => letters.RemoveAll(letter => read.Any(one => one.Id == letter.Id));
        hub.EvtOnMoneyBalanceChanged += balance => coins.Add(balance.Ingame);
        game.RegisterGuest(hub);
        // The time is in seconds: one second more than twelve minutes, by which two letters must
        // be there.
        server.LetPass(12 * 60 + 1);
        game.WaitUntil(() => letters.Count == 2);

        var body = game.Wait(hub.GetLocalizedUserLetterBody(letters[0].Id, "en"));
        Assert.Equal(("Letter01", true, 60), (body.Text, body.NeedsAction, body.Prizes[0].BalanceGain!.Ingame));
        Assert.Null(game.Wait(hub.GetLocalizedUserLetterBody(5, "en")));

        game.Wait(hub.ClaimLetterPrize(letters[0].Id));
        game.Wait(hub.ClaimAllLetterPrizes());
        game.Wait(hub.ClaimAllLetterPrizes());
        // 40 + 60 = 100 for the first letter, then 25 for the other. The second claim of all finds
        // nothing and sends no push.
        Assert.Equal([100, 125], coins);
        Assert.Empty(letters);
    }

    [Fact]
    public void Two_levels_at_once_bring_what_each_of_them_brings()
    {
        var heard = new List<string>();
        hub.EvtOnExperienceAmountChanged += (now, next) => heard.Add($"{now} of {next}");
        hub.EvtOnLevelChanged += level => heard.Add($"level {level}");
        hub.EvtOnStoreroomStorageChanged += cells => heard.Add($"{cells} cells");
        hub.EvtOnMoneyBalanceChanged += balance => heard.Add($"{balance.Ingame} coins");
        hub.EvtOnNewUserLetter += _ => heard.Add("letter");
        game.RegisterGuest(hub);
        // Drops what registration announced, so that only the gift is compared.
        heard.Clear();

        Assert.Equal("given", server.Do($"give {game.Wait(hub.WhoAmI())} 0 0 400"));
        game.WaitUntil(() => heard.Count == 9);
        // Experience is announced once, with the final amount, then four messages follow for each
        // level in order. Level 2 brings 200 coins (40 to 240) and level 3 brings 450 (240 to
        // 690).
        Assert.Equal(["420 of 1000", "level 2", "12 cells", "240 coins", "letter", "level 3", "14 cells", "690 coins", "letter"], heard);
    }
}
