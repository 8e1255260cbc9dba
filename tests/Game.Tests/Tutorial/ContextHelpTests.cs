namespace Tests;

/// <summary>The leaf with the question mark, on every screen and window that has one.</summary>
public sealed class ContextHelpTests : IDisposable
{
    readonly Playtester player = new();

    public ContextHelpTests() => player.EnterAsGuest();

    public void Dispose() => player.Dispose();

    static RoomEvents Room => EVGlobal.Events<RoomEvents>();

    bool IsSpeaking => player.The<TutorialInterface>().Owner.IsShown;

    ContextHelpButton? Leaf => player.All<ContextHelpButton>().SingleOrDefault(leaf => leaf.Owner.IsInFront);

    [Fact]
    public void Every_topic_is_read_by_pressing_the_leaf_that_is_in_sight()
    {
        player.ReachLevel(3);
        Assert.Null(Leaf);

        player.Press<ChatButton>(); // which hides the room's help
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(HomeRoomGameContext), 0);
        player.Wait(1);
        player.Press<PotionsButton>();
        Read("potion");
        player.Press(player.The<PotionPanel>().closeButton);
        player.Press<ModifiersButton>();
        Read("modifier");
        Room.ClearView!(true);
        player.Wait(1);
        Assert.Null(Leaf);
        Room.ClearView!(false);
        player.Wait(1);
        Assert.NotNull(Leaf);
        player.Press<ClearViewButton>();
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(GatherWeedsGameContext), 1);
        player.Wait(1);
        player.Press<MinigameCloseButton>();
        player.Press<WorldMapCloseButton>();
        Assert.NotNull(Leaf);
        player.Press(player.The<ModifierPanel>().closeButton);
        Assert.Null(Leaf);

        player.Press<MissionButton>();
        Read("mission");
        player.Press(EditKey.Escape);
        Touch(ItemClass.Cauldron);
        Read("item");
        player.Press(EditKey.Escape);
        player.Press<VillageButton>();
        player.Press<ReferralsButton>();
        Read("referral");
        player.Press(EditKey.Escape);
        player.Press<OpenCraftButton>();
        Read("craft");
        player.Press(EditKey.Escape);

        foreach (var (game, level, topic) in ((WorldmapGameType, int, string)[])
        [
            (WorldmapGameType.GatherWeeds, 1, "herbs"), (WorldmapGameType.Crafting, 1, "metal"), (WorldmapGameType.Crafting, 2, "woodcut"),
            (WorldmapGameType.Crafting, 3, "cotton"), (WorldmapGameType.MonsterHunt, 1, "monster")
        ])
        {
            GoTo(game, level);
            Read(topic);
        }
        player.Press<StartBattleButton>();
        Read("monster");
        EVGlobal.Events<MonsterHuntEvents>().HideMonster!();
        Read("nomonster");
    }

    [Fact]
    public void The_events_windows_are_explained_where_they_open()
    {
        player.Do("level me 2");
        player.Do("phase me PARTY Day");
        player.Wait(1);
        player.CloseLevelUpWindows();
        HoldParty();
        Read("reward");
        player.Press<PrizeShareGetButton>();

        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(DragonRewardGameContext), 0);
        HoldParty();
        Assert.Null(Leaf); // it would explain the screen behind the window
        player.Press(EditKey.Enter);

        player.Do("give me 0 50 0");
        player.Do("phase me SHAFT Round");
        player.AfterRestart(() =>
        {
            player.ComeHome();
            EVGlobal.Events<ShaftEventInterfaceEvents>().UpgradePickaxe!();
            player.Wait(1);
            Read("pickaxe");
        });
    }

    [Fact]
    public void Escape_and_a_logout_end_the_help_and_later_presses_begin_anew()
    {
        player.Press<GatherWeedsButton>();
        player.PressesTwice = true;
        player.Press(Leaf!.Owner);
        player.PressesTwice = false;
        foreach (var message in (int[])[1, 2, 3])
        {
            Assert.True(player.Sees(Text("herbs", message)));
            player.Press(EditKey.Escape);
        }
        Assert.Equal((false, true), (IsSpeaking, player.The<GatherWeedsGameContext>().Owner.IsShown));

        player.Press(Leaf!.Owner);
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(HomeRoomGameContext), 0); // as a pressed notice does
        player.Wait(1);
        Assert.Equal((false, true), (IsSpeaking, player.IsAtHome));

        player.Press<GatherWeedsButton>();
        player.Press(Leaf!.Owner);
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(LogoutScreenGameContext), 0);
        player.Wait(4);
        Assert.False(IsSpeaking);
        player.EnterAsGuest();
        player.Press<GatherWeedsButton>();
        Read("herbs");
    }

    /// <summary>Presses the leaf and acknowledges each message that the topic has.</summary>
    void Read(string topic)
    {
        player.Press((Leaf ?? throw new InvalidOperationException($"No leaf leads to '{topic}'")).Owner);
        var message = 1;
        for (; Language.Find($"Tutorial/help.{topic}.{message}") is not null; message++)
        {
            Assert.True(player.Sees(Text(topic, message)), $"Message {message} of '{topic}' is missing");
            player.Press(Terms.Screens.TutorialDialog_ForthButton);
        }
        Assert.True(message > 1 && !IsSpeaking, $"'{topic}' does not end");
    }

    static Term Text(string topic, int message) => new($"Tutorial/help.{topic}.{message}");

    void HoldParty()
    {
        player.Change(world => world.Players[0].Party.HasTicket = true);
        player.Do("activity me 24");
        player.Do("party me");
        player.Wait(1);
    }

    void Touch(byte itemClass) =>
        player.Press(player.The<AccountPresenter>().Owner.All<WorldItemEntityInstance>()
            .First(item => item.GetPresenterElement<Item>()?.Class == itemClass).Owner);

    void GoTo(WorldmapGameType game, int level)
    {
        if (player.IsAtHome) player.Press<WorldMapButton>();
        else player.Press<MinigameCloseButton>();
        player.Press(player.All<WorldmapSectorEntityInstance>().First(way =>
            way.GetPresenterElement<WorldmapSector>() is { } sector && sector.gameType == game && sector.level == level).Owner);
    }
}
