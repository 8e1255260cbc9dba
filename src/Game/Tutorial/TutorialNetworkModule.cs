/*
 * Answers the game's server calls locally from the settings of the current tutorial phase. Calls
 * that change something go through Play, which runs a script that queues pushes as events;
 * TutorialNetworkModuleDelayedNotifier raises them later. Other calls return fixed or empty values
 * through Answer. StartTutorial supplies the user id and PhaseSwitched the phase, so both must
 * have been raised before a script can give sensible results.
 */
using System.Runtime.CompilerServices;

namespace Game;

/// <summary>
/// Stands in for the server during the tutorial. The settings of the current phase are its script; the pushes that a call brings go through
/// <see cref="TutorialNetworkModuleDelayedNotifier"/>. Calls that it doesn't override have no task.
/// </summary>
public sealed class TutorialNetworkModule : HubModuleBase
{
    readonly TutorialEvents tutorial = EVGlobal.Events<TutorialEvents>();
    /// <summary>
    /// Completes when all answers given so far have completed. A failed answer counts as completed
    /// too, so it can't leave IsWaiting true.
    /// </summary>
    Task latestAnswer = Task.CompletedTask;
    int tutorialPhase;
    long tutorialUserId;

    public TutorialNetworkModule()
    {
        tutorial.StartTutorial += userId => tutorialUserId = userId;
        tutorial.PhaseSwitched += OnPhaseSwitched;
    }

    internal override bool IsWaiting => !latestAnswer.IsCompleted;

    /// <summary>Any positive id tells <see cref="Reconnector"/> that the connection is alive.</summary>
    public override Task<long> WhoAmI() => Answer(1L);

    /// <summary>
    /// The weeds and level are ignored: the potion is the one the phase prescribes, or an empty one
    /// if the phase has no settings.
    /// </summary>
    public override Task<TemporaryPotion> GetPotionParameters(byte gameLevel, int[] weeds) =>
        Answer(GetPhaseSettings()?.BrewingPotion.TemporaryPotion ?? new());

    public override Task<bool> BrewPotion(byte gameLevel, int[] weeds) => Play(phase =>
    {
        var potion = phase.BrewingPotion.TemporaryPotion;
        Notify(nameof(IClient.OnPotionBrewed), potion);
        // The pause sits in the same queue as the pushes. With ReadyAfter 5, the potion is pushed
        // as brewing, 5 seconds pass, and it is pushed again as ready.
        tutorial.AddDelay?.Invoke(potion.ReadyAfter);
        Notify(nameof(TutorialNetworkModuleDelayedNotifier.OnPotionBrewedFinish), potion);
    });

    public override Task<bool> SellBrewedPotion(long potionId) => Play(phase =>
    {
        Notify(nameof(IClient.OnPotionRemovedFromGamefield), potionId, phase.GameLevel);
        Notify(nameof(IClient.OnMoneyBalanceChanged), phase.NewBalance);
        // The casts matter: the arguments are boxed, and the notifier unboxes them as ulong. A
        // boxed value of another number type would throw there.
        Notify(nameof(IClient.OnExperienceAmountChanged), (ulong)phase.NewExpirienceValue, (ulong)phase.NextLevelExpirience);
    });

    public override Task<StoreItem[]> GetPurchaseableItems()
    {
        var settings = GetPhaseSettings();
        Game.Debug.Log(this, $"Current tutorial phase: {tutorialPhase}");
        Game.Debug.Log(this, settings is null ? "No settings found" : $"Returning {settings.purchaseableItems.Count} items");
        return Answer(settings?.PurchaseableItems ?? []);
    }

    /// <summary>
    /// The id of the chosen shop item is ignored; the player gets the item of the phase's settings.
    /// Its push is what TutorialPhase11 waits for.
    /// </summary>
    public override Task<bool> PurchaseItem(long shopItemId) => Play(phase =>
    {
        Notify(nameof(IClient.OnItemAddedToDecorations), phase.PurchasedItem.Item);
        Notify(nameof(IClient.OnMoneyBalanceChanged), phase.NewBalance);
        NotifyPower(phase);
    });

    /// <summary>
    /// The removal uses the caller's id, but the item added to the lounge comes from the settings,
    /// so the two should denote the same item.
    /// </summary>
    public override Task MoveItemToLounge(long itemId) => Play(phase =>
    {
        Notify(nameof(IClient.OnItemRemovedFromStoreroom), itemId);
        Notify(nameof(IClient.OnItemAddedToLounge), phase.PurchasedItem.Item);
        NotifyPower(phase);
    });

