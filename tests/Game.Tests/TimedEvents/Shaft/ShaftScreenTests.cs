namespace Tests;

/// <summary>What the shaft's screens show for given answers of the server.</summary>
public sealed class ShaftScreenTests : IDisposable
{
    static readonly ShaftEfficiencyLevel[] Levels =
    [
        new() { Level = 1, Referral1Count = 5, Share = 0.05f }, new() { Level = 2, Referral1Count = 10, Share = 0.1f },
        new() { Level = 3, Referral1Count = 20, Share = 0.2f }
    ];

    readonly Playtester player = new();

    public ShaftScreenTests() => player.EnterAsGuest();

    static ShaftEventInterfaceEvents Shaft => EVGlobal.Events<ShaftEventInterfaceEvents>();

    [Theory]
    [InlineData(0.1f, "green", "green 10%", "20%")]
    [InlineData(0f, "(5%)", "(10%)", "(20%)")]
    public void The_ladder_writes_the_own_share_and_the_next_one_large(float ratio, params string[] rungs)
    {
        Show(new() { ProfitRatio = ratio });
        Assert.Equal(rungs, player.The<ShaftLadderPanel>().profitStripes.Take(3).Select(stripe => string.Join(' ', (string[])
        [
            .. stripe.GreenStripe.Active ? ["green"] : (string[])[],
            .. stripe.ActiveValueText.Owner.Active ? [$"{stripe.ActiveValueText.Content}"] : (string[])[],
            .. stripe.InactiveValueText.Owner.Active ? [$"({stripe.InactiveValueText.Content})"] : (string[])[]
        ])));
    }

    [Theory]
    [InlineData(2, 1, 4, "keep 6/10", 0.6f, 0, 0)]
    [InlineData(1, 1, 7, "next 3/10", 0, 0.3f, 0)]
    [InlineData(2, 2, 18, "next 2/20", 0, 0, 0.1f)]
    [InlineData(3, 3, 0, "highest ", 1, 0, 0)]
    public void The_friends_bar_counts_towards_the_level_at_stake(
        int current, int next, int missing, string said, float green, float yellow, float orange)
    {
        Show(new() { EfficiencyLevel = current, ProspectiveEfficiencyLevel = next, RequiredReferralsForNewLevel = missing, ReferralsCount = 21 });
        var panel = player.The<ShaftReferralsPanel>();
        var purpose = panel.referralsCountMaxLabel.Active ? "highest" : panel.referralsCountMaintenanceLabel.Active ? "keep" : "next";
        Assert.Equal(said, $"{purpose} {(panel.referralsCountText.Owner.Active ? panel.referralsCountText.Content : "")}");
        Assert.Equal((green, yellow, orange), (
            panel.referralsCountGreenStripe.FillAmount, panel.referralsCountYellowStripe.FillAmount, panel.referralsCountOrangeStripe.FillAmount));
    }

    [Theory]
    [InlineData(0, 0, 4)] // nothing to repair
    [InlineData(100, 50, 0)]
    [InlineData(100, 100, 1)]
    [InlineData(100, 390, 2)]
    [InlineData(100, 400, 3)]
    [InlineData(100, 2000, 4)]
    public void The_repair_fund_decides_the_state_of_the_shaft(double cost, double fund, int state)
    {
        var settings = new ShaftStatusSettings { durationTo = [1, 2, 4, 7, 14] };
        Assert.Equal(state, settings.GetStatusIndex(settings.GetRepairRatio(Gems(cost), Gems(fund)), count: 5));
        Assert.Equal(Math.Min(state, 1), settings.GetStatusIndex(settings.GetRepairRatio(Gems(cost), Gems(fund)), count: 2));
    }

    [Fact]
    public void Diggers_are_ranked_by_gems_and_by_friends_and_their_names_stay_text()
    {
        var own = EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Id;
        player.The<ShaftRating>().Show(
        [
            new() { Id = -1, Name = "A", Investments = Gems(5), ReferralsCount = 2, SpecialItem = new() },
            new() { Id = own, Name = "{gem}", Investments = Gems(7), SpecialItem = new() },
            new() { Id = -3, Name = "C", Investments = Gems(7), ReferralsCount = 2 }
        ]);
        var rating = player.The<ShaftRating>();
        Assert.Equal(["1 {\u2060gem}", "2 C", "3 A", " "], rating.investmentsRatingEntries.Take(4).Select(Describe));
        Assert.Equal(["1 A", "2 C", "3 {\u2060gem}", " "], rating.referralsRatingEntries.Take(4).Select(Describe));
        Assert.Equal(("1 {\u2060gem}", "3 {\u2060gem}"), (Describe(rating.myInvestmentsRatingEntry), Describe(rating.myReferralsRatingEntry)));

        static string Describe<T>(ShaftRatingEntry<T> entry) where T : ShaftRatingEntry<T> =>
            entry.trackableItem is null ? " " : $"{entry.ratingText.Content} {entry.nameText.Content}";
    }

