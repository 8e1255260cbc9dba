namespace Game;

using Utility.Linq;

public sealed class ShaftRatingScreenEvents : IEventProvider
{
    /// <summary>An entry was tapped.</summary>
    public EVEvent<ShaftParticipantRatingEntry?>? RatingEntrySelected;

    /// <summary>Asks the player whether to visit this user's room, and goes there.</summary>
    public EVEvent<long>? ExplorePlayerRoom;
    public EVEvent? Refresh;
}

/// <summary>Ranks the diggers by the gems that they have paid, and by the friends who dig with them.</summary>
public sealed class ShaftRating : GameComponent
{
    /// <summary>The tab that was shown last; null after a login.</summary>
    string? currentPanelName;

    // The best places of each list, best first, and below them the player's own.
    public required ShaftInvestmentsRatingEntry[] investmentsRatingEntries { get; init; }
    public required ShaftReferralsRatingEntry[] referralsRatingEntries { get; init; }
    public required ShaftInvestmentsRatingEntry myInvestmentsRatingEntry { get; init; }
    public required ShaftReferralsRatingEntry myReferralsRatingEntry { get; init; }
    public required Term initialPanel { get; init; }

    string currentPanelCategory => PanelSwitching.PanelOf(initialPanel).Category;

    static AccountData? Account => Service<HomeAccountDataProvider>().Data;

    protected override void Created()
    {
        Events<GameContextEvents>().GameContextActivated += (name, _) =>
        {
            if (name == nameof(ShaftRatingGameContext)) Refresh();
        };
        Events<ShaftRatingScreenEvents>().Refresh += Refresh;
        Events<ShaftRatingScreenEvents>().ExplorePlayerRoom += userId => Events<RatingScreenEvents>().ExplorePlayerRoom?.Invoke(userId);
        Events<SystemEvents>().AccountDataAvailable += _ => currentPanelName = null;
        Events<RoomEvents>().WindowPanelSwitched += (category, name) =>
        {
            if (category == currentPanelCategory) currentPanelName = name;
        };
    }

    /// <param name="participants">In any order. Equal ones keep it.</param>
    public void Show(ShaftParticipantRatingEntry[] participants)
    {
        Rank([.. participants.OrderByDescending(digger => digger.Investments.Premium)], investmentsRatingEntries, myInvestmentsRatingEntry);
        Rank([.. participants.OrderByDescending(digger => digger.ReferralsCount)], referralsRatingEntries, myReferralsRatingEntry);
    }

    void Refresh() => OnRefresh().Forget("Getting the rating of the diggers");

    async Task OnRefresh()
    {
        if (await BusyServerCall.GetAsync(Service<ILocalHub>().GetShaftParticipantRating()) is not { } participants) return;
        Show(participants);
        Events<RoomEvents>().WindowPanelSwitched?.Invoke(currentPanelCategory, currentPanelName ?? PanelSwitching.PanelOf(initialPanel).Name);
    }

    static void Rank<TEntry>(List<ShaftParticipantRatingEntry> ranking, TEntry[] entries, TEntry myEntry) where TEntry : ShaftRatingEntry<TEntry>
    {
        for (var i = 0; i < ranking.Count; i++) ranking[i].RatingId = i + 1;
        for (var i = 0; i < entries.Length; i++) entries[i].Setup(i < ranking.Count ? ranking[i] : null);
        myEntry.Setup(ranking.Find(participant => participant.Id == Account?.Id));
    }
}

/// <summary>One digger with the pickaxe. A tap asks for a visit.</summary>
public abstract class ShaftRatingEntry<T>(RatingEntryParts parts) : RankedEntry<ShaftParticipantRatingEntry, T>(parts) where T : ShaftRatingEntry<T>
{
    public Text ratingText => Parts.Place;
    public Text nameText => Parts.Name;

    public override void Setup(ShaftParticipantRatingEntry? info)
    {
        base.Setup(info);
        if (info is { SpecialItem: null }) Debug.Log(this, $"info.SpecialItem for user {info.Id} is null");
    }

    protected override (long UserId, long Place, string Name, Item? Item) Describe(ShaftParticipantRatingEntry info) =>
        (info.Id, info.RatingId, info.Name, info.SpecialItem);

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        Events<ShaftRatingScreenEvents>().RatingEntrySelected?.Invoke(trackableItem);
        if (trackableItem is { } info) Events<ShaftRatingScreenEvents>().ExplorePlayerRoom?.Invoke(info.Id);
    }
}

public sealed class ShaftInvestmentsRatingEntry(RatingEntryParts parts) : ShaftRatingEntry<ShaftInvestmentsRatingEntry>(parts)
{
    public Text investmentsText => Parts.Amount;

    public override void Setup(ShaftParticipantRatingEntry? info)
    {
        base.Setup(info);
        investmentsText.Content = info is null ? "" : $"{{gem}} {Numbers.Write(info.Investments.Premium, "0.#")}";
    }
}

public sealed class ShaftReferralsRatingEntry(RatingEntryParts parts) : ShaftRatingEntry<ShaftReferralsRatingEntry>(parts)
{
    public Text referralsText => Parts.Amount;

    public override void Setup(ShaftParticipantRatingEntry? info)
    {
        base.Setup(info);
        referralsText.Content = $"{info?.ReferralsCount}";
    }
}

public sealed class RefreshShaftRatingScreenButton() : EventButton<ShaftRatingScreenEvents>(rating => rating.Refresh?.Invoke());

public sealed class CloseShaftRatingScreenButton : BackButton<ShaftEventGameContext>;
