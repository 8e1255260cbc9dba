namespace Game;

/// <summary>Fills the two lists of the dragon's rating screen, and remembers which of them was open.</summary>
public sealed class DragonRewardRating : GameComponent
{
    bool contextActivated;

    /// <summary>Null until a list has been opened.</summary>
    string? currentPanelName;

    /// <summary>The caption of the tab that is open first.</summary>
    public required Term initialPanel { get; init; }

    (string Category, string Name) InitialPanel => PanelSwitching.PanelOf(initialPanel);

    static DragonRewardEvents Dragon => Events<DragonRewardEvents>();

    protected override void Created()
    {
        LocalHub.EvtOnPrizeShareAvailable += _ => RefreshRating();
        Events<GameContextEvents>().GameContextActivated += (name, _) =>
        {
            contextActivated = name == nameof(DragonRewardRatingGameContext);
            if (contextActivated) RefreshRating();
        };
        Dragon.RefreshRating += RefreshRating;
        Dragon.ViewTopRoom += userId =>
        {
            if (contextActivated) Events<RatingScreenEvents>().ExplorePlayerRoom?.Invoke(userId);
        };
        Events<SystemEvents>().AccountDataUnavailable += () => (contextActivated, currentPanelName) = (false, null);
        Events<RoomEvents>().WindowPanelSwitched += (category, name) =>
        {
            if (category == InitialPanel.Category) currentPanelName = name;
        };
    }

    /// <summary>Loads both lists if the screen is open, and in any case switches to the one that was open last.</summary>
    void RefreshRating()
    {
        if (contextActivated)
        {
            Dragon.UpdateTopList?.Invoke();
            Dragon.UpdateActivityRating?.Invoke();
        }
        Events<RoomEvents>().WindowPanelSwitched?.Invoke(InitialPanel.Category, currentPanelName ?? InitialPanel.Name);
    }
}

/// <summary>Lists the largest shares of the last party, and the player's own.</summary>
public sealed class DragonRewardRatingLastPanel : GameComponent
{
    public required TopListItemEntry[] topListItemEntries { get; init; }
    public required TopListItemEntry myTopListItemEntry { get; init; }

    protected override void Created() => Events<DragonRewardEvents>().UpdateTopList += () => Setup().Forget("Getting the shares of the last party");

    public void Show(TopShareListInfo info)
    {
        for (var i = 0; i < topListItemEntries.Length; i++) topListItemEntries[i].Setup(info.Top?.ElementAtOrDefault(i));
        myTopListItemEntry.Setup(info.My);
    }

    async Task Setup()
    {
        if (await BusyServerCall.GetAsync(LocalHub.GetTopShareListInfo()) is { } info) Show(info);
    }
}

/// <summary>Lists who has the most activity for the coming party, and the player.</summary>
public sealed class DragonRewardRatingNextPanel : GameComponent
{
    public required ActivityRatingEntry[] activityRatingEntries { get; init; }
    public required ActivityRatingEntry myActivityRatingEntry { get; init; }

    protected override void Created() => Events<DragonRewardEvents>().ActivityRatingUpdated += Setup;

    public void Setup(ActivityRatingInfo info)
    {
        for (var i = 0; i < activityRatingEntries.Length; i++) activityRatingEntries[i].Setup(info.Top?.ElementAtOrDefault(i));
        myActivityRatingEntry.Setup(info.My);
    }
}

public sealed class RefreshDragonRewardRatingButton() : EventButton<DragonRewardEvents>(dragon => dragon.RefreshRating?.Invoke());

public sealed class CloseDragonRewardRatingButton : BackButton<DragonRewardGameContext>;
