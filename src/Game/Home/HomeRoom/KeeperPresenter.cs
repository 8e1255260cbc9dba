namespace Game;

/// <summary>Shows the player's keeper while it is at home, from account level 2 on, and shows a message when it leaves or returns.</summary>
public sealed class KeeperPresenter : GameComponent
{
    const uint FirstLevel = 2;

    RoomInteriorContextCheck homeRoomGameContextCheck = null!;
    bool isMessagePending;

    /// <summary>Where the keeper was at the last message; null before the first one of a login.</summary>
    bool? wasAway;

    public required SceneObject keeperImage { get; init; }

    static bool IsOn => Service<ConfigurationManager>().Get<ReleaseFeatures>().KeeperFeature;

    protected override void Created()
    {
        homeRoomGameContextCheck = new();
        SetKeeperVisible(false);
        if (!IsOn) return;
        News.ShowAtHome(() => isMessagePending, Notify);
        Events<SystemEvents>().AccountDataAvailable += OnAccountDataAvailable;
        Events<SystemEvents>().AccountDataUnavailable += () => wasAway = null;
        Events<SystemEvents>().LevelChanged += OnLevelChanged;
        LocalHub.EvtOnKeeperAdded += OnKeeperAdded;
        LocalHub.EvtOnKeeperRemoved += OnKeeperRemoved;
    }

    public void SetKeeperVisible(bool on)
    {
        if (on && !keeperImage.Active && homeRoomGameContextCheck.ContextActive)
            keeperImage.All<Figure>().First().Owner.Wobble(strength: 0.25f, seconds: 0.9f);
        keeperImage.Active = on;
    }

    /// <summary>Shows whether the keeper is away or back.</summary>
    public void Notify()
    {
        isMessagePending = false;
        if (Account is { Level: >= FirstLevel, MyKeeper: { } keeper })
            Events<GlobalUIEvents>().ShowMessage(keeper.NotAtHome ? Terms.UI.KeeperPresenter_KeeperGone : Terms.UI.KeeperPresenter_KeeperBack);
    }

    /// <summary>Where the keeper is now will be told in place of an unread message about it.</summary>
    void Announce()
    {
        (wasAway, isMessagePending) = (Account?.MyKeeper?.NotAtHome, true);
        Events<GlobalUIEvents>().WithdrawMessage?.Invoke(Terms.UI.KeeperPresenter_KeeperGone);
        Events<GlobalUIEvents>().WithdrawMessage?.Invoke(Terms.UI.KeeperPresenter_KeeperBack);
    }

    void OnAccountDataAvailable(AccountData account)
    {
        Debug.Log(this, account.MyKeeper is { } own ? $"Keeper at home: {!own.NotAtHome}" : "No Keeper present");
        SetKeeperVisible(IsKeeperAtHome(account));
        if (wasAway is null || wasAway != account.MyKeeper?.NotAtHome) Announce(); // a lost connection that returns is no news
    }

    void OnLevelChanged(byte level)
    {
        Debug.Log(this, $"Level changed to {level}");
        if (Account is { } account && IsKeeperAtHome(account)) SetKeeperVisible(true);
    }

    /// <summary>The player's own keeper has returned, or another player's keeper has come to visit.</summary>
    void OnKeeperAdded(Keeper keeper)
    {
        Debug.Log(this, $"Keeper {keeper.Id} of user {keeper.UserId} added");
        if (Account is not { } account) return;
        if (keeper.UserId != account.Id) account.AlienKeepers.Add(keeper);
        else if (account is { Level: >= FirstLevel, MyKeeper: { } own })
        {
            own.NotAtHome = false;
            SetKeeperVisible(true);
            Announce();
        }
    }

    void OnKeeperRemoved(long keeperId)
    {
        Debug.Log(this, $"Keeper {keeperId} removed");
        if (Account is not { } account) return;
        if (account.MyKeeper is { } own && own.Id == keeperId)
        {
            own.NotAtHome = true;
            SetKeeperVisible(false);
            Announce();
        }
        else if (account.AlienKeepers.Find(keeper => keeper.Id == keeperId) is { } visitor) account.AlienKeepers.Remove(visitor);
    }

    static bool IsKeeperAtHome(AccountData account) => account is { Level: >= FirstLevel, MyKeeper.NotAtHome: false };
}

/// <summary>Plays a short animation when the keeper is pressed.</summary>
sealed class KeeperPressAnimation : GameComponent, IGestureTarget
{
    const int Track = 1;

    void IGestureTarget.Press()
    {
        Owner.Wobble(strength: 0.15f);
        Owner.Get<Figure>().Set(Track, "hit-low");
        Owner.Get<Figure>().Queue(Track, "idle", loops: true);
    }
}
