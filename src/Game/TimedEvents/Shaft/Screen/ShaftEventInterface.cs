namespace Game;

/// <summary>Decides when the shaft's screen is seen, asks the server what is on it, and answers its buttons.</summary>
public sealed class ShaftEventInterface : GameComponent
{
    bool contextActivated;

    /// <summary>No wall stands in front of the shaft.</summary>
    bool visible;

    /// <summary>0 until an event is known.</summary>
    long currentEventId;

    /// <summary>The player's pickaxe in this event; 0 until the server has told it.</summary>
    long currentSpecialItemId;

    /// <summary>Null until the server has told them.</summary>
    ShaftEfficiencyLevel[]? shaftEfficiencyLevels;
    ShaftReferralDisplayMode referralDisplayMode;
    ShaftReferralInfo[]? friends;

    /// <summary>Counts from 1.</summary>
    int currentInfoPad = 1;

    public required WindowElement uiElement { get; init; }

    /// <summary>Everything that is filled by the server's answers.</summary>
    public required WindowElement additionalControls { get; init; }
    public required Pages infoPads { get; init; }

    List<IShaftPanel> panels => field ??= Owner.All<IShaftPanel>();

    static ShaftEventInterfaceEvents Shaft => Events<ShaftEventInterfaceEvents>();

