/*
 * Keeps the latest materials and attempts pushed by the server connection and matches them to the
 * gathering game on screen. Activating a context sets the game's type and level, and both refresh
 * methods do nothing until those are known. Each refresh of the attempts also goes out through
 * AttemptsAvailable. A request for an extra attempt runs the other way: it is checked against the
 * stored attempts, priced by the server and then offered in the purchase window, provided the same
 * game is still open.
 */
namespace Game;

/// <summary>
/// Shows the attempts and materials beside the open gathering game, tells the game how many attempts are left, and sells extra ones.
/// </summary>
public sealed class CollectGamePanel : GameComponent
{
    /// <summary>The open game; 0 while there is none.</summary>
    byte gameType, gameLevel;

    /// <summary>The latest pushes; null before the first ones of an account.</summary>
    List<UserMaterial>? collectMaterials;
    List<UserCraftAttempt>? collectAttempts;
    /// <summary>
    /// True from the activation of a gathering game until Leave or the loss of the account data.
    /// The type and level outlive Leave, so they alone can't tell whether the game is still open.
    /// </summary>
    bool contextActivated;

    public required CollectGamePanelScrollView collectGamePanelScrollView { get; init; }
    public required Text attemptAmount { get; init; }

    /// <summary>Says that free attempts come back, when not even an extra one can be had.</summary>
    public required SceneObject noAttemptsNote { get; init; }

    public AdActionType getCraftAttempt { get; init; } = AdActionType.GetCraftAttempt;

    static CollectGameEvents Games => Events<CollectGameEvents>();

    /// <summary>The type of the game that a context shows, or 0 for all other contexts.</summary>
    public static byte GameTypeOf(string contextName) => contextName switch
    {
        nameof(CollectWoodGameContext) => 1,
        nameof(CollectMetalGameContext) => 2,
        nameof(CollectCottonGameContext) => 3,
        _ => 0
    };

    protected override void Created()
    {
        LocalHub.EvtOnMaterialsChanged += OnMaterialsChanged;
        LocalHub.EvtOnCraftAttemptsChanged += attempts =>
        {
            collectAttempts = attempts;
            RefreshAttempts();
        };
        Events<GameContextEvents>().ActivateGameContext += (_, _) => Leave();
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        // Dropping the old materials makes the next account's first push a starting point, so its
        // whole stock isn't announced as gains.
        Events<SystemEvents>().AccountDataUnavailable += () =>
            (contextActivated, collectMaterials, collectAttempts, gameType, gameLevel) = (false, null, null, 0, 0);
        Games.PurchaseAttempt += (type, level) => OfferAttempt(type, level).Forget("Asking for the price of an attempt");
    }

    void OnGameContextActivated(string name, long level)
    {
        (gameType, gameLevel) = (GameTypeOf(name), 0);
        if (gameType == 0) return;
        (gameLevel, contextActivated) = ((byte)level, true);
        RefreshMaterials();
        RefreshAttempts();
    }

    void Leave()
    {
        // ActivateGameContext is raised for other contexts too; only the first one after a
        // gathering game may save the layout and close the window.
        if (!contextActivated) return;
        contextActivated = false;
        collectGamePanelScrollView.SaveLayout();
        Games.ClosePurchaseCraftAttemptWindow?.Invoke();
    }

    void OnMaterialsChanged(List<UserMaterial> materials)
    {
        // The first push has nothing to be compared with, so it yields no gains.
        var gains = collectMaterials is null ? [] : Gains(collectMaterials, materials);
        collectMaterials = materials;
        if (gains.Count > 0) Games.MaterialsCollected?.Invoke(gains);
        RefreshMaterials();
    }

    static List<MaterialDelta> Gains(List<UserMaterial> before, List<UserMaterial> now)
    {
        // Old amounts enter as negatives and new ones are added: 10 before and 13 now leave 3, a
        // gain. A kind that is new counts in full, while one that shrank or vanished ends at zero
        // or below and is dropped.
        var deltas = new Dictionary<int, long>();
        foreach (var material in before) deltas[material.Kind] = -(long)material.Amount;
        foreach (var material in now) deltas[material.Kind] = deltas.GetValueOrDefault(material.Kind) + (long)material.Amount;
        return [.. deltas.Where(delta => delta.Value > 0).Select(delta => new MaterialDelta(delta.Key, delta.Value))];
    }

    void RefreshMaterials()
    {
        if (gameType == 0 || gameLevel == 0 || collectAttempts is null) return;
        collectGamePanelScrollView.Setup(collectMaterials, Service<UniversalSOProvider>().Get<CollectGamePanelSettings>().collectGamePanelColor);
    }

    void RefreshAttempts()
    {
        // Without an entry for this type and level the text stays as it is and the game is told
        // nothing.
        if (gameType == 0 || gameLevel == 0 || AttemptsAt(gameType, gameLevel) is not { } left) return;
        attemptAmount.Content = $"{left.Attempts}";
        noAttemptsNote.Active = left is { Attempts: 0, AddedAttemptsLeft: 0 };
        Games.AttemptsAvailable?.Invoke(gameType, gameLevel, left.Attempts, left.AddedAttemptsLeft);
    }

    UserCraftAttempt? AttemptsAt(byte type, byte level) =>
        collectAttempts?.Find(attempts => attempts.GameType == type && attempts.GameLevel == level);

    async Task OfferAttempt(byte type, byte level)
    {
        // The pattern also fails when there is no entry at all, so unknown attempts are refused
        // like used-up ones.
        if (AttemptsAt(type, level) is not { AddedAttemptsLeft: > 0 })
        {
            Events<GlobalUIEvents>().ShowMessage(Terms.UI.CollectGamePanel_NoAttemptsLeft);
            return;
        }
        var videos = Service<ISManager>();
        var price = await BusyServerCall.GetAsync(LocalHub.GetAttemptPrice(type, level));
        // The player may have left or changed games during the wait; a late price must not open a
        // window over another screen.
        if (price is null || !contextActivated || (type, level) != (gameType, gameLevel)) return;
        if (price.IsEmpty())
        {
            Events<GlobalUIEvents>().ShowMessage(Terms.UI.CollectGamePanel_NoPurchase);
            return;
        }
        // A video is offered only for a price without a premium part. Both actions keep the type
        // and level of the request, even if another game is opened later.
        Games.OpenPurchaseCraftAttemptWindow?.Invoke(price, price.Premium == 0 && videos.IsRewardedVideoAvailable(getCraftAttempt),
            () => BusyServerCall.GetAsync(LocalHub.PurchaseAttempt(type, level)).Forget("Buying an attempt"),
            () => videos.ShowRewardedVideo(getCraftAttempt, ("locationid", (long)level)));
    }
}
