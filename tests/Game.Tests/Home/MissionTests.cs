namespace Tests;

/// <summary>The mission window, from accepting a mission to claiming its reward.</summary>
public sealed class MissionTests : IDisposable
{
    readonly Playtester player = new();

    public MissionTests() => player.EnterAsGuest();

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    Button RefreshButton => player.The<UsualUpdateButton>().Owner.Get<Button>();
    IReadOnlyList<UserMission?> Board => player.The<MissionPanelScrollView>().EntityList;

    [Fact]
    public void A_mission_runs_by_itself_and_waits_to_be_claimed()
    {
        player.Press<MissionButton>();
        var mission = Board[0]!;
        var coins = Account.Balance.Ingame;
        player.Press(NoteOf(mission).acceptButton.Owner);
        Assert.Equal(MissionStatus.Accepted, mission.Status);
        player.Wait(3);
        Assert.InRange(Left(mission), mission.FullDuration - 4, mission.FullDuration - 3);

        // Changes to other missions do not reset this one's countdown.
        player.Press(NoteOf(Board[1]!).acceptButton.Owner);
        player.Wait(1);
        Assert.InRange(Left(mission), mission.FullDuration - 6, mission.FullDuration - 5);

        player.Press<CloseMissionWindowButton>();
        player.Wait(mission.FullDuration, frameTime: 0.5);
        Assert.True(player.The<MissionNotifier>().Owner.IsShown);
        player.Press<MissionButton>();
        Assert.Equal(0, Left(mission));
        player.Press(NoteOf(mission).rewardButton.Owner);
        Assert.Equal((coins + mission.Reward.Ingame, true), (Account.Balance.Ingame, Board[0] is null));

        player.Wait(121, frameTime: 0.5);
        player.WaitUntil(() => !Board.Contains(null));
    }

    [Fact]
    public void Two_rewards_are_collected_in_a_row_without_a_look_between_them()
    {
        player.Press<MissionButton>();
        var offered = Board.OfType<UserMission>().ToList();
        foreach (var mission in offered.Take(2)) player.Press(NoteOf(mission).acceptButton.Owner);
        player.Wait(offered.Take(2).Max(mission => mission.FullDuration) + 1, frameTime: 0.5);
        var coins = Account.Balance.Ingame;
        var (pointer, scene) = (player.The<Display>().Pointer, player.The<Display>().Owner.Scene!);
        foreach (var place in offered.Take(2).Select(mission => scene.MiddleOf(NoteOf(mission).rewardButton.Owner)).ToList())
        {
            pointer.Move(place);
            pointer.Down(place);
            pointer.Up(place);
            player.Wait(0.3);
        }
        Assert.Equal(coins + offered[0].Reward.Ingame + offered[1].Reward.Ingame, Account.Balance.Ingame);
        Assert.Equal([null, null, offered[2].Id, offered[3].Id], Board.Select(mission => mission?.Id));
        Assert.All(Board.OfType<UserMission>(), mission => Assert.Equal(MissionStatus.Ready, mission.Status));

        player.Press<CloseMissionWindowButton>();
        player.Press<MissionButton>();
        Assert.Equal([offered[2].Id, offered[3].Id, null, null], Board.Select(mission => mission?.Id));
    }

    [Fact]
    public void A_running_mission_shows_its_timer_and_after_a_tap_its_reward()
    {
        player.Press<MissionButton>();
        var mission = Board[0]!;
        var fader = NoteOf(mission).infoFader;
        Assert.Equal((true, false), Pads());
        player.Press(NoteOf(mission).acceptButton.Owner);
        Assert.Equal((false, true), Pads());
        player.Press(fader.Owner);
        Assert.Equal((true, false), Pads());
        player.Press(fader.Owner);
        Assert.Equal((false, true), Pads());

        player.Wait(mission.FullDuration + 2, frameTime: 0.5);
        player.Press(fader.Owner); // an accomplished mission has no timer to show
        Assert.Equal((true, false), Pads());

        (bool Reward, bool Timer) Pads() => (fader.rewardPad.IsShown, fader.accomplishTimerPad.IsShown);
    }

    [Theory]
    [InlineData(MissionStatus.Ready, "2d 02:00:00")]
    [InlineData(MissionStatus.Accepted, "1d 01:00:")]
    public void Either_pad_shows_the_reward_and_the_time_with_its_days(MissionStatus status, string time)
    {
        player.Press<MissionButton>();
        var mission = new UserMission
        {
            Id = 99, Kind = 1, Name = "RainTonic", Status = status, Reward = new() { Ingame = 75 },
            FullDuration = 50 * 3600, Duration = 25 * 3600 + 59,
        };
        EVGlobal.Instance.Get<ILocalHub>().OnMissionsAvailable([mission]);
        player.Wait(0.5);
        var note = NoteOf(mission);
        for (var pad = 0; pad < 2; pad++)
        {
            var shown = note.Owner.All<Text>().Where(text => text.Owner.IsShown).Select(text => text.Content.ToString()).ToList();
            Assert.Contains("{coin} 75", shown);
            Assert.Contains(shown, text => text.StartsWith(time, StringComparison.Ordinal));
            player.Press(note.infoFader.Owner);
        }
    }

    [Fact]
    public void A_refused_mission_can_be_tried_again_and_says_why()
    {
        player.Press<MissionButton>();
        var note = NoteOf(Board[0]!);
        player.Change(world => world.Players[0].Missions.Slots.ForEach(place => place.Mission!.Id += 1000));
        player.Press(note.acceptButton.Owner);
        Assert.True(player.Sees(new Term("ServerError/P_MissionNotFoundLK")));
        Assert.True(NoteOf(Board[0]!).acceptButton.Interactable);
    }

    [Fact]
    public void An_empty_slot_can_be_refreshed_while_all_other_missions_run()
    {
        player.Press<MissionButton>();
        foreach (var mission in Board.ToList()) player.Press(NoteOf(mission!).acceptButton.Owner);
        Assert.False(RefreshButton.Interactable);
        var shortest = Board.MinBy(mission => mission!.FullDuration)!;
        player.Wait(shortest.FullDuration + 1, frameTime: 0.5);
        player.Press(NoteOf(shortest).rewardButton.Owner);
        Assert.True(RefreshButton.Interactable);
        player.Press<UsualUpdateButton>();
        Assert.DoesNotContain(null, Board);
    }

    [Fact]
    public void Missions_are_refreshed_for_free_now_and_then_and_for_a_video_at_any_time()
    {
        player.Change(world => world.Players[0].Data.Level = 10);
        player.Press<MissionButton>();
        var first = Names();
        player.Press<UsualUpdateButton>();
        var second = Names();
        Assert.Empty(first.Intersect(second));
        Assert.False(RefreshButton.Interactable);

        player.Press<AdUpdateButton>();
        player.Wait(10);
        Assert.Empty(second.Intersect(Names()));
        player.Wait(900, frameTime: 0.5);
        Assert.True(RefreshButton.Interactable);

        List<string> Names() => [.. Board.Select(mission => mission!.Name)];
    }

    public void Dispose() => player.Dispose();

    MissionEntry NoteOf(UserMission mission) =>
        player.The<MissionPanelScrollView>().entityButtonList.First(note => note.trackableItem?.Id == mission.Id);

    double Left(UserMission mission) => TimeSpan.Parse(NoteOf(mission).missionTimer.Content.ToString()).TotalSeconds;
}
