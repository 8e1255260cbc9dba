namespace Tests;

/// <summary>The weed field: growing, merging, brewing and selling.</summary>
public sealed class FieldTests : IDisposable
{
    readonly Playtester player = new();

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;
    static Preferences Preferences => EVGlobal.Instance.Get<Preferences>();
    static GatherWeedEvents Events => EVGlobal.Events<GatherWeedEvents>();

    List<GameCell> Cells => player.The<GameField>().Cells;

    /// <summary>The weed level on each pad; 0 if the pad is empty or its weed is still growing.</summary>
    int[] Weeds => [.. Cells.Where(cell => cell.interActivity).Select(cell => cell.WeedReady ? cell.WeedInstance!.Level : 0)];

    bool IsPotionReady => player.The<TemporaryPotionButton>().Owner.IsShown;

    public FieldTests() => player.EnterAsGuest();

    public void Dispose() => player.Dispose();

    [Fact]
    public void Weeds_become_a_potion_and_the_potion_money()
    {
        player.Press<GatherWeedsButton>();
        player.Wait(11);
        Assert.Equal([1, 1, 0, 0, 0, 0], Weeds);
        Drop(0, on: Cells[1]);
        Assert.Equal([0, 2, 0, 0, 0, 0], Weeds);

        Drop(1, on: player.The<CauldronDropField>());
        Assert.True(player.Sees(Terms.UI.CauldronDropField_DroppedWeedsCount.With(1, 10)));
        var promised = ulong.Parse(player.The<BrewPreview>().experience.Content.ToString());
        player.Press<BrewButton>();
        player.Wait(80);
        Assert.Equal([1, 1, 1, 1, 1, 1], Weeds);

        var (coins, experience) = (Account.Balance.Ingame, Account.Experience);
        player.Press<TemporaryPotionButton>();
        player.Press<SellPotionButton>();
        Assert.False(player.The<PotionBrewedDialog>().Owner.IsShown);
        Assert.True(Account.Balance.Ingame > coins);
        Assert.Equal(experience + promised, Account.Experience);
    }

    [Fact]
    public void Two_splashes_ripen_a_weed_and_a_full_field_tells_why_nothing_grows()
    {
        player.Press<GatherWeedsButton>();
        for (var splash = 0; splash < 2; splash++) player.PressOnce(player.The<AccelerateButton>().Owner);
        Assert.Equal([1, 0, 0, 0, 0, 0], Weeds);
        Assert.False(player.Sees(Terms.Screens.GatherWeeds_FullText));

        player.Wait(30, frameTime: 0.5);
        Assert.True(player.Sees(Terms.Screens.GatherWeeds_FullText) && !player.Sees(Terms.Screens.GatherWeeds_WateredInVainText));
        player.Press<AccelerateButton>();
        Assert.True(player.Sees(Terms.Screens.GatherWeeds_WateredInVainText));
        player.Wait(4);
        Assert.False(player.Sees(Terms.Screens.GatherWeeds_WateredInVainText));

        Drop(0, on: Cells[1]);
        Assert.False(player.Sees(Terms.Screens.GatherWeeds_FullText));
    }

    [Fact]
    public void Different_weeds_change_places_and_what_grows_is_left_alone()
    {
        Remember(1, "[{'level':3,'progress':1},{'level':2,'progress':1},{'level':3,'progress':0.1}]");
        player.Press<GatherWeedsButton>();
        Drop(0, on: Cells[1]);
        Drop(0, on: Cells[2]);
        Drop(0, on: Cells[5]);
        player.Wait(0.5);
        Assert.Equal([2, 3, 0, 0, 0, 0], Weeds);
        Assert.All(Cells.Take(2), cell => Assert.Equal(cell.bed, cell.WeedInstance!.Owner.Parent));
    }

    [Fact]
    public void A_clock_that_was_set_back_stops_no_weed()
    {
        player.Press<GatherWeedsButton>();
        player.Wait(4);
        player.The<GameField>().Owner.Scene!.Clock.UtcNow -= TimeSpan.FromDays(400);
        player.Wait(2);
        Assert.Equal([1, 0, 0, 0, 0, 0], Weeds);
    }

