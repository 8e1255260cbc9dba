namespace Game;

/// <summary>Shows another player's room, in which nothing can be touched.</summary>
public sealed class ExploreAccount : GameComponent
{
    int visits;
    bool isVisiting;

    public required AccountDataEntityPresentation room { get; init; }
    public required Text nickname { get; init; }

    /// <summary>The player whose room is shown; null until it has arrived.</summary>
    public AccountData? alienData { get; private set; }

    static ExploreAccountEvents Visit => Events<ExploreAccountEvents>();

    protected override void Created()
    {
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        Events<LiveUpdateEvents>().LookAgain += () =>
        {
            if (isVisiting && alienData is { } host) LookAgainAsync(host).Forget("Looking at the room again");
        };
        Visit.AlienStarButtonPressed += () =>
        {
            if (alienData is not null) Visit.OpenAlienAccountInfoWindow?.Invoke(alienData);
        };
        Visit.MakeParentButtonClicked += () =>
        {
            if (alienData is not null) Events<WorldTreeEvents>().MakeParent?.Invoke(alienData.Id);
        };
    }

    void OnGameContextActivated(string name, long arg)
    {
        visits++; // makes pending answers stale, also when the player has left before they came
        isVisiting = name == nameof(ExploreAccountGameContext);
        if (isVisiting || name == nameof(LogoutScreenGameContext)) Forget();
        if (isVisiting) ShowAccountAsync(arg).Forget("Visiting a room");
        else SetAnimation(false);
    }

    void Forget()
    {
        room.Remove();
        (alienData, nickname.Content) = (null, "…");
    }

    async Task ShowAccountAsync(long userId)
    {
        if (Account is not { } account || account.Id == userId) return;
        var visit = visits;
        var answer = await BusyServerCall.GetAsync(LocalHub.GetAccountsData([userId]));
        if (visit == visits && answer is [var host, ..]) Show(host);
    }

    async Task LookAgainAsync(AccountData shown)
    {
        var answer = await BusyServerCall.GetAsync(LocalHub.GetAccountsData([shown.Id]));
        if (!isVisiting || alienData != shown || answer is not [var host, ..]) return;
        Describe(host);
        if (!LiveUpdates.AreSame([shown.LoungeItems, shown.DecorationItems], new[] { host.LoungeItems, host.DecorationItems })) Furnish(host);
    }

    public void Show(AccountData host)
    {
        Describe(host);
        Furnish(host);
        room.PositionCamera();
    }

    void Describe(AccountData host)
    {
        alienData = host;
        nickname.Content = Term.Plain(host.Name);
        Visit.ShowUserLevel?.Invoke((byte)host.Level);
    }

    void Furnish(AccountData host)
    {
        room.Create(host);
        room.SetInteractivity(click: false, drag: true, drop: false);
        room.SetInteractivity<Item, WorldItemEntityInstance>(click: false, drag: false, drop: false);
        room.SetInteractivity<Item, WorldItemEntityInstance, ItemExtension, WorldItemExtensionEntityInstance>(click: false, drag: false, drop: false);
        SetAnimation(true);
    }

    void SetAnimation(bool on)
    {
        room.SetAnimation(on);
        room.SetAnimation<Item, WorldItemEntityInstance>(on);
    }
}

public sealed class AlienRoomNavigator : GameContextNavigator;

/// <summary>The level of the player whose room is shown.</summary>
public sealed class AlienLevelStarInterface : GameComponent
{
    public required Text accountLevel { get; init; }

    protected override void Created()
    {
        Events<ExploreAccountEvents>().ShowUserLevel += level => accountLevel.Content = $"{level}";
        Events<GameContextEvents>().GameContextActivated += (name, _) =>
        {
            if (name == nameof(ExploreAccountGameContext)) accountLevel.Content = ""; // until the next host's level has arrived
        };
    }
}
