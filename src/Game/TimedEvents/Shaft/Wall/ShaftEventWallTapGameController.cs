using System.Numerics;

namespace Game;

/// <summary>
/// The game before the mine shaft: the player knocks on the wall, is sent to buy a pickaxe, and breaks the wall with it. Then the shaft is
/// shown.
/// </summary>
public sealed class ShaftEventWallTapGameController : GameComponent
{
    /// <summary>Where dust rises when the wall breaks, in the world.</summary>
    static readonly Vector3[] CrashDust = [new(-7.5f, 1.5f, 0), new(-3, -1.5f, 0), new(2.5f, 2, 0), new(7, -2, 0)];

    /// <summary>Seconds without a knock after which the keeper says again what to do.</summary>
    const int Patience = 8;

    Routine? reminder;

    /// <summary>From the invitation until the wall breaks.</summary>
    bool gameActive;
    bool pickaxeActive;
    int inactivePickaxeTaps, activePickaxeTaps;
    CrackPhase wallPhase;
    bool wallDestroyed;
    bool shaftEventContextActivated;

    /// <summary>The shaft event that the server named last.</summary>
    long currentEventId;

    public required WallSetup wallRestorer { get; init; }
    public required SceneObject integralWall { get; init; }
    public required SceneObject crackTL { get; init; }
    public required SceneObject crackTR { get; init; }
    public required SceneObject crackBL { get; init; }
    public required SceneObject crackBR { get; init; }
    public required WorldWallTapperEntityPresentation worldWallTapperEntityPresentation { get; init; }
    public required ShaftEntranceFader shaftEntranceFader { get; init; }

    /// <summary>The price of the first pickaxe that was offered last.</summary>
    public MultiCurrency? specialItemPrice { get; private set; }

    static CrashwallSettings Settings => Service<UniversalSOProvider>().Get<CrashwallSettings>();
    static ShaftEventInterfaceEvents Shaft => Events<ShaftEventInterfaceEvents>();
    static WallTapperEvents Wall => Events<WallTapperEvents>();

    protected override void Created()
    {
        LocalHub.EvtOnShaftEventInvitationOnce += OnShaftEventInvitationOnce;
        LocalHub.EvtOnShaftEventCollapseTimerSet += OnShaftEventCollapseTimerSet;
        LocalHub.EvtOnShaftEventFinished += OnShaftEventFinished;
        LocalHub.EvtOnMoneyBalanceChanged += OnMoneyBalanceChanged;
        Wall.WallTapped += OnWallTapped;
        Events<GameContextEvents>().ActivateGameContext += PreparePictures;
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        Events<SystemEvents>().AccountDataUnavailable += OnAccountDataUnavailable;
        Setup(false);
    }

    void OnShaftEventInvitationOnce(long eventId, StoreItem[] specialItems, bool invitationSent)
    {
        Follow(eventId);
        if (gameActive) return;
        gameActive = true;
        if (specialItems is [var first, ..]) specialItemPrice = new(first.Price);
        Shaft.Show?.Invoke(false);
        Setup(true);
        DisplayStartMessage();
    }

    /// <summary>Comes with the pickaxe, and again with each round and each login.</summary>
    void OnShaftEventCollapseTimerSet(long eventId, long readyAfter, MultiCurrency repairCost, MultiCurrency repairInvestments)
    {
        Follow(eventId);
        var hadPickaxe = pickaxeActive;
        pickaxeActive = true;
        if (wallDestroyed) gameActive = false;
        else if (gameActive)
        {
            if (!hadPickaxe && shaftEventContextActivated) // after a lost line the player may be anywhere
                ShowMessages(Terms.UI.ShaftEventMessage_Message6, Terms.UI.ShaftEventMessage_Message7);
            return;
        }
        Debug.Log(this, "Show interface");
        Setup(false);
        Shaft.Show?.Invoke(true);
    }