    [Fact]
    public void A_weed_that_ripened_before_the_clock_was_set_back_does_not_stop_a_closed_field()
    {
        Remember(1, "[{'level':2,'progress':1,'timestamp':'2999-01-01T00:00:00+00:00'}]");
        player.Press<GatherWeedsButton>();
        player.Press<MinigameCloseButton>();
        player.Press<WorldMapCloseButton>();
        player.Wait(30, frameTime: 1);
        player.Press<GatherWeedsButton>();
        Assert.Equal([2, 1, 1, 1, 1, 1], Weeds);
    }

    [Fact]
    public void A_clock_that_was_set_back_adds_nothing_to_the_brewing_time_shown()
    {
        BrewElsewhere(1, [10]);
        player.The<GameField>().Owner.Scene!.Clock.UtcNow -= TimeSpan.FromHours(5);
        player.Press<GatherWeedsButton>();
        Assert.InRange(player.The<BrewProgressTimer>().timerText.SecondsLeft, 60, 75);
    }

    [Fact]
    public void A_new_field_grows_on_when_the_game_closes_before_its_first_weed_is_ripe()
    {
        player.Press<GatherWeedsButton>();
        Assert.Equal([0, 0, 0, 0, 0, 0], Weeds);
        player.AfterRestart(secondsLater: 100, steps: () =>
        {
            player.EnterAsGuest();
            player.Press<GatherWeedsButton>();
            Assert.Equal([1, 1, 1, 1, 1, 1], Weeds);
        });
    }

    /// <summary>Six pads give weeds up to level 6. Higher ones are left over from a world in which the player had more pads.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Weeds_that_the_server_would_refuse_are_lowered_in_the_cauldron(bool isAlreadyInCauldron)
    {
        var cauldrons = $"{{'stored':[{{'userId':{Account.Id},'cauldrons':[{{'level':1,'state':{{'weeds':[9]}}}}]}}]}}";
        if (isAlreadyInCauldron) Preferences.SetString("StoredCauldrons", cauldrons.Replace('\'', '"'));
        Remember(1, "[{'level':9,'progress':1},{'level':9,'progress':1}]");
        Preferences.Save();
        player.AfterRestart(() =>
        {
            player.EnterAsGuest();
            player.Press<GatherWeedsButton>();
            if (!isAlreadyInCauldron)
            {
                Drop(0, on: Cells[1]);
                Drop(1, on: player.The<CauldronDropField>());
            }
            player.Press<BrewButton>();
            Assert.Single(player.The<CauldronDropField>().BrewedPotions);
        });
    }

    /// <summary>The server pushes a new potion shortly before it has saved it.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_crash_loses_either_no_potion_or_no_weeds(bool isPotionSaved)
    {
        Remember(1, "[{'level':2,'progress':1}]");
        player.Press<GatherWeedsButton>();
        Drop(0, on: player.The<CauldronDropField>());
        player.Press<BrewButton>();
        if (!isPotionSaved) player.Change(world => world.Players[0].Brews.Clear());

        player.AfterRestart(secondsLater: 100, steps: () =>
        {
            player.EnterAsGuest();
            player.Press<GatherWeedsButton>();
            Assert.Equal((isPotionSaved, !isPotionSaved), (IsPotionReady, player.Sees(Terms.Screens.GatherWeeds_BrewButton)));
            if (!isPotionSaved) return;
            player.Press<TemporaryPotionButton>();
            player.Press<SellPotionButton>();
            Assert.False(player.Sees(Terms.Screens.GatherWeeds_BrewButton));
        });
    }

    [Fact]
    public void The_fire_can_be_lit_again_after_the_server_has_refused()
    {
        Remember(1, "[{'level':1,'progress':1}]");
        player.Press<GatherWeedsButton>();
        Drop(0, on: player.The<CauldronDropField>());
        player.Change(world => world.Players[0].Brews.Add(new() { Potion = new() { GameLevel = 1 }, IsReady = true }));
        player.Press<BrewButton>();
        player.Press(Terms.UI.GeneralDialogs_Ok);

        player.Change(world => world.Players[0].Brews.Clear());
        player.Press<BrewButton>();
        player.Wait(80, frameTime: 1);
        Assert.True(IsPotionReady);
    }

