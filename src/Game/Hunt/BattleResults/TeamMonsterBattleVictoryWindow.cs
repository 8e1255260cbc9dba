namespace Game;

/// <summary>Pages through the rewards of a team's victory, tells who did what, and offers a video that raises the reward.</summary>
public sealed class TeamMonsterBattleVictoryWindow() : EventWindow<MonsterHuntEvents, (long MonsterId, MonsterBattleRewardTotal? Reward)>(
    (hunt, open) => hunt.OpenTeamVictoryWindow += (monsterId, reward) => open((monsterId, reward)),
    (hunt, close) => hunt.CloseTeamVictoryWindow += close)
{
    List<AbstractRewardPanel> displayableRewardPanels = [];
    int currentPanelIndex;

    /// <summary>The monster whose reward is shown; 0 for a reward that came by letter.</summary>
    long currentMonsterId;

    public required Image portrait { get; init; }
    public required StatisticsSection statisticsSection { get; init; }

    /// <summary>Holds an <see cref="AbstractRewardPanel"/> for each kind of reward.</summary>
    public required SceneObject rewardPanels { get; init; }

    /// <summary>Shown instead of them to somebody who has not hit the monster.</summary>
    public required SceneObject emptyReward { get; init; }
    public required SceneObject showPreviousPanelButton { get; init; }
    public required SceneObject showNextPanelButton { get; init; }
    public required Button adButton { get; init; }
    public required Text adText { get; init; }

    List<AbstractRewardPanel> allRewardPanels => field ??= [.. rewardPanels.All<AbstractRewardPanel>()];

    protected override void Created()
    {
        base.Created();
        var hunt = Events<MonsterHuntEvents>();
        hunt.TeamVictoryWindowOkButtonPressed += () =>
        {
            Events<RayAnimatorEvents>().Stop?.Invoke(); // first, because a new level may open its window and start them again
            hunt.CloseTeamVictoryWindow?.Invoke();
        };
        hunt.ShowPreviousRewardPanel += () => TurnTo(currentPanelIndex - 1);
        hunt.ShowNextRewardPanel += () => TurnTo(currentPanelIndex + 1);
        hunt.ExtraMonsterVictoryRewarded += OnExtraMonsterVictoryRewarded;
        Events<AdEvents>().RewardedVideoAvailable += _ => CheckVideo();
        Events<SystemEvents>().AccountDataUnavailable += Close;
    }

    /// <summary>While the window is open, only the offer of a video follows another reward.</summary>
    protected override void Open((long MonsterId, MonsterBattleRewardTotal? Reward) shown)
    {
        var (monsterId, reward) = shown;
        if (reward is null) return;
        OfferVideo(reward);
        if (element.IsVisible) return;
        currentMonsterId = monsterId;
        portrait.Picture = MonsterLook.Portrait(Service<HomeMonstersProvider>().Find(monsterId));
        base.Open(shown);
        Events<RayAnimatorEvents>().Start?.Invoke();
        ShowRewardSection();
        Fill(reward);
    }

    protected override void Close()
    {
        if (!element.IsVisible) return;
        foreach (var panel in allRewardPanels) panel.Setup(null);
        base.Close();
    }

    public void Fill(MonsterBattleRewardTotal reward)
    {
        statisticsSection.Setup(reward);
        displayableRewardPanels = allRewardPanels.FindAll(panel => panel.CheckRewardExistence(reward));
        foreach (var panel in allRewardPanels) panel.panel.Hide(instant: true);
        foreach (var panel in displayableRewardPanels) panel.Setup(reward);
        TurnTo(0);
    }

    /// <summary>Shows the extra amounts beside the common rewards.</summary>
    void OnExtraMonsterVictoryRewarded(long monsterId, MonsterBattleRewardTotal? extraReward)
    {
        if (extraReward is null || monsterId != currentMonsterId || !element.IsVisible) return;
        OfferVideo(extraReward);
        if (allRewardPanels.OfType<CommonRewardPanel>().FirstOrDefault() is not { } common) return;
        common.ExtraRewardSetup(extraReward);
        ShowRewardSection();
        TurnTo(0);
    }

    void OfferVideo(MonsterBattleRewardTotal reward)
    {
        adButton.Owner.Active = reward.AdIngameRewardFactor > 0 && Service<ISManager>().HasVideos;
        CheckVideo();
        adText.Content = $"+{Numbers.Percent(reward.AdIngameRewardFactor)}";
    }

    void CheckVideo() => adButton.Interactable = Service<ISManager>().IsRewardedVideoAvailable(AdActionType.ExtraBattleReward);

    static void ShowRewardSection() => Events<RoomEvents>().SwitchPanel(Terms.Screens.TeamMonsterBattleVictoryWindow_RewardTab);

    void TurnTo(int index)
    {
        currentPanelIndex = Math.Clamp(index, -1, displayableRewardPanels.Count - 1);
        showPreviousPanelButton.Active = currentPanelIndex > 0;
        showNextPanelButton.Active = currentPanelIndex < displayableRewardPanels.Count - 1;
        emptyReward.Active = currentPanelIndex < 0;
        if (currentPanelIndex < 0) return;
        var panel = displayableRewardPanels[currentPanelIndex].panel;
        Events<MonsterHuntEvents>().ShowRewardPanel?.Invoke(panel.Category, panel.Name);
    }
}

public sealed class TeamVictoryWindowOkButton() : EventButton<MonsterHuntEvents>(hunt => hunt.TeamVictoryWindowOkButtonPressed?.Invoke());

public sealed class TeamVictoryWindowPreviousButton() : EventButton<MonsterHuntEvents>(hunt => hunt.ShowPreviousRewardPanel?.Invoke());

public sealed class TeamVictoryWindowNextButton() : EventButton<MonsterHuntEvents>(hunt => hunt.ShowNextRewardPanel?.Invoke());

public sealed class TeamExtraBattleRewardButton() : EventButton<MonsterHuntEvents>(hunt => hunt.TeamExtraBattleRewardButtonPressed?.Invoke());
