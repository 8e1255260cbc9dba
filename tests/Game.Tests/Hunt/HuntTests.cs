namespace Tests;

/// <summary>Chasing the player's own monsters home, against the real server.</summary>
public sealed class HuntTests : IDisposable
{
    readonly Playtester player = new();
    readonly List<string> results = [];

    public HuntTests()
    {
        player.EnterAsGuest();
        Listen();
    }

    public void Dispose() => player.Dispose();

    static MonsterHuntEvents Hunt => EVGlobal.Events<MonsterHuntEvents>();
    static List<Monster> Monsters => EVGlobal.Instance.Get<HomeMonstersProvider>().Monsters;
    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    bool IsFighting => player.The<BattleInterface>().uiElement.IsVisible;
    Figure? Guest => player.All<Figure>().FirstOrDefault(figure => figure.Owner.IsShown && figure.Picture.Path.StartsWith("Ui/Monsters"));

    [Fact]
    public void A_guest_is_chased_home_leaves_his_reward_and_comes_back()
    {
        player.Press<WorldMapButton>();
        player.Press(player.All<WorldmapSectorEntityInstance>().First(way =>
            way.GetPresenterElement<WorldmapSector>() is { gameType: WorldmapGameType.MonsterHunt, level: 1 }).Owner);
        Assert.True(player.Sees(Terms.UI.MonsterHunt_StartBattleButtonLabel.With("{energy}10")));
        Assert.Equal("Ui/Monsters/1", Guest!.Picture.Path);
        var coins = Account.Balance.Ingame;

        player.Press<StartBattleButton>();
        Assert.Equal("90/100", player.The<GeneralMonsterHuntInterface>().energyValue.Content.ToString());
        Assert.DoesNotContain(player.The<BattleSpellScrollView>().entityButtonList, spell => spell.SelectedStatus); // all are still locked
        ThrowPansUntil(() => results.Count > 0);
        Assert.Equal(["won True"], results);
        Assert.True(Account.Balance.Ingame > coins);

        player.Press<VictoryWindowOkButton>();
        Assert.True(player.Sees(Terms.UI.MonsterHunt_MonsterDefeated));
        Assert.Null(Guest);
        player.Wait(61, frameTime: 0.5);
        Assert.NotNull(Guest);
        Assert.True(player.The<StartBattleButton>().Owner.IsShown);
    }

    [Fact]
    public void Time_runs_out_and_giving_up_takes_a_yes()
    {
        EnterBattle();
        player.Press<StopBattleButton>();
        player.Press(Terms.UI.GeneralDialogs_No);
        Assert.True(IsFighting);
        player.Press<StopBattleButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Equal(["lost True"], results);
        player.Press<DefeatWindowOkButton>();
        Assert.True(player.Sees(Terms.UI.MonsterHunt_MonsterEscaped));

        player.Wait(31, frameTime: 0.5);
        player.Press<StartBattleButton>();
        player.Wait(77, frameTime: 0.5);
        Assert.Equal(["lost True", "lost True"], results);
    }

    [Fact]
    public void A_thrown_potion_is_used_up_and_without_one_the_way_leads_to_the_field()
    {
        EnterBattle();
        Throw(CardOf(3));
        player.Press(Terms.UI.GeneralDialogs_No);

        GivePotion(id: 901, power: 12.9);
        player.PressOnce(CardOf(3).Owner);
        var bottle = player.All<BattlePotionEntry>().Single(entry => entry.Owner.IsShown);
        Assert.Equal("{power} 26", bottle.potionPowerText.Content.ToString());
        player.PressOnce(bottle.Owner);
        player.Wait(1);
        Assert.Equal((90 - 24, 0), (Monsters[0].CurrentHP, Account.Potions.Count));

        Throw(CardOf(3));
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Equal(1, player.The<GameField>().gameLevel);
    }

    [Fact]
    public void A_tool_that_recharges_says_so_without_a_dialog()
    {
        EnterBattle();
        while (CardOf(1).Record.Amount > 0) Throw(CardOf(1));
        var left = Monsters[0].CurrentHP;
        Throw(CardOf(1));
        Assert.True(player.Sees(Terms.UI.MonsterHunt_WaitForRecharge));
        Assert.False(player.Sees(Terms.UI.GeneralDialogs_Ok));
        player.Wait(4);
        Assert.False(player.Sees(Terms.UI.MonsterHunt_WaitForRecharge));
        Assert.Equal(left, Monsters[0].CurrentHP);
    }

    [Fact]
    public void A_used_up_spell_can_be_bought_or_made_in_the_middle_of_a_battle()
    {
        player.Do("level me 3");
        player.Do("give me 0 20 0");
        player.Wait(1);
        player.CloseLevelUpWindows();
        EnterBattle(level: 3);
        Assert.Equal(9, player.The<BattleSpellScrollView>().EntityList.Count);
        Throw(CardOf(11));
        player.Press<PressPurchaseButton>();
        Assert.Equal(1, CardOf(11).Record.Amount);
        player.PressesTwice = true;
        player.Press(CardOf(11).Owner);
        player.PressesTwice = false;
        Assert.False(player.The<PurchaseOrCraftSpellWindow>().window.IsVisible); // the second press of a double click asks for nothing
        player.Wait(0.5);
        Assert.InRange(Monsters.Single(monster => monster.GameLevel == 3).CurrentHP, 1, 700);

        Throw(CardOf(11));
        player.Press<PressCraftButton>();
        Assert.Equal(11, Assert.Single(player.The<SpellReceiptScrollView>().entityButtonList, entry => entry.SelectedStatus).AttackKind);
        player.Press<CloseCraftButton>();
        Assert.True(IsFighting);

        Throw(CardOf(11));
        var offer = player.The<PurchaseOrCraftSpellWindow>().window;
        Assert.True(offer.IsVisible);
        player.Wait(110, frameTime: 0.5);
        Assert.Equal(["lost True"], results);
        Assert.False(offer.IsVisible);
    }

