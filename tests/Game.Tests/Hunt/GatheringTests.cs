namespace Tests;

/// <summary>The three gathering games, their attempts and what they tell the player.</summary>
public sealed class GatheringTests : IDisposable
{
    const byte Wood = 2, Metal = 1, Cotton = 3;

    /// <summary>What a player of level 3 begins with.</summary>
    const double Coins = 690;

    readonly Playtester player = new(hasProxy: true);
    readonly GatheringRobot robot;

    public GatheringTests()
    {
        robot = new(player);
        player.EnterAsGuest();
        player.Do("level me 3");
        player.WaitUntil(() => player.The<LevelCongratulationWindow>().Owner.IsShown);
        player.Wait(1);
        player.CloseLevelUpWindows();
    }

    public void Dispose() => player.Dispose();

    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();

    [Fact]
    public void Only_the_crystal_under_the_ring_is_chosen_breaks_and_counts()
    {
        robot.GoTo(Metal);
        var rock = player.All<MetalCrystalRock>().Single(rock => rock.Owner.IsShown);
        var (chosen, other) = (rock.metalCrystals[0], rock.metalCrystals[7]);
        player.PressesTwice = true; // and yet the ring does not start unseen
        player.Press(chosen.Owner);
        player.Press(other.Owner);
        player.PressesTwice = false;
        Assert.Equal((chosen.Type!.selectedSprite, other.Type!.sprite), (chosen.image.Picture, other.image.Picture));

        robot.Press<CollectMetalStartButton>();
        EVGlobal.Events<CollectMetalEvents>().StopGame!(); // too early, so it is a miss
        Assert.Equal((3, true), (Attempts(Metal), robot.Sees<CollectMetalStartButton>()));
        robot.StopWhen<CollectMetalStartButton, CollectMetalStopButton>(() => true);
        robot.RunUntil(robot.Sees<ClaimMaterialsButton>);
        Assert.Equal((false, true, 2), (chosen.Owner.Active, other.Owner.Active, Attempts(Metal)));
    }

    [Fact]
    public void An_extra_try_is_paid_once_or_watched_and_free_ones_come_back()
    {
        robot.GoTo(Wood);
        foreach (var material in (int[])[4, 5, 4]) robot.Gather(material);
        player.PressesTwice = true;
        player.Press<CollectWoodTryAgainButton>();
        player.Press<PurchaseCraftAttemptButton>();
        Assert.Equal((1, Coins - 50), (Attempts(Wood), EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Balance.Ingame));
        player.PressesTwice = false;
        robot.Gather(4);
        player.Press<CollectWoodTryAgainButton>();
        player.Press<GetCraftAttemptButton>();
        player.Wait(7);
        player.Press(Terms.Screens.General_OkButton);
        Assert.Equal(1, Attempts(Wood));

        robot.Gather(4);
        Hub.OnCraftAttemptsChanged([new() { GameType = 1, GameLevel = Wood }]);
        Assert.True(player.Sees(Terms.Screens.CollectGamePanel_NoAttemptsText));
        player.Change(world => world.Players[0].Attempts[1].RefillAt = DateTimeOffset.MinValue);
        player.Wait(1);
        Assert.Equal((3, true, false),
            (Attempts(Wood), robot.Sees<CollectWoodStartButton>(), player.Sees(Terms.Screens.CollectGamePanel_NoAttemptsText)));
    }

    [Theory]
    [InlineData(Metal, 1)]
    [InlineData(Wood, 4)]
    [InlineData(Cotton, 7)]
    public void Whoever_leaves_or_loses_the_connection_at_any_moment_can_play_on(byte place, int material)
    {
        robot.GoTo(place);
        foreach (var seconds in (double[])[0, 0.3, 0.9])
        {
            StartRound();
            player.Wait(seconds);
            robot.GoTo(place);
            StartRound();
            player.Wait(0.5);
            StopRound();
            player.Wait(seconds);
            robot.TakeReward();
            robot.GoTo(place);
            player.Change(world => world.Players[0].Attempts.ForEach(attempts => attempts.Attempts = 3));
        }

        StartRound();
        player.Proxy.SetState(FaultyProxy.State.Cut);
        player.Wait(0.5);
        StopRound();
        player.Wait(15);
        player.Proxy.SetState(FaultyProxy.State.Good);
        player.WaitUntil(() => Hub.Connected);
        player.Wait(15);
        robot.GoTo(place);
        robot.Gather(material);
    }

    [Fact]
    public void A_hit_crystal_still_pays_for_its_own_place_when_the_player_has_left()
    {
        robot.GoTo(Metal);
        robot.Press<CollectMetalChooseButton>();
        robot.StopWhen<CollectMetalStartButton, CollectMetalStopButton>(() => true);
        player.Press<MinigameCloseButton>();
        player.Wait(3);
        Assert.Equal((2, 3), (Attempts(Metal), Attempts(Wood)));
    }

    [Fact]
    public void Neither_a_double_click_on_the_crystal_nor_a_late_reward_ends_the_round()
    {
        robot.GoTo(Metal);
        robot.Press<CollectMetalChooseButton>();
        var chosen = player.All<MetalCrystal>().Single(crystal => crystal.Owner.IsShown && crystal.image.Picture == crystal.Type!.selectedSprite);
        for (var click = 0; click < 2; click++) EVGlobal.Instance.Owner.Scene!.PressAgain(chosen.Owner);
        Assert.True(robot.Sees<CollectMetalStopButton>());

        Hub.OnMaterialsChanged([new() { Kind = 1, Amount = 1000 }]);
        robot.TakeReward();
        player.Wait(2);
        Assert.Equal((3, true), (Attempts(Metal), robot.Sees<CollectMetalStartButton>()));
    }

