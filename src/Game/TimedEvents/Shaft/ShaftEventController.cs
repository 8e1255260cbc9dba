using System.Text.Json;

namespace Game;

/// <summary>Knows which shaft event the player is in, and how far. Leads between the home room and the shaft.</summary>
public sealed class ShaftEventController : GameComponent
{
    const string shaftInvitationsKey = "ShaftInvitations";

    /// <summary>Profits are exact to a thousandth of a gem.</summary>
    const string ProfitFormat = "0.###";

    ShaftInvitationData shaftInvitations = new();

    /// <summary>The player is invited but has no pickaxe yet.</summary>
    bool invitationEnabled;

    /// <summary>The player is invited or digs.</summary>
    bool shaftEventRunning;
    bool roomContextActivated;

    /// <summary>The player came to the shaft, and no invitation has been marked as shown since.</summary>
    bool shaftContextActivated;

    /// <summary>0 while no event is known.</summary>
    long currentEventId;

    /// <summary>The event whose profit is to be claimed.</summary>
    long finishedEventId;

    public required ShaftEventEntityPresentation shaftEventEntityPresentation { get; init; }

    static ShaftEventInterfaceEvents Shaft => Events<ShaftEventInterfaceEvents>();

    protected override void Created()
    {
        RestoreInvitations();
        LocalHub.EvtOnShaftEventInvitationOnce += OnShaftEventInvitationOnce;
        LocalHub.EvtOnShaftEventCollapseTimerSet += OnShaftEventCollapseTimerSet;
        LocalHub.EvtOnShaftEventFinished += OnShaftEventFinished;
        LocalHub.EvtOnShaftEventProfitClaimed += OnShaftEventProfitClaimed;
        Shaft.ShaftEventButtonClicked += OnShaftEventButtonClicked;
        Shaft.BuySpecialItem += OnBuySpecialItem;
        Shaft.ClaimShaftProfitButtonClicked += () => OnClaimShaftProfitButtonClicked().Forget("Claiming the shaft's profit");
        Shaft.CheckActiveShaftEventSpecialItem += (itemId, active, inactive) =>
            OnCheckActiveShaftEventSpecialItem(itemId, active, inactive).Forget("Asking whether a pickaxe is in use");
        Shaft.ShaftEventCloseButtonClicked += OnShaftEventCloseButtonClicked;
        Shaft.AskCloseInvitationWindow += OnAskCloseInvitationWindow;
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        Events<SystemEvents>().AccountDataAvailable += account =>
        {
            shaftEventRunning = account.ShaftEventActive;
            DisplayShaftStatus();
        };
        Events<SystemEvents>().AccountDataUnavailable += OnAccountDataUnavailable;
    }

    // What the server tells.

    void OnShaftEventInvitationOnce(long eventId, StoreItem[] specialItems, bool invitationSent)
    {
        Debug.Log(this, $"shaftEventRunning={shaftEventRunning}, invitationSent={invitationSent}, invitationEnabled={invitationEnabled}");
        if (invitationSent) MarkInvited();
        (invitationEnabled, shaftEventRunning, currentEventId) = (true, true, eventId);
        DisplayShaftStatus();
        DisplayInvitationWindow();
    }

    void OnShaftEventCollapseTimerSet(long eventId, long readyAfter, MultiCurrency repairCost, MultiCurrency repairInvestments)
    {
        (invitationEnabled, shaftEventRunning, currentEventId) = (false, true, eventId);
        DisplayShaftStatus();
        Shaft.CloseInvitationWindow?.Invoke();
        var status = Service<UniversalSOProvider>().Get<ShaftStatusSettings>().GetRepairRatio(repairCost, repairInvestments);
        Shaft.SetShaftRepairStatus?.Invoke(status);
        Debug.Log(this, $"Setting timer for {(int)status} days and {readyAfter} seconds");
        Shaft.StartCollapseTimer?.Invoke(Scene.Clock.Now, (int)status, readyAfter);
    }

    void OnShaftEventFinished(long eventId, MultiCurrency profit)
    {
        if (currentEventId == 0 || currentEventId == eventId)
        {
            (invitationEnabled, shaftEventRunning, currentEventId) = (false, false, eventId);
            Shaft.StopCollapseTimer?.Invoke();
        }
        finishedEventId = eventId;
        DisplayShaftStatus();
        Debug.Log(this, $"Profit is {profit}");
    }

    /// <summary>Logs in again, because a fresh account tells whether a refund waits.</summary>
    void OnShaftEventProfitClaimed(long eventId, MultiCurrency profit)
    {
        DisplayShaftStatus();
        Events<GlobalUIEvents>().OpenGeneralMessageDialog?.Invoke(
            Terms.UI.ShaftEvent_ClaimedProfit.With(profit.ControlFormat(ProfitFormat)),
            new() { diamondFormat = ProfitFormat, truncateValue = false },
            () => Events<AuthorizationEvents>().Reauthorize?.Invoke());
    }

    void OnAccountDataUnavailable()
    {
        Shaft.StopCollapseTimer?.Invoke();
        Shaft.SetShaftRepairStatus?.Invoke(0);
        (invitationEnabled, shaftEventRunning, currentEventId, finishedEventId) = (false, false, 0, 0);
        DisplayShaftStatus();
    }