    /// <summary>Leaves a player who is still at the shaft only the close button: the wall and the numbers belonged to the past event.</summary>
    void OnShaftEventFinished(long eventId, MultiCurrency profit)
    {
        if (currentEventId != 0 && eventId != currentEventId) return;
        StartAfresh();
        Setup(false);
        Shaft.Show?.Invoke(false);
        Shaft.SetShaftEventCloseButtonInterfaceActive?.Invoke(true);
    }

    /// <summary>Another shaft has a wall of its own, even if nobody has logged out since the last one.</summary>
    void Follow(long eventId)
    {
        if (eventId != currentEventId) StartAfresh();
        currentEventId = eventId;
    }

    void OnAccountDataUnavailable() => StartAfresh();

    void StartAfresh()
    {
        (gameActive, pickaxeActive, wallDestroyed) = (false, false, false);
        (inactivePickaxeTaps, activePickaxeTaps, wallPhase) = (0, 0, CrackPhase.None);
    }

    void OnMoneyBalanceChanged(MultiCurrency balance) => StartRoutine(OfferPickaxe());

    /// <summary>Brings a player who has bought gems back to the pickaxes. The news of a pickaxe comes in the same frame as its payment.</summary>
    IEnumerator<Wait> OfferPickaxe()
    {
        yield return Wait.Frame;
        if (gameActive && shaftEventContextActivated && !pickaxeActive) Shaft.OpenInvitationWindow?.Invoke();
    }

    /// <summary>Loads the wall while the former screen fades.</summary>
    void PreparePictures(string name, long arg)
    {
        if (gameActive && name == nameof(ShaftEventGameContext)) Owner.PreparePictures();
    }

    void OnGameContextActivated(string name, long arg)
    {
        shaftEventContextActivated = name == nameof(ShaftEventGameContext);
        if (shaftEventContextActivated)
        {
            Shaft.Show?.Invoke(!gameActive);
            Shaft.SetShaftEventCloseButtonInterfaceActive?.Invoke(true);
        }
        Setup(shaftEventContextActivated);
        DisplayStartMessage();
    }

    /// <summary>Puts up a whole wall if there is one to break, and removes the old one in any case.</summary>
    void Setup(bool on)
    {
        worldWallTapperEntityPresentation.SetInteractivity(click: false, drag: false, drop: false);
        worldWallTapperEntityPresentation.Remove();
        var hasWall = on && gameActive && shaftEventContextActivated;
        wallRestorer.Setup(hasWall);
        shaftEntranceFader.Setup(hasWall);
        wallPhase = CrackPhase.Integral;
        SetWallSpritePhase(hasWall ? wallPhase : CrackPhase.None);
        reminder?.Stop();
        if (!hasWall) return;
        reminder = StartRoutine(Remind());
        worldWallTapperEntityPresentation.Create(true);
        worldWallTapperEntityPresentation.SetInteractivity(click: true, drag: false, drop: false);
    }

    void SetWallSpritePhase(CrackPhase crackFlags)
    {
        integralWall.Active = crackFlags.HasFlag(CrackPhase.Integral);
        crackTL.Active = crackFlags.HasFlag(CrackPhase.TL);
        crackTR.Active = crackFlags.HasFlag(CrackPhase.TR);
        crackBL.Active = crackFlags.HasFlag(CrackPhase.BL);
        crackBR.Active = crackFlags.HasFlag(CrackPhase.BR);
    }

    void DisplayStartMessage()
    {
        if (gameActive && shaftEventContextActivated) ShowMessages(Terms.UI.ShaftEventMessage_Message1, Terms.UI.ShaftEventMessage_Message2);
    }

    static void ShowMessages(Term first, Term next) => Shaft.OpenShaftEventMessageOneButton?.Invoke(
        first, Terms.UI.ShaftEventMessage_OK1, () => Shaft.OpenShaftEventMessageNoButtons?.Invoke(next));

