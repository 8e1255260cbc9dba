namespace Game;

/// <summary>Shows another player's room, in which nothing can be touched.</summary>
public sealed class ExploreAccount : GameComponent
{
    Action? look;

    /// <summary>Whose room is visited; 0 on other screens.</summary>
    long hostId;

    public required AccountDataEntityPresentation room { get; init; }
    public required Text nickname { get; init; }

    /// <summary>The player whose room is shown; null until it has arrived.</summary>
    public AccountData? alienData { get; private set; }

    static ExploreAccountEvents Visit => Events<ExploreAccountEvents>();

    protected override void Created()
    {
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        look = LiveUpdates.Follow(
            "Looking at a room", () => hostId > 0 && Account is { } account && account.Id != hostId, () => alienData, AskAsync, Show);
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
        var isVisiting = name == nameof(ExploreAccountGameContext);
        hostId = isVisiting ? arg : 0;
        if (isVisiting || name == nameof(LogoutScreenGameContext)) Forget();
        if (isVisiting) look?.Invoke();
        else SetAnimation(false);
    }

    void Forget()
    {
        room.Remove();
        (alienData, nickname.Content) = (null, "…");
    }

    async Task<AccountData?> AskAsync() => (await LocalHub.GetAccountsData([hostId])).FirstOrDefault();

    /// <summary>All that the room's picture depends on.</summary>
    static object[] RoomOf(AccountData host) => [host.Level, host.LoungeItems, host.DecorationItems];

    /// <summary>Shows the room, or what has changed in it.</summary>
    public void Show(AccountData host)
    {
        var before = alienData;
        alienData = host;
        nickname.Content = Term.Plain(host.Name);
        Visit.ShowUserLevel?.Invoke((byte)host.Level);
        if (before is not null && LiveUpdates.AreSame(RoomOf(before), RoomOf(host))) return;
        Furnish(host);
        if (before is null) room.PositionCamera();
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
