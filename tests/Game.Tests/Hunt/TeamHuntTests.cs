namespace Tests;

/// <summary>Battles that neighbours take part in, and pushes that come at an unlucky moment.</summary>
public sealed class TeamHuntTests : IDisposable
{
    const long MonsterId = 4000;

    readonly Playtester player = new();
    readonly List<string> heard = [];

    public TeamHuntTests()
    {
        player.EnterAsGuest();
        Hunt.DamageMonster += (_, attacker, change) => heard.Add($"{attacker}{change}");
        Hunt.OpenTeamDefeatWindow += (_, _) => heard.Add("escaped");
        Hunt.OpenTeamVictoryWindow += (_, reward) => heard.Add($"won {reward.ExperienceDelta}");
    }

    public void Dispose() => player.Dispose();

    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();
    static MonsterHuntEvents Hunt => EVGlobal.Events<MonsterHuntEvents>();
    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    [Fact]
    public void A_neighbours_hit_shows_his_name_and_leaves_the_choice_of_a_potion_open()
    {
        Join();
        ChoosePotion();
        var potions = player.The<BattlePotionsPanel>().uiElement;
        Assert.True(potions.IsVisible);

        Push(MonsterStatus.ActiveTeam, health: 70, attacker: "Old Burdock {gem}");
        player.Wait(0.5);
        Assert.True(potions.IsVisible);
        Assert.Equal(["Old Burdock {gem}-30"], heard);
        Assert.True(player.Sees(Term.Plain("Old Burdock {gem}")));
    }

    [Fact]
    public void An_attack_that_waits_for_a_potion_may_be_replaced_or_vanish()
    {
        Join();
        var thrown = 0;
        Hunt.AttackKindUsed += (_, _) => thrown++;
        ChoosePotion();
        Hub.OnAttackRemoved(1);
        ProvidePotionAttack(id: 2);
        player.Press<BattlePotionEntry>();
        Assert.Equal(1, thrown);

        player.Press<AttackEntry>();
        Hub.OnAttackRemoved(2);
        player.Press<BattlePotionEntry>();
        Assert.Equal((1, false), (thrown, player.The<BattlePotionsPanel>().uiElement.IsVisible));
    }

    [Fact]
    public void A_neighbours_guest_who_waits_again_is_not_the_players_to_start()
    {
        Join();
        Push(MonsterStatus.InactiveTeam, health: 100);
        player.Wait(1);
        Assert.True(player.The<StartBattleInterface>().uiElement.IsVisible);
        Assert.DoesNotContain(player.All<StartBattleButton>(), button => button.Owner.IsShown);
        Assert.DoesNotContain(player.All<MakeMonsterPersonalButton>(), button => button.Owner.IsShown);
    }

    [Theory]
    [InlineData(MonsterStatus.InactiveTeam)]
    [InlineData(MonsterStatus.ActiveTeam)]
    public void Who_comes_back_from_the_workbench_reads_how_the_battle_has_ended_but_is_not_taken_to_the_next_guest(MonsterStatus next)
    {
        EVGlobal.Instance.Owner.Scene!.Clock.UtcNow -= TimeSpan.FromHours(1); // what the login has told is no older because the clock was set back
        Join();
        PushAtWorkbench(MonsterStatus.Defeated, health: 0);
        Assert.True(player.Sees(Terms.UI.MonsterHunt_MonsterDefeated));
        PushAtWorkbench(next, health: 100);
        Assert.True(player.IsAtHome);

        void PushAtWorkbench(MonsterStatus status, long health)
        {
            player.Press<OpenCraftButton>();
            Push(status, health);
            player.Press<CloseCraftButton>();
            player.Wait(1);
        }
    }

    [Fact]
    public void An_escape_waits_for_its_statistics_and_then_leads_back()
    {
        Join();
        Push(MonsterStatus.Escaped, health: 70);
        player.Wait(0.5);
        Assert.Empty(heard);
        Assert.False(player.The<BattleInterface>().uiElement.IsVisible);
        Hub.OnMonsterEscaped(MonsterId, new() { MonsterHPLeft = 70 });
        player.Wait(0.5);
        Assert.Equal(["escaped"], heard);
        player.Press<TeamDefeatWindowOkButton>();
        Assert.True(player.IsAtHome);
    }

    [Fact]
    public void A_level_reached_by_the_last_hit_is_announced_after_the_victory()
    {
        Join();
        Hub.OnMonsterVictoryRewarded(MonsterId, new() { ExperienceDelta = 5 });
        Push(MonsterStatus.Defeated, health: 0);
        Hub.OnLevelChanged(2);
        player.WaitUntil(() => heard.Count == 2);
        Assert.Equal(["-100", "won 5"], heard);
        Assert.False(player.The<LevelCongratulationWindow>().Owner.IsShown);
        player.Press<TeamVictoryWindowOkButton>();
        player.CloseLevelUpWindows();
        Assert.True(player.IsAtHome);
    }

    [Fact]
    public void A_change_between_the_two_halves_of_a_press_does_not_swallow_it()
    {
        Join();
        var thrown = 0;
        Hunt.AttackStarted += _ => thrown++;
        Change(amount: 3);
        player.Wait(0.2);
        var scene = EVGlobal.Instance.Owner.Scene!;
        var (pointer, card) = (scene.Display.Pointer, scene.MiddleOf(player.The<AttackEntry>().Owner));
        pointer.Down(card);
        Change(amount: 2);
        player.Wait(0.2);
        pointer.Up(card);
        Assert.Equal((1, "2/3"), (thrown, player.The<AttackEntry>().amount.Content.ToString()));

        static void Change(long amount) =>
            Hub.OnAttackChanged(new()
            {
                Id = 1, AttackKind = 1, Amount = amount, MaxAmount = 3, ReloadTime = 5, ReadyAfter = 5, MonsterId = MonsterId
            });
    }

    /// <summary>Comes to the screen of a running team battle.</summary>
    void Join()
    {
        Push(MonsterStatus.ActiveTeam, health: 100);
        Hub.OnUserJoinedTeamMonsterBattleTotal(Account.Id, Account.Name, MonsterId, 2);
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(TeamMonsterHuntGameContext), MonsterId);
        player.Wait(1);
    }

    /// <summary>Opens the choice of a potion for the attack with the id 1.</summary>
    void ChoosePotion()
    {
        Account.Potions.Add(new() { Id = 1, Level = 1 });
        ProvidePotionAttack(id: 1);
        player.Wait(0.2);
        player.Press<AttackEntry>();
    }

    static void ProvidePotionAttack(long id) => Hub.OnAttackChanged(new()
    {
        Id = id, AttackKind = 3, Amount = 1, MaxAmount = 1, RequiresPotion = true, PotionDamageFactor = 2, MonsterId = MonsterId
    });

    static void Push(MonsterStatus status, long health, string attacker = "") => Hub.OnMonsterStatusChanged(new()
    {
        Id = MonsterId, OwnerId = 7, OwnerName = "Twigg", GameLevel = 2, StartHP = 100, CurrentHP = health, AttackerName = attacker, Status = status,
        ReadyAfter = 60
    });
}
