namespace Game;

/// <summary>Tells a team how far it came against a monster that outlasted it.</summary>
public sealed class TeamMonsterBattleDefeatWindow() : EventWindow<MonsterHuntEvents, (long MonsterId, MonsterBattleEscapeStat? Stat)>(
    (hunt, open) => hunt.OpenTeamDefeatWindow += (monsterId, stat) => open((monsterId, stat)),
    (hunt, close) => hunt.CloseTeamDefeatWindow += close)
{
    public required Image portrait { get; init; }
    public required StatisticsSection_Escaped statisticsSectionController { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<MonsterHuntEvents>().TeamDefeatWindowOkButtonPressed += () => Events<MonsterHuntEvents>().CloseTeamDefeatWindow?.Invoke();
        Events<SystemEvents>().AccountDataUnavailable += Close;
    }

    /// <summary>While the window is open, newer statistics replace those shown.</summary>
    protected override void Open((long MonsterId, MonsterBattleEscapeStat? Stat) shown)
    {
        if (shown.Stat is null) return;
        statisticsSectionController.Setup(shown.Stat);
        if (element.IsVisible) return;
        portrait.Picture = MonsterLook.Portrait(Service<HomeMonstersProvider>().Find(shown.MonsterId));
        base.Open(shown);
        Events<RoomEvents>().SwitchPanel(Terms.Screens.TeamMonsterBattleDefeatWindow_Title);
    }
}

public sealed class TeamDefeatWindowOkButton() : EventButton<MonsterHuntEvents>(hunt => hunt.TeamDefeatWindowOkButtonPressed?.Invoke());