    [Fact]
    public void Only_a_message_without_buttons_closes_when_it_is_tapped()
    {
        var pressed = "";
        var dialog = player.The<ShaftEventMessageDialog>();
        Shaft.OpenShaftEventMessageTwoButtons!("A question", "One", "Two", () => pressed += "1", () => pressed += "2");
        player.Wait(0.5);
        player.Press<ShaftEventMessageNoButtonsButton>();
        Assert.True(dialog.Owner.IsShown);
        Shaft.OpenShaftEventMessageOneButton!("News", "Three", () => Shaft.OpenShaftEventMessageNoButtons!("The end"));
        player.Wait(0.5);
        Assert.False(player.Sees("One") || player.Sees("Two"));
        player.Press("Three");
        Assert.True(player.Sees("The end"));
        player.Press<ShaftEventMessageNoButtonsButton>();
        Assert.Equal((false, ""), (dialog.Owner.IsShown, pressed));
    }

    [Fact]
    public void Escape_answers_any_message_with_its_last_button()
    {
        var pressed = "";
        Shaft.OpenShaftEventMessageTwoButtons!("A question", "One", "Two", () => pressed += "1", () => pressed += "2");
        player.Press(EditKey.Escape);
        Shaft.OpenShaftEventMessageOneButton!("News", "Three", () => Shaft.OpenShaftEventMessageNoButtons!("The end"));
        player.Wait(1);
        player.Press(EditKey.Escape);
        Assert.True(player.Sees("The end"));
        player.Press(EditKey.Escape);
        Assert.Equal((false, "2"), (player.The<ShaftEventMessageDialog>().Owner.IsShown, pressed));
    }

    [Fact]
    public void Help_and_advice_do_not_follow_the_player_to_another_screen()
    {
        Shaft.OpenHint!();
        player.Wait(1);
        player.Press(Terms.UI.GeneralDialogs_Ok); // there is no advice yet, and a message says so

        player.Do("phase me SHAFT Round");
        Shaft.OpenContextHelp!();
        Shaft.OpenHint!();
        player.Wait(1);
        Assert.True(player.The<ShaftEventContextHelp>().Owner.IsShown && player.The<ShaftEventHints>().Owner.IsShown);
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(WorldmapGameContext), 0);
        player.Wait(1);
        Assert.False(player.The<ShaftEventContextHelp>().Owner.IsShown || player.The<ShaftEventHints>().Owner.IsShown);
    }

    [Fact]
    public void A_refund_waits_for_the_player_and_is_shown_part_by_part()
    {
        var tests = EVGlobal.Events<TestButtonEvents>();
        tests.TestEventShaftEventCashbackAvailable!(1, new());
        player.Wait(1); // one of two seconds
        player.Press<WorldMapButton>();
        player.Wait(3);
        Assert.False(player.The<ShaftEventCashbackWindow>().Owner.IsShown);
        player.Press<WorldMapCloseButton>();
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(LogoutScreenGameContext), 0);
        player.Wait(3);
        Assert.False(player.The<ShaftEventCashbackWindow>().Owner.IsShown);
        EVGlobal.Events<AuthorizationEvents>().Reauthorize!();
        player.ComeHome();
        player.WaitUntil(() => player.Sees(Terms.Screens.ShaftEventCashbackWindow_MessageText));
        player.Wait(0.5);
        player.Press<CloseShaftEventCashbackWindowButton>();

        tests.TestEventShaftEventCashbackClaimed!(1, new()
        {
            Coins = new() { Ingame = 300 }, BotCrystals = Gems(5),
            Items = [new() { Class = 1, Kind = 1, ViewLevel = 1 }, new()], Materials = [new() { Kind = 1, Amount = 2 }]
        });
        player.Wait(1);
        Term[] parts =
            ["300", "5", Terms.Screens.ShaftEventCashbackWindow_ItemsTitle, Terms.Screens.ShaftEventCashbackWindow_MaterialsTitle];
        foreach (var part in parts)
        {
            Assert.Contains(player.All<Text>(), text => text.Owner.IsShown && $"{text.Content}".EndsWith($"{part}", StringComparison.Ordinal));
            player.Press<OkShaftEventCashbackButton>();
        }
        Assert.False(player.The<ShaftEventCashbackWindow>().Owner.IsShown);
    }

    public void Dispose() => player.Dispose();

    void Show(ShaftEventStatus status) => player.The<ShaftEventInterface>().Show(new(status, Levels, Pickaxe: null, Place: 0));

    static MultiCurrency Gems(double amount) => new() { Premium = amount };
}