    void OnWallTapped(Vector3 point)
    {
        if (!gameActive || !shaftEventContextActivated) return;
        reminder?.Stop();
        reminder = StartRoutine(Remind());
        if (pickaxeActive)
        {
            if (activePickaxeTaps >= Settings.maxActivePickaxeTaps) BreakWall();
            else
            {
                HitWall(point, crashEffect: true);
                activePickaxeTaps++;
            }
        }
        else
        {
            HitWall(point, crashEffect: false);
            if (inactivePickaxeTaps < Settings.maxInactivePickaxeTaps) inactivePickaxeTaps++;
            else SuggestPickaxe();
        }
    }

    static void SuggestPickaxe() => Shaft.OpenShaftEventMessageTwoButtons?.Invoke(
        Terms.UI.ShaftEventMessage_Message3, Terms.UI.ShaftEventMessage_OK2, Terms.UI.ShaftEventMessage_Exit, static () =>
        {
            Events<PremiumShopWindowEvents>().SelectPremiumShopItemIndex?.Invoke(Settings.premiumStoreOfferIndex);
            Shaft.OpenInvitationWindow?.Invoke();
        },
        static () => Shaft.ShaftEventCloseButtonClicked?.Invoke());

    IEnumerator<Wait> Remind()
    {
        while (true)
        {
            for (var seconds = 0; seconds < Patience; seconds = News.IsAlone(Scene) ? seconds + 1 : 0) yield return Wait.Seconds(1);
            if (!pickaxeActive && inactivePickaxeTaps >= Settings.maxInactivePickaxeTaps) SuggestPickaxe();
            else Shaft.OpenShaftEventMessageNoButtons?.Invoke(
                pickaxeActive ? Terms.UI.ShaftEventMessage_Message7 : Terms.UI.ShaftEventMessage_Message2);
        }
    }

    /// <param name="crashEffect">Whether the hit also cracks the wall and knocks out pieces.</param>
    void HitWall(Vector3 point, bool crashEffect)
    {
        var position = Settings.initialEffectPosition + point;
        Debug.Log(this, $"Effect at {position}", nameof(OnWallTapped));
        PlayEffect(position);
        wallRestorer.Shake();
        if (!crashEffect)
        {
            Wall.WallTappedBeforePickaxe?.Invoke();
            return;
        }
        wallRestorer.HitAt(position.AsVector2());
        Wall.WallTappedAfterPickaxe?.Invoke();
        Wall.WallCracking?.Invoke();
        wallPhase |= (point.Y >= 0, point.X < 0) switch
        {
            (true, true) => CrackPhase.TL,
            (true, false) => CrackPhase.TR,
            (false, true) => CrackPhase.BL,
            (false, false) => CrackPhase.BR
        };
        SetWallSpritePhase(wallPhase);
    }

    static void PlayEffect(Vector3 position)
    {
        var factor = float.Lerp(Settings.minEffectScaleFactor, Settings.maxEffectScaleFactor, Random.Shared.NextSingle());
        Service<UniversalObjectPool>().GetObject<HitWallEffect>().Play(position, Settings.initialEffectScale * factor);
    }

    void BreakWall()
    {
        foreach (var point in CrashDust) PlayEffect(Settings.initialEffectPosition + point);
        reminder?.Stop();
        (gameActive, wallPhase, wallDestroyed) = (false, CrackPhase.None, true);
        SetWallSpritePhase(wallPhase);
        wallRestorer.CrashWall(FadeEntranceOut);
        Wall.WallCrashed?.Invoke();
    }

    void FadeEntranceOut()
    {
        shaftEntranceFader.FadeOut();
        Shaft.Show?.Invoke(true);
    }
}

/// <summary>The pictures of the wall that are shown: the whole wall, and a crack for each quarter.</summary>
[Flags]
public enum CrackPhase : byte { None = 0, Integral = 1, TL = 2, TR = 4, BL = 8, BR = 16 }
