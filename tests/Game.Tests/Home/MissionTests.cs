namespace Tests;

/// <summary>Errands, from the note to the pay.</summary>
public sealed class MissionTests : IDisposable
{
    readonly Player player = new();

    public MissionTests() => player.EnterAsGuest();

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    IReadOnlyList<UserMission?> Board => player.The<MissionPanelScrollView>().EntityList;

    [Fact]
    public void An_errand_runs_by_itself_and_waits_for_its_pay()
    {
        player.Press<MissionButton>();
        var errand = Board[0]!;
        var coins = Account.Balance.Ingame;
        player.Press(NoteOf(errand).acceptButton.Owner);
        Assert.Equal(MissionStatus.Accepted, errand.Status);
        player.Wait(3);
        Assert.InRange(Left(errand), errand.FullDuration - 4, errand.FullDuration - 3);

        // Whatever else happens at the board, the time goes on where it was.
        player.Press(NoteOf(Board[1]!).acceptButton.Owner);
        player.Wait(1);
        Assert.InRange(Left(errand), errand.FullDuration - 6, errand.FullDuration - 5);

        player.Press<CloseMissionWindowButton>();
        player.Wait(errand.FullDuration, frameTime: 0.5);
        Assert.True(player.The<MissionNotifier>().Owner.IsShown);
        player.Press<MissionButton>();
        Assert.Equal(0, Left(errand));
        player.Press(NoteOf(errand).rewardButton.Owner);
        Assert.Equal((coins + errand.Reward.Ingame, true), (Account.Balance.Ingame, Board[^1] is null));

        player.Wait(121, frameTime: 0.5);
        player.WaitUntil(() => !Board.Contains(null));
    }

    [Fact]
    public void A_refused_errand_can_be_tried_again_and_says_why()
    {
        player.Press<MissionButton>();
        var note = NoteOf(Board[0]!);
        player.Change(world => world.Players[0].Errands.Places.ForEach(place => place.Mission!.Id += 1000));
        player.Press(note.acceptButton.Owner);
        Assert.True(player.Sees(new Term("ServerError/P_MissionNotFoundLK")));
        Assert.True(NoteOf(Board[0]!).acceptButton.Interactable);
    }

    [Fact]
    public void Other_errands_come_for_nothing_now_and_then_and_for_a_play_at_any_time()
    {
        player.Change(world => world.Players[0].Data.Level = 10);
        player.Press<MissionButton>();
        var first = Names();
        player.Press<UsualUpdateButton>();
        var second = Names();
        Assert.Empty(first.Intersect(second));
        Assert.False(player.The<UsualUpdateButton>().Owner.Get<Button>().Interactable);

        player.Press<AdUpdateButton>();
        player.Wait(10);
        Assert.Empty(second.Intersect(Names()));
        player.Wait(900, frameTime: 0.5);
        Assert.True(player.The<UsualUpdateButton>().Owner.Get<Button>().Interactable);

        List<string> Names() => [.. Board.Select(mission => mission!.Name)];
    }

    public void Dispose() => player.Dispose();

    MissionEntry NoteOf(UserMission errand) =>
        player.The<MissionPanelScrollView>().entityButtonList.First(note => note.trackableItem?.Id == errand.Id);

    double Left(UserMission errand) => TimeSpan.Parse(NoteOf(errand).missionTimer.Content.ToString()).TotalSeconds;
}