    // What the player does.

    void OnGameContextActivated(string name, long arg)
    {
        roomContextActivated = name == nameof(HomeRoomGameContext);
        shaftContextActivated = name == nameof(ShaftEventGameContext);
        if (shaftContextActivated) shaftEventEntityPresentation.PositionCamera();
        if (roomContextActivated || shaftContextActivated) DisplayInvitationWindow();
        DisplayShaftStatus();
    }

    void OnShaftEventButtonClicked()
    {
        Debug.Log(this, $"Button clicked, invitation {invitationEnabled}, running {shaftEventRunning}");
        Debug.Log(this, $"Switch to shaft {currentEventId} context");
        Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(ShaftEventGameContext), currentEventId);
    }

    static void OnBuySpecialItem(StoreItem item) => Events<GlobalUIEvents>().Ask(
        Terms.UI.ShaftEventInvitationWindow_BuySpecialItem.With(item.Price.ControlFormat()),
        () => BusyServerCall.GetAsync(LocalHub.PurchaseSpecialItem(item.Id)).Forget("Buying a pickaxe"));

    async Task OnClaimShaftProfitButtonClicked()
    {
        Shaft.CloseShaftEventFinishedWindow?.Invoke();
        await BusyServerCall.GetAsync(LocalHub.ClaimShaftEventProfit(finishedEventId));
        if (shaftContextActivated) GoHome();
    }

    async Task OnCheckActiveShaftEventSpecialItem(long specialItemId, Action? active, Action? inactive)
    {
        var status = shaftEventRunning && currentEventId != 0 ? await BusyServerCall.GetAsync(LocalHub.GetShaftEventStatus(currentEventId)) : null;
        (status?.SpecialItemId == specialItemId ? active : inactive)?.Invoke();
    }

    static void OnShaftEventCloseButtonClicked()
    {
        if (Account is not { TutorialFinished: false }) GoHome();
        else Shaft.OpenShaftEventMessageTwoButtons?.Invoke(
            Terms.UI.ShaftEventMessage_ExitShaftMessage, Terms.UI.ShaftEventMessage_Sure, Terms.UI.ShaftEventMessage_NotYet, ReturnToTutorial, null);
    }

    static void OnAskCloseInvitationWindow() => Shaft.OpenShaftEventMessageTwoButtons?.Invoke(
        Terms.UI.ShaftEventMessage_CancelPickaxe, Terms.UI.ShaftEventMessage_Stay, Terms.UI.ShaftEventMessage_Exit, null, () =>
        {
            Shaft.CloseInvitationWindow?.Invoke();
            if (Account is { TutorialFinished: false }) ReturnToTutorial();
            else GoHome();
        });

    static void GoHome() => Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(HomeRoomGameContext), 0);

    static void ReturnToTutorial() =>
        Shaft.OpenShaftEventReturnDialog?.Invoke(() => Events<TutorialEvents>().SwitchToTutorial?.Invoke());

    // What others see of the event.

    /// <summary>Shows or hides the shaft's button in the home room, and shows the shaft as open or closed.</summary>
    void DisplayShaftStatus()
    {
        var active = invitationEnabled || shaftEventRunning;
        Shaft.SetShaftEventButtonInterfaceActive?.Invoke(active && roomContextActivated && Account is { TutorialFinished: true });
        shaftEventEntityPresentation.Create(active ? ShaftEventStatus.Running.Active : ShaftEventStatus.Running.Finished);
    }

    /// <summary>Only remembers that the player has seen the invitation; the window opens at the wall.</summary>
    void DisplayInvitationWindow()
    {
        if (!invitationEnabled || Account is not { } account || (!shaftContextActivated && shaftInvitations.IsInvited(account.Id))) return;
        shaftContextActivated = false;
        MarkInvited();
    }

    void MarkInvited()
    {
        if (Account is not { } account) return;
        shaftInvitations.SetInvited(account.Id);
        SaveInvitations();
    }

    void RestoreInvitations()
    {
        var stored = Service<Preferences>().GetString(shaftInvitationsKey);
        if (stored == "") return;
        try { shaftInvitations = JsonSerializer.Deserialize<ShaftInvitationData>(stored) is { eventInvitations: not null } data ? data : new(); }
        catch (JsonException fault) { Debug.Log(this, $"Could not restore invitations: {fault.Message}"); }
    }

    void SaveInvitations()
    {
        Service<Preferences>().SetString(shaftInvitationsKey, JsonSerializer.Serialize(shaftInvitations));
        Service<Preferences>().Save();
    }

    /// <summary>Who has seen an invitation on this device.</summary>
    public sealed class ShaftInvitationData
    {
        /// <summary>By account, not by event: one mark stands for all later events.</summary>
        public Dictionary<long, bool> eventInvitations { get; init; } = [];

        public bool IsInvited(long userId) => eventInvitations.GetValueOrDefault(userId);
        public void SetInvited(long userId) => eventInvitations[userId] = true;
    }
}