    [Fact]
    public void Weeds_wait_in_the_cauldron_while_it_holds_a_potion_from_another_device()
    {
        Remember(1, "[{'level':1,'progress':1}]");
        player.Press<GatherWeedsButton>();
        Drop(0, on: player.The<CauldronDropField>());
        BrewElsewhere(1, [1]);
        player.Wait(80, frameTime: 1);
        player.Press<TemporaryPotionButton>();
        player.Press<SellPotionButton>();
        Assert.True(player.Sees(Terms.UI.CauldronDropField_DroppedWeedsCount.With(1, 10)));
        Assert.True(player.The<BrewButton>().Owner.IsShown);
    }

    [Fact]
    public void Whatever_can_be_read_of_a_damaged_memory_comes_back_and_the_rest_is_kept_aside()
    {
        var weeds = "[{'level':2,'progress':1},{'level':'two'},{'level':0,'progress':1},{'level':99,'progress':1}]";
        var text = $"{{'stored':[{{'userId':'me'}},7,{{'userId':{Account.Id},'game':[{{'level':1,'field':{weeds}}}]}}]}}".Replace('\'', '"');
        Preferences.SetString("StoredWeeds", text);
        Preferences.SetString("StoredCauldrons",
            $"{{'stored':[{{'userId':{Account.Id},'cauldrons':[{{'level':44}},{{'level':1,'state':{{'busy':true,'weeds':[0,2,'x',30]}}}}]}}]}}"
                .Replace('\'', '"'));
        player.AfterRestart(() =>
        {
            player.EnterAsGuest();
            player.Press<GatherWeedsButton>();
            Assert.Equal([2, 0, 0, 6, 0, 0], Weeds);
            Assert.True(player.Sees(Terms.UI.CauldronDropField_DroppedWeedsCount.With(2, 10)));
            Assert.Equal(text, Preferences.GetString("StoredWeeds.damaged"));
        });
    }