    [Fact]
    public void A_battle_outlasts_leaving_a_new_connection_and_a_restart()
    {
        EnterBattle();
        var cards = player.The<BattleAttackScrollView>().EntityList.Count;
        Throw(CardOf(1));
        var logins = 0;
        EVGlobal.Instance.Get<HomeAccountDataProvider>().CaughtUp += () => logins++;
        EVGlobal.Events<SystemEvents>().Disconnect!();
        player.WaitUntil(() => logins == 1);
        player.Wait(0.5);
        Throw(CardOf(1));
        player.Wait(0.5);
        var left = Monsters[0].CurrentHP;
        Assert.Equal((70, true, cards), (left, IsFighting, player.The<BattleAttackScrollView>().EntityList.Count));

        player.Press<MonsterHuntCloseButton>();
        Assert.True(player.IsAtHome && !IsFighting);
        EnterHunt();
        Assert.True(IsFighting);

        player.AfterRestart(() =>
        {
            player.EnterAsGuest();
            Listen();
            EnterHunt();
            Assert.Equal(left, Monsters[0].CurrentHP);
            Assert.InRange(player.The<BattleInterface>().timer.SecondsLeft, 50, 71);
            ThrowPansUntil(() => results.Count > 0);
            Assert.Equal(["won True"], results);
        });
    }

    [Fact]
    public void Leaving_while_the_guest_goes_home_ends_the_celebration()
    {
        EnterBattle();
        ThrowPansUntil(() => Monsters[0].Status == MonsterStatus.Defeated);
        player.Press<MonsterHuntCloseButton>();
        player.Wait(61, frameTime: 0.5);
        Assert.Empty(results);
        EnterHunt();
        Assert.Equal(1, Guest!.Color.Alpha / 255);
        player.Press<StartBattleButton>();
        ThrowPansUntil(() => results.Count > 0);
        Assert.Equal(["won True"], results);
    }

    [Fact]
    public void A_result_that_is_still_open_over_the_next_hunt_does_not_end_it()
    {
        player.ReachLevel(2);
        EnterBattle();
        player.Press<StopBattleButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        EVGlobal.Instance.Get<PushServiceProvider>().LeadTo(() => (nameof(MonsterHuntGameContext), 2)); // as a pressed notice does
        player.Wait(2);
        player.Press<DefeatWindowOkButton>();
        player.Wait(1);
        Assert.Equal(2, player.The<GameContextSelector>().CurrentContextArgument);
    }

    [Fact]
    public void Who_is_sent_away_over_a_victory_still_hears_of_the_next_level()
    {
        EnterBattle();
        ThrowPansUntil(() => results.Count > 0);
        EVGlobal.Instance.Get<ILocalHub>().OnLoggedOut();
        player.Wait(12);
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.EnterAsGuest();
        player.ReachLevel(2);
    }

    void Listen()
    {
        Hunt.OpenPersonalVictoryWindow += (_, reward) => results.Add($"won {reward is not null}");
        Hunt.OpenDefeatWindow += (_, stat) => results.Add($"lost {stat is not null}");
    }

    void EnterHunt(byte level = 1)
    {
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(MonsterHuntGameContext), level);
        player.Wait(1);
    }

    void EnterBattle(byte level = 1)
    {
        EnterHunt(level);
        player.Press<StartBattleButton>();
    }

    /// <summary>The card of an attack or spell in the battle.</summary>
    Card CardOf(byte kind) => player.All<AttackEntry>().Select(entry => new Card(entry.Owner, entry.trackableItem, entry.SelectedStatus))
        .Concat(player.All<SpellEntry>().Select(entry => new Card(entry.Owner, entry.trackableItem, entry.SelectedStatus)))
        .Single(card => card.Record?.AttackKind == kind);

    /// <summary>Presses a card, once to select it if it is not selected yet, and once to throw.</summary>
    void Throw(Card card)
    {
        if (!card.IsSelected) player.PressInList(card.Owner);
        player.PressOnce(card.Owner);
    }

    void ThrowPansUntil(Func<bool> isOver)
    {
        for (var i = 0; i < 60 && !isOver(); i++)
        {
            if (Monsters[0].Status == MonsterStatus.ActivePersonal && CardOf(1).Record.Amount > 0) Throw(CardOf(1));
            else player.Wait(1);
        }
        Assert.True(isOver());
    }

    void GivePotion(long id, double power)
    {
        Potion Potion() => new() { Id = id, Level = 1, Power = new() { Value = power } };
        player.Change(world => world.Players[0].Data.Potions.Add(Potion()));
        EVGlobal.Instance.Get<ILocalHub>().OnPotionAddedToStorage(Potion());
    }

    sealed record Card(SceneObject Owner, UserAttack Record, bool IsSelected);
}
