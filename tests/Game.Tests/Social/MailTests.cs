using Microsoft.AspNetCore.SignalR;

namespace Tests;

/// <summary>The mailbox, from the badge to the last letter.</summary>
public sealed class MailTests : IDisposable
{
    readonly TornLetter torn = new();
    readonly Playtester player;

    public MailTests()
    {
        player = new(callFilter: torn);
        player.EnterAsGuest();
    }

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    bool HasBadge => player.The<PostSystemButtonNotifier>().Owner.Active;

    IReadOnlyList<PostSystemMessageEntry> Letters => player.The<PostSystemMessagesScrollView>().entityButtonList;

    [Theory, InlineData("en"), InlineData("de")]
    public void A_player_reads_a_letter_and_then_collects_all_others_at_once(string language)
    {
        player.Speak(language);
        player.Wait(0.2);
        Assert.True(HasBadge);
        player.Press<PostSystemButton>();
        Assert.False(HasBadge);
        player.Press<PostSystemWindowCloseButton>();
        Assert.True(HasBadge); // until the present is collected
        player.Press<PostSystemButton>();
        var coins = Account.Balance.Ingame;
        player.Press(Letters[0].Owner);
        var lines = new Term("Messages/Letter01").ToString().Split('\n', 2);
        Assert.EndsWith(lines[1], player.The<PostSystemMessageWindow>().messageText.Content.ToString());
        Assert.Equal(("60", "5"), (Amount(Shown.coinPrize), Amount(Shown.crystalPrize)));
        player.Press(Terms.Screens.PostSystemMessageWindow_CollectButton);
        Assert.Equal(coins + 60, Account.Balance.Ingame);
        Assert.False(player.Sees(Terms.Screens.PostSystemWindow_CollectAllButton));

        foreach (var letter in new[] { 6, 3, 4, 3, 2, 18 }) player.Do($"letter me {letter}");
        player.Wait(0.5);
        Assert.Equal(7, Letters.Count);
        player.Press(Letters[0].Owner);
        Assert.Single(Shown.messageRewardsScrollView.entityButtonList);
        player.Press(EditKey.Enter);
        player.Press(Terms.Screens.PostSystemWindow_CollectAllButton);
        Assert.Equal(("80", "20"), (Amount(Total.coinPrize), Amount(Total.festivePrizes[0])));
        Assert.False(Total.crystalPrize.Owner.IsShown || Total.festivePrizes[1].Owner.IsShown);
        Assert.Equal(["2", "5", "2"], Total.messageRewardsScrollView.entityButtonList.Select(entry => $"{entry.amountText.Content}"));

        player.Press(EditKey.Enter);
        Assert.Equal(coins + 140, Account.Balance.Ingame);
        Assert.All(Letters, letter => Assert.True(letter.trackableItem.body!.IsRead));
        Assert.False(player.The<MessagePrizeTotalWindowOpenButton>().Owner.IsShown || player.The<MessagePrizeReadAllButton>().Owner.IsShown);
        player.Press<PostSystemWindowCloseButton>();
        Assert.False(HasBadge);
    }

    [Fact]
    public void Letters_without_a_prize_are_marked_as_read_and_the_filter_tells_them_apart()
    {
        player.Do("letter me 19");
        player.Do("letter me 19");
        player.Press<PostSystemButton>();
        player.Press(Letters[2].Owner); // the newest letters come first
        player.Press(Terms.Screens.PostSystemMessageWindow_CollectButton);
        player.Press(Letters[0].Owner);
        player.Press(Terms.Screens.PostSystemMessageWindow_ReadButton);

        player.Press<PostSystemMessagesFilterButton>();
        Assert.Single(Letters);
        player.Press(Terms.Screens.PostSystemWindow_ReadAllButton);
        Assert.Empty(Letters);
        Assert.True(player.Sees(Terms.Screens.PostSystemWindow_LettersMissingText));
        player.Press<PostSystemMessagesFilterButton>();
        Assert.Equal(3, Letters.Count);
        player.Press(Letters[0].Owner);
        player.Press(EditKey.Escape);
        player.Press(EditKey.Escape);
        Assert.False(player.The<PostSystemWindow>().Owner.IsShown);
    }

    [Fact]
    public void A_full_chest_keeps_the_present_in_its_letter()
    {
        player.Do("letter me 6");
        player.Change(world => world.Players[0].Data.MaxStoreroomStorage = 0);
        player.Press<PostSystemButton>();
        player.Press(Letters[0].Owner);
        player.Press(Terms.Screens.PostSystemMessageWindow_CollectButton);
        Assert.True(player.Sees(Terms.ServerError.LetterItemsDenied));
        Assert.False(Letters[0].trackableItem.body!.IsRead);
    }

    [Fact]
    public void A_team_victory_while_away_is_told_by_its_letter()
    {
        MonsterBattleRewardTotal? shown = null;
        EVGlobal.Events<MonsterHuntEvents>().OpenTeamVictoryWindow += (_, reward) => shown = reward;
        player.Change(world => world.Players[0].Mailbox.Letters.Add(
            new(world.NewId(), 19, world.Players[0].CreatedAt.AddHours(1)) { Payload = """{"ExperienceDelta":70,"AdIngameRewardFactor":0.5}""" }));
        player.AfterRestart(() =>
        {
            EVGlobal.Events<MonsterHuntEvents>().OpenTeamVictoryWindow += (_, reward) => shown = reward;
            player.EnterAsGuest();
            player.Press<PostSystemButton>();
            player.Press(Letters[0].Owner);
            player.Press(Terms.Screens.PostSystemMessageWindow_DetailsButton);
            Assert.Equal((70ul, 0f), (shown!.ExperienceDelta, shown.AdIngameRewardFactor));
        });
    }

    [Fact]
    public void A_letter_that_cannot_be_fetched_hides_no_other_and_is_asked_for_again()
    {
        var first = 0L;
        player.Change(world => first = world.Players[0].Mailbox.Letters[0].Id);
        torn.Letter = first;
        player.Press<PostSystemButton>();
        Assert.True(player.Sees(Terms.Screens.PostSystemWindow_LettersLoadingText));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Do("letter me 19");
        player.Wait(0.5);
        Assert.NotEqual(first, Assert.Single(Letters).trackableItem.Id);

        player.Press(Terms.UI.GeneralDialogs_Ok);
        torn.Letter = 0;
        player.Wait(20, frameTime: 0.1);
        Assert.Equal(2, Letters.Count);
    }

    public void Dispose() => player.Dispose();

    /// <summary>Fails to deliver the contents of one letter.</summary>
    sealed class TornLetter : IHubFilter
    {
        public long Letter { get; set; }

        public ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next) =>
            call.HubMethodName == nameof(IServer.GetLocalizedUserLetterBody) && (long)call.HubMethodArguments[0]! == Letter
                ? throw new HubException("The letter is torn")
                : next(call);
    }

    MessagePrizes Shown => player.The<PostSystemMessageWindow>().prizeControls;

    MessagePrizes Total => player.The<MessagePrizeTotalWindow>().prizeControls;

    static string Amount(Component control) => control.Owner.IsShown ? $"{control.Owner.All<Text>().First().Content}" : "hidden";
}