    protected override void Created()
    {
        LocalHub.EvtOnShaftEventCollapseTimerSet += (eventId, _, _, _) =>
        {
            Debug.Log(this, "Running Setup", "OnShaftEventCollapseTimerSet");
            Setup(eventId);
        };
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        Events<GameContextEvents>().ActivateGameContext += (name, _) => contextActivated &= name == nameof(ShaftEventGameContext);
        Events<SystemEvents>().AccountDataUnavailable += OnAccountDataUnavailable;
        Shaft.FlipInfoPad += OnFlipInfoPad;
        Shaft.RefreshInfo += () => Setup(currentEventId);
        Shaft.UpgradePickaxe += () => OnUpgradePickaxe().Forget("Looking for the pickaxe");
        Shaft.ShaftReferralsDisplayModeButtonClicked += OnShaftReferralsDisplayModeButtonClicked;
        Shaft.InviteParticipants += OnInviteParticipants;
        Shaft.ExploreReferralRoom += userId => Events<RatingScreenEvents>().ExplorePlayerRoom?.Invoke(userId);
        Shaft.ShowRating += () => Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(ShaftRatingGameContext), 0);
        Shaft.ShaftEventHintButtonClicked += () => Shaft.OpenHint?.Invoke();
        Shaft.Show += OnShow;
        LiveUpdates.Follow(
            "Looking at the friends in the shaft again", () => contextActivated && visible && currentEventId != 0, () => friends,
            async () => await LocalHub.GetShaftReferralInfo(currentEventId), now =>
            {
                friends = now;
                Setup(currentEventId); // the level of the shaft depends on them
            });
    }

    void OnGameContextActivated(string name, long arg)
    {
        if (name != nameof(ShaftEventGameContext)) return;
        contextActivated = true;
        UpdateVisibility();
        Setup(arg);
    }

    /// <summary>Skips a repeated value: the push or the change of screen that repeats it fills this screen as well.</summary>
    void OnShow(bool on)
    {
        if (on == visible) return;
        visible = on;
        UpdateVisibility();
        Debug.Log(this, $"contextActivated={contextActivated}, visible={visible}");
        Setup(currentEventId);
    }

    void UpdateVisibility()
    {
        if (contextActivated && visible) uiElement.Show();
        else uiElement.Hide();
    }

    /// <summary>The next player must not see the numbers of this one.</summary>
    void OnAccountDataUnavailable()
    {
        (currentInfoPad, currentSpecialItemId, visible) = (1, 0, false);
        additionalControls.Hide(instant: true);
    }

    public void Show(ShaftProgress progress)
    {
        foreach (var panel in panels) panel.Setup(progress);
    }

    /// <param name="eventId">0 keeps the event.</param>
    void Setup(long eventId)
    {
        if (eventId != 0 && eventId != currentEventId) (currentEventId, currentSpecialItemId) = (eventId, 0);
        if (currentEventId == 0) Debug.Log(this, "Empty eventId call");
        else if (!visible || !contextActivated) Debug.Log(this, "Interface invisible");
        else SetupAsync(currentEventId).Forget("Filling the shaft's screen");
    }

    async Task SetupAsync(long eventId)
    {
        Debug.Log(this, "Running server tasks: start", nameof(Setup));
        var rating = BusyServerCall.GetAsync(LocalHub.GetShaftParticipantRating());
        var progress = BusyServerCall.GetAsync(LocalHub.GetShaftEventStatus(eventId));
        var levels = shaftEfficiencyLevels is null
            ? BusyServerCall.GetAsync(LocalHub.GetShaftEfficiencyLevels())
            : Task.FromResult(shaftEfficiencyLevels);
        var (participants, status) = (await rating, await progress);
        shaftEfficiencyLevels = await levels;
        Debug.Log(this, "Running server tasks: finish", nameof(Setup));
        if (Account is not { } account || eventId != currentEventId) return;
        if (status is null) Debug.LogError(this, "status: null", nameof(Setup));
        if (participants is null) Debug.LogError(this, "participants: null", nameof(Setup));
        if (shaftEfficiencyLevels is null) Debug.LogError(this, "shaftEfficiencyLevels: null", nameof(Setup));
        if (status is null) return;

        currentSpecialItemId = status.SpecialItemId;
        Show(new(status, shaftEfficiencyLevels ?? [], FindPickaxe(), PlaceOf(account, participants ?? [])));
        Shaft.SetShaftReferralDisplayMode?.Invoke(eventId, referralDisplayMode);
        DisplayInfoPads();
        UpdateTimers(status);
        Debug.Log(this, "Show additional controls", nameof(Setup));
        additionalControls.Show();
    }

    void UpdateTimers(ShaftEventStatus status)
    {
        var ratio = Service<UniversalSOProvider>().Get<ShaftStatusSettings>().GetRepairRatio(status.RepairCost, status.RoundInvestments);
        Debug.Log(this, $"Repair cost={status.RepairCost}, repair investments={status.RoundInvestments}, ratio={ratio}", nameof(Setup));
        Shaft.SetShaftRepairStatus?.Invoke(ratio);
        if (status.EfficiencyLevel < 1) Shaft.StopCollapseTimer?.Invoke();
        else Shaft.StartCollapseTimer?.Invoke(Scene.Clock.Now, (int)ratio, status.RoundEndsAfter);
    }

    Item? FindPickaxe() => Account?.LoungeItems.Find(item => item.Id == currentSpecialItemId);

    /// <summary>The player's place by the gems paid, from 1; 0 for a player who is not in the rating.</summary>
    static int PlaceOf(AccountData account, ShaftParticipantRatingEntry[] participants)
    {
        ShaftParticipantRatingEntry[] ranking = [.. participants.OrderByDescending(participant => participant.Investments.Premium)];
        return Array.FindIndex(ranking, participant => participant.Id == account.Id) + 1;
    }

    void OnFlipInfoPad(int pad)
    {
        if (pad < 1 || pad > infoPads.Owner.Children.Count) return;
        currentInfoPad = pad;
        DisplayInfoPads();
    }

    void DisplayInfoPads() => infoPads.Show(currentInfoPad - 1);

    /// <summary>Advice can lead here before the screen was ever filled.</summary>
    async Task OnUpgradePickaxe()
    {
        if (currentSpecialItemId == 0 && currentEventId != 0)
            currentSpecialItemId = (await BusyServerCall.GetAsync(LocalHub.GetShaftEventStatus(currentEventId)))?.SpecialItemId ?? 0;
        if (Account is null || currentSpecialItemId == 0) return;
        if (FindPickaxe() is { } pickaxe) Events<SpecialItemManipulationEvents>().OpenItemManipulationWindow?.Invoke(pickaxe);
        else Events<GlobalUIEvents>().ShowMessage(Terms.UI.ShaftEventInterface_NoPickaxeInRoom);
    }

    void OnShaftReferralsDisplayModeButtonClicked()
    {
        referralDisplayMode = referralDisplayMode switch
        {
            ShaftReferralDisplayMode.All => ShaftReferralDisplayMode.PickaxeOnly,
            ShaftReferralDisplayMode.PickaxeOnly => ShaftReferralDisplayMode.NoPickaxe,
            _ => ShaftReferralDisplayMode.All,
        };
        Shaft.SetShaftReferralDisplayMode?.Invoke(currentEventId, referralDisplayMode);
    }

    static void OnInviteParticipants()
    {
        if (Account is { Guest: true }) Events<GlobalUIEvents>().Ask(Terms.UI.ReferralsWindow_RegisterGuestInvitation, () =>
        {
            Events<SettingsWindowEvents>().OpenSettingsWindow?.Invoke();
            Events<SettingsWindowEvents>().ChangeGuestCredentials?.Invoke();
        });
        else if (Account is not null) Events<SocialPosterEvents>().ShareInviteNative?.Invoke();
    }
}

/// <summary>A tab of the shaft's info panel.</summary>
public sealed class ShaftEventFlipInfoPadButton(Term caption) : PanelSwitchButton(caption)
{
    /// <summary>Counts from 1.</summary>
    public required int padIndex { get; init; }

    protected override void OnClick() => Events<ShaftEventInterfaceEvents>().FlipInfoPad?.Invoke(padIndex);
}
