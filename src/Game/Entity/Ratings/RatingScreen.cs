namespace Game;

public sealed class RatingScreenEvents : IEventProvider
{
    /// <summary>An entry was tapped.</summary>
    public EVEvent<RatingInfo?>? RatingEntrySelected;

    /// <summary>Asks the player whether to visit this user's room, and goes there.</summary>
    public EVEvent<long>? ExplorePlayerRoom;
    public EVEvent? Refresh;
}

/// <summary>Fills the entries with the strongest players, and one more with the own player.</summary>
public sealed class RatingScreen : GameComponent
{
    /// <summary>For the strongest players, best first.</summary>
    public required IReadOnlyList<RatingEntry> ratingEntries { get; init; }
    public required RatingEntry myRatingEntry { get; init; }

    /// <summary>Seconds for which the refresh button stays off after a refresh.</summary>
    public float refreshTimeout { get; init; } = 5;

    protected override void Created()
    {
        Events<RatingScreenEvents>().Refresh += () =>
        {
            if (Owner.IsShown) Setup();
        };
        Events<SystemEvents>().AccountDataAvailable += _ => Locked<RefreshRatingScreenButtonActivator>.Set(isActive: true);
    }

    /// <summary>Asks the server for the rating.</summary>
    public void Setup() => RefreshAsync().Forget("Refreshing the rating");

    /// <param name="best">The strongest players, best first.</param>
    public void Show(RatingInfo[] best, RatingInfo? own)
    {
        for (var i = 0; i < ratingEntries.Count; i++) ratingEntries[i].Setup(best.ElementAtOrDefault(i));
        myRatingEntry.Setup(own);
    }

    async Task RefreshAsync()
    {
        if (Account is not { } account) return;
        Debug.Log(this, "Refreshing", "OnRefresh");
        Locked<RefreshRatingScreenButtonActivator>.Set(isActive: false);
        var best = await BusyServerCall.GetAsync(LocalHub.GetGlobalTopUsersRating());
        var own = await BusyServerCall.GetAsync(LocalHub.GetCurrentRating(account.Id));
        if (best is not null) Show(best, own);
        StopRoutines();
        StartRoutine(Locked<RefreshRatingScreenButtonActivator>.UnlockAfter(refreshTimeout));
    }
}

public sealed class RefreshRatingScreenButton() : EventButton<RatingScreenEvents>(rating => rating.Refresh?.Invoke());

public sealed class RefreshRatingScreenButtonActivator : ButtonActivationController;