    // Calls that screens make by themselves.

    public override Task<PublicChatMessage[]> GetLastPublicChatMessages() => Answer(static () => (PublicChatMessage[])null!);
    /// <summary>
    /// Every request gets a frame with the same cursor id, 1.
    /// </summary>
    public override Task<NavigationFrame> GetNavigationFrame(NavigationRequest request) =>
        Answer(new NavigationFrame { Cursor = new() { Cursor = new() { Id = 1 } } });
    public override Task<ShaftEfficiencyLevel[]> GetShaftEfficiencyLevels() => Answer<ShaftEfficiencyLevel[]>([]);
    public override Task<string> GetSeasonedEvent() => Answer("");
    public override Task<UserSpellReceipt[]> GetSpellReceipts(int amount) => Answer<UserSpellReceipt[]>([]);
    public override Task<StoreItemModifier[]> GetPurchaseableModifiers() => Answer<StoreItemModifier[]>([]);
    public override Task<SeasonedExchangeOfferProduct[]> GetSeasonedExchangeOfferProducts() => Answer<SeasonedExchangeOfferProduct[]>([]);
    public override Task<StoreItem[]> GetSeasonedPurchasableItems() => Answer<StoreItem[]>([]);
    public override Task<UserLetterBody> GetLocalizedUserLetterBody(long id, string locale) => Answer(new UserLetterBody());
    public override Task<bool> IsSchoolMembershipAvailable() => Answer(false);
    public override Task<MultiCurrency> GetPotionBrewingAccelerationFee(long potionId) => Answer(new MultiCurrency());
    public override Task<bool> AcceleratePotionBrewing(long potionId) => Answer(false);

    void OnPhaseSwitched(int left, int next)
    {
        Game.Debug.Log(this, $"Prev={left}, next={next}");
        // Must be set before AddTemporaryPotion, which looks up its settings by this number.
        tutorialPhase = next;
        // The controller passes 0 as the previous phase when the tutorial starts or resumes.
        // Resuming in phase 6 arrives as (0, 6) and restores the potion; coming from phase 5
        // arrives as (5, 6) and doesn't, as the potion was brewed in this session.
        if (left == 0 && next is 6 or 7) AddTemporaryPotion();
    }

    /// <summary>Brings the potion back after a restart; it is not stored on the device.</summary>
    void AddTemporaryPotion()
    {
        if (GetPhaseSettings() is not { } settings) return;
        Game.Debug.Log(this, "Adding temporary potion");
        Notify(nameof(TutorialNetworkModuleDelayedNotifier.OnPotionBrewedFinish), settings.BrewingPotion.TemporaryPotion);
    }

    TutorialPhaseSettings? GetPhaseSettings() => EVGlobal.Instance.Get<UniversalSOProvider>().Get<GeneralTutorialSettings>()[tutorialPhase];

    void Notify(string notifier, params object[] arguments) => tutorial.AddNotifier?.Invoke(notifier, arguments);

    /// <summary>
    /// The casts to double match the types that the notifier unboxes, as with the experience
    /// values.
    /// </summary>
    void NotifyPower(TutorialPhaseSettings phase) =>
        Notify(nameof(IClient.OnPowerChanged), tutorialUserId, (double)phase.IntrinsicPower, (double)phase.FullPower);

    /// <summary>Runs the script of the current phase. A phase without one would wait forever, so that is an error.</summary>
    Task<bool> Play(Action<TutorialPhaseSettings> script, [CallerMemberName] string call = "")
    {
        // Read before the task starts, so the script keeps the settings of the phase in which the
        // call was made, even if the phase changes meanwhile.
        var settings = GetPhaseSettings();
        if (settings is null) Game.Debug.LogError(this, $"Phase {tutorialPhase} has no settings for {call}");
        return Answer(() =>
        {
            if (settings is not null) script(settings);
            // The caller is told of success even when there were no settings and nothing was
            // queued; only the log shows the difference.
            return true;
        });
    }

    Task<T> Answer<T>(T result) => Answer(() => result);

    Task<T> Answer<T>(Func<T> answer)
    {
        // The answer runs on a pool thread, so a script should only queue pushes and leave game
        // objects to the notifier. An exception ends up in the returned task.
        var task = Task.Run(answer);
        latestAnswer = Task.WhenAll(latestAnswer, task);
        return task;
    }
}