    [Theory]
    [InlineData("{'stored':[{'userId':ID,'ga")]
    [InlineData("null")]
    [InlineData("{'stored':null}")]
    [InlineData("{'stored':[{'userId':ID,'game':null,'cauldrons':null}]}")]
    [InlineData("{'stored':[{'userId':ID,'game':[{'level':1,'field':null}],'cauldrons':[{'level':1,'state':null}]}]}")]
    public void A_memory_with_holes_in_it_leaves_a_field_that_works(string memory)
    {
        var text = memory.Replace("ID", $"{Account.Id}").Replace('\'', '"');
        string[] keys = ["StoredWeeds", "StoredCauldrons"];
        foreach (var key in keys) Preferences.SetString(key, text);
        player.AfterRestart(() =>
        {
            player.EnterAsGuest();
            player.Press<GatherWeedsButton>();
            player.Wait(5);
            Drop(0, on: player.The<CauldronDropField>());
            Assert.True(player.Sees(Terms.UI.CauldronDropField_DroppedWeedsCount.With(1, 10)));
            Assert.All(keys, key => Assert.Equal(text, Preferences.GetString(key + ".damaged")));
        });
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_potion_that_is_ready_by_itself_takes_back_the_question_about_it_and_no_other(bool isOtherAsked)
    {
        BrewElsewhere(1, [3]);
        player.Press<GatherWeedsButton>();
        player.Wait(62, frameTime: 1);
        player.Press<AccelerateBrewButton>();
        Assert.True(player.Sees(Terms.UI.GatherWeeds_AccelerateBrewQueryFree));
        if (isOtherAsked) EVGlobal.Events<GlobalUIEvents>().Ask("Soup?", () => { });

        player.Wait(60, frameTime: 1);
        player.WaitUntil(() => IsPotionReady);
        player.Wait(0.5);
        Assert.Equal(isOtherAsked, player.The<GeneralYesNoDialog>().Owner.IsShown);
    }

    [Fact]
    public void A_video_that_ends_during_the_leave_question_gives_its_reward_and_withdraws_the_question()
    {
        player.Press<GatherWeedsButton>();
        player.Press<UnlockWeedPadButton>();
        player.Press<GetWeedPadButton>();
        player.Press<LeaveTheatreButton>();
        player.Wait(7);
        Assert.False(player.Sees(Terms.Screens.RewardedVideo_LeaveText));
        player.WaitUntil(() => Weeds.Length == 7);
    }

    [Fact]
    public void An_offer_that_was_closed_buys_nothing()
    {
        player.Press<GatherWeedsButton>();
        player.Press<UnlockWeedPadButton>();
        player.Press(EditKey.Escape);
        Events.PurchaseWeedPadButtonPressed!();
        player.Wait(0.5);
        Assert.Equal(6, Weeds.Length);
    }

    [Fact]
    public void The_tutorial_blocks_acceleration_whatever_the_potion_does()
    {
        var holdBack = EVGlobal.Events<TutorialEvents>().SetTutorialElementsActive!;
        player.Press<GatherWeedsButton>();
        holdBack(false);
        BrewElsewhere(1, [3]);
        Assert.False(player.The<AccelerateBrewButton>().Owner.IsShown);
        holdBack(true);
        Assert.True(player.The<AccelerateBrewButton>().Owner.IsShown);
    }

    [Fact]
    public void A_weed_pad_costs_money_or_a_video_that_is_watched_to_its_end()
    {
        player.Press<GatherWeedsButton>();
        player.Press<UnlockWeedPadButton>();
        player.Press<GetWeedPadButton>();
        player.Wait(2);
        player.Press<LeaveTheatreButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Equal(6, Weeds.Length);

        player.Press<GetWeedPadButton>();
        player.Wait(7);
        player.Press(Terms.Screens.General_OkButton);
        Assert.Equal((7, 40), (Weeds.Length, Account.Balance.Ingame));

        player.WaitUntil(() => !player.The<GetWeedPadWindow>().Owner.IsShown);
        player.Change(world => world.Players[0].Data.Balance.Ingame = 100);
        player.Press<UnlockWeedPadButton>();
        Assert.False(player.The<GetWeedPadButton>().Owner.IsShown);
        player.Press<PurchaseWeedPadButton>();
        Assert.Equal((8, 52), (Weeds.Length, Account.Balance.Ingame));
    }

    [Fact]
    public void An_accelerated_potion_is_ready_at_once_and_a_stored_one_can_be_sold_in_the_room()
    {
        Remember(1, "[{'level':5,'progress':1}]");
        player.Press<GatherWeedsButton>();
        Drop(0, on: player.The<CauldronDropField>());
        player.Press<BrewButton>();
        player.Press<AccelerateBrewButton>();
        player.Press<PurchasePotionAccelerationButton>();
        player.Press<TemporaryPotionButton>();
        player.Press<StorePotionButton>();
        Assert.Equal(9, Account.Balance.Premium);

        var coins = Account.Balance.Ingame;
        player.Press<MinigameCloseButton>();
        player.Change(world => EVGlobal.Events<RoomEvents>().PotionPressed!(world.Players[0].Data.Potions[0]));
        player.Wait(0.5);
        player.Press<SellStoredPotionButton>();
        Assert.True(Account.Balance.Ingame > coins);
    }

    void BrewElsewhere(byte level, int[] weeds)
    {
        var brewing = EVGlobal.Instance.Get<ILocalHub>().BrewPotion(level, weeds);
        player.WaitUntil(() => brewing.IsCompleted);
    }

    void Drop(int pad, Component on) => player.DragTo(Touchable(on), Touchable(Cells[pad]));

    static SceneObject Touchable(Component place) => place is GameCell { WeedInstance: { } weed } ? weed.uiWeedPresentation.Owner : place.Owner;

    /// <summary>Writes a saved field into the preferences.</summary>
    void Remember(byte level, string weeds)
    {
        var fields = $"{{'stored':[{{'userId':{Account.Id},'game':[{{'level':{level},'field':{weeds}}}]}}]}}";
        Preferences.SetString("StoredWeeds", fields.Replace('\'', '"'));
        player.The<GameField>().RestoreGameFields();
    }
}