    [Fact]
    public void New_attempts_do_not_take_the_stop_button_away()
    {
        robot.GoTo(Wood);
        robot.Press<CollectWoodStartButton>();
        player.Wait(0.3);
        Hub.OnCraftAttemptsChanged([new() { GameType = 1, GameLevel = Wood, AddedAttemptsLeft = 5 }]);
        Assert.True(robot.Sees<CollectWoodStopButton>());
        player.Press<MinigameCloseButton>();
        robot.GoTo(Wood);
        Assert.True(robot.Sees<CollectWoodTryAgainButton>());
    }

    [Fact]
    public void Each_move_has_its_sound_and_a_double_click_does_not_stop_what_it_started()
    {
        var heard = new List<SFXTrackEnum>();
        EVGlobal.Events<AudioEvents>().PlaySFX += heard.Add;
        var pointer = EVGlobal.Instance.Owner.Scene!.Display.Pointer;
        foreach (var (place, stopSound) in new[] { (Metal, SFXTrackEnum.PickaxeHit), (Cotton, SFXTrackEnum.ClawHit), (Wood, SFXTrackEnum.None) })
        {
            robot.GoTo(place);
            heard.Clear();
            StartRound();
            pointer.Down(pointer.Position);
            pointer.Up(pointer.Position);
            Assert.Contains(SFXTrackEnum.Aim, heard);
            Assert.DoesNotContain(stopSound, heard);
            player.Wait(0.3);
            StopRound();
            if (stopSound != SFXTrackEnum.None) Assert.Contains(stopSound, heard);
            else Assert.Contains(heard, sound => sound is SFXTrackEnum.AxeHit1 or SFXTrackEnum.AxeHit2 or SFXTrackEnum.AxeHit3);
            player.Wait(2);
            if (robot.Sees<ClaimMaterialsButton>()) Assert.Contains(SFXTrackEnum.GenericJingle3, heard);
            robot.TakeReward();
        }
    }

    [Fact]
    public void A_claw_full_of_air_is_felt_and_costs_nothing()
    {
        var heard = new List<SFXTrackEnum>();
        EVGlobal.Events<AudioEvents>().PlaySFX += heard.Add;
        robot.GoTo(Cotton);
        StartRound();
        player.Wait(0.3); // the claw is still above the bush
        heard.Clear();
        StopRound();
        Assert.Contains(SFXTrackEnum.WindBlow, heard);
        Assert.True(player.Sees(Terms.Screens.CollectCotton_CaughtNothingText));
        player.Wait(5);
        Assert.Equal((3, true), (Attempts(Cotton), robot.Sees<CollectCottonStartButton>()));
    }

    [Fact]
    public void Gains_are_announced_by_kind_but_only_in_a_game_and_not_at_the_first_push()
    {
        var gains = new List<string>();
        EVGlobal.Events<CollectGameEvents>().MaterialsCollected +=
            deltas => gains.Add(string.Join(' ', deltas.Select(delta => $"{delta.Kind}:{delta.AmountDelta}")));
        Push((9, 1), (1, 9), (4, 1));
        Assert.False(robot.Sees<ClaimMaterialsButton>());
        robot.GoTo(Wood);
        Push((9, 3), (1, 2), (4, 2));
        Assert.Equal(["1:7 9:1", "9:2 4:1"], gains);
        Assert.Equal([4, 9], player.The<CollectMaterialScrollView>().EntityList.Select(delta => delta.Kind));

        static void Push(params (int Kind, ulong Amount)[] materials) =>
            Hub.OnMaterialsChanged([.. materials.Select(material => new UserMaterial { Kind = material.Kind, Amount = material.Amount })]);
    }

    [Theory, InlineData(1280, 745), InlineData(960, 1400), InlineData(2600, 745)]
    public void The_claw_hangs_above_a_bush_of_good_size_in_every_window(int windowWidth, int windowHeight)
    {
        var display = EVGlobal.Instance.Owner.Scene!.Display;
        display.Resize(windowWidth, windowHeight);
        robot.GoTo(Cotton);
        var bush = player.The<BushPopulator>().bushImage;
        var height = bush.Size.Y * bush.Transform.WorldMatrix.M22;
        Assert.True(height > display.World.Camera!.View.Size.Y / 7);
        Assert.True(player.The<HookController>().SproutPivot.Transform.WorldPosition.Y > bush.Transform.WorldPosition.Y + height / 3);
    }

    void StartRound()
    {
        if (robot.Sees<CollectMetalChooseButton>()) robot.Press<CollectMetalChooseButton>();
        if (robot.Sees<CollectMetalStartButton>()) robot.Press<CollectMetalStartButton>();
        if (robot.Sees<CollectWoodStartButton>()) robot.Press<CollectWoodStartButton>();
        if (robot.Sees<CollectCottonStartButton>()) robot.Press<CollectCottonStartButton>();
    }

    void StopRound()
    {
        if (robot.Sees<CollectMetalStopButton>()) robot.Press<CollectMetalStopButton>();
        if (robot.Sees<CollectWoodStopButton>()) robot.Press<CollectWoodStopButton>();
        if (robot.Sees<CollectCottonStopButton>()) robot.Press<CollectCottonStopButton>();
    }

    int Attempts(byte place)
    {
        var left = 0;
        player.Wait(0.2);
        player.Change(world => left = world.Players[0].Attempts.Find(attempts => attempts.GameLevel == place)!.Attempts);
        return left;
    }
}
