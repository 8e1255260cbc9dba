using static Game.Cauldrons;

namespace Game;

/// <summary>
/// The cauldron beside the weed field. It collects weeds on this device until the player presses Brew, which sends them to the server. One
/// instance serves all game levels.
/// </summary>
public sealed class CauldronDropField : DropSite
{
    /// <summary>
    /// Seconds for which the weeds stay stored on this device after their potion was pushed. The server saves a potion shortly after pushing
    /// it, so a crash in between must not lose both.
    /// </summary>
    const float WeedBackupSeconds = 10;

    /// <summary>Wobble when a weed is refused, in degrees per second.</summary>
    const float RefusalSwing = 130;

    readonly Dictionary<byte, TemporaryPotion> brewedPotions = [];
    Cauldrons cauldrons = null!;
    bool weedDropEnabled = true;

    /// <summary>False while potion pushes may still be on their way. No weeds are accepted meanwhile.</summary>
    bool isUpToDate;

    /// <summary>The game level whose brew was requested but whose potion has not been pushed yet; 0 for none.</summary>
    byte pendingBrewLevel;

    public required BrewPreview preview { get; init; }
    public required Softness body { get; init; }

    /// <summary>The game level of the open field; 0 while none is open.</summary>
    public byte gameLevel { get; private set; }

    /// <summary>The brewing or finished potions, by game level.</summary>
    public IReadOnlyDictionary<byte, TemporaryPotion> BrewedPotions => brewedPotions;

    /// <summary>The player's cauldron at the open field; null while none is open.</summary>
    public CauldronLevel? CurrentCauldron => Account is { } account ? cauldrons.GetCauldronLevel(account.Id, gameLevel) : null;

    bool AcceptsWeeds => isUpToDate && pendingBrewLevel == 0 && HasNoPotion;

    /// <summary>No potion is brewing or ready at this level; weeds don't count.</summary>
    bool HasNoPotion => !brewedPotions.ContainsKey(gameLevel);

    static GatherWeedEvents Field => Events<GatherWeedEvents>();

    protected override void Created()
    {
        cauldrons = new(Service<Preferences>(), Service<UniversalSOProvider>().Get<GatherWeedsSettings>());
        cauldrons.RestoreCauldrons();
        Field.AddWeedToCauldron += OnAddWeed;
        Field.EnableWeedDrop += on => weedDropEnabled = on;
        Field.BrewPotion += () => OnBrewPotion().Forget("Brewing a potion");
        Field.CheckNotifiedPotion += potionId => Service<PushServiceProvider>().LeadTo(() => FieldOf(potionId));
        LocalHub.EvtOnPotionBrewed += OnPotionBrewed;
        LocalHub.EvtOnPotionRemovedFromGamefield += (_, level) => OnPotionRemoved(level);
        Events<SystemEvents>().AccountDataAvailable += _ =>
        {
            brewedPotions.Clear();
            isUpToDate = false;
        };
        Service<HomeAccountDataProvider>().CaughtUp += OnCaughtUp;
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
    }

    void OnGameContextActivated(string name, long arg)
    {
        if (name == nameof(LogoutScreenGameContext)) brewedPotions.Clear();
        if (name != nameof(GatherWeedsGameContext) && gameLevel == 0) return;
        if (gameLevel != 0) cauldrons.SaveCauldrons();
        gameLevel = name == nameof(GatherWeedsGameContext) ? (byte)arg : (byte)0;
        ShowPotion();
    }

    (string, long)? FieldOf(long potionId) =>
        brewedPotions.Values.FirstOrDefault(potion => potion.Id == potionId) is { } potion
            ? (nameof(GatherWeedsGameContext), potion.GameLevel)
            : null;

    /// <summary>A refused weed returns to its weed pad.</summary>
    protected override void OnDrop(PointerEvent pointer)
    {
        if (pointer.Dragged?.Find<GameCell>() is not { WeedReady: true, WeedInstance: { } weed }) return;
        var hasRoom = AcceptsWeeds && CurrentCauldron is { } cauldron && !cauldrons.CauldronOverloaded(cauldron);
        if (weedDropEnabled && hasRoom) Field.AddWeedToCauldron?.Invoke(weed);
        else body.Nudge(RefusalSwing);
    }

    void OnAddWeed(Weed weed)
    {
        if (!AcceptsWeeds || CurrentCauldron is not { } cauldron || !cauldrons.AddWeed(cauldron, weed.Level)) return;
        cauldrons.LowerWeeds(cauldron, Account!);
        cauldrons.SaveCauldrons();
        Field.WeedAddedToCauldron?.Invoke(weed);
        ShowWeeds();
    }

    async Task OnBrewPotion()
    {
        if (!AcceptsWeeds || CurrentCauldron is not { } cauldron || !CauldronHasWeeds(cauldron)) return;
        pendingBrewLevel = gameLevel;
        ShowWeeds();
        var weeds = WeedsDistribution(cauldron);
        Debug.Log(this, Cauldrons.Describe(gameLevel, weeds));
        var isBrewing = await BusyServerCall.TryGetAsync(LocalHub.BrewPotion(gameLevel, weeds));
        if (isBrewing == true) return; // the potion arrives as a push

        isUpToDate = false;
        if (await Service<HomeAccountDataProvider>().WaitForPushesAsync()) OnCaughtUp();
    }

    /// <summary>The server pushes a potion when it starts brewing, whenever it changes, and after each login.</summary>
    void OnPotionBrewed(TemporaryPotion potion)
    {
        if (Account is not { } account || cauldrons.GetCauldronLevel(account.Id, potion.GameLevel) is not { } cauldron) return;
        if (potion.GameLevel == pendingBrewLevel)
        {
            pendingBrewLevel = 0;
            SetCauldronBusy(cauldron, true);
            cauldrons.SaveCauldrons(); // otherwise a restart now would restore both the potion and its weeds
        }
        potion.Received = Scene.Clock.Now;
        brewedPotions[potion.GameLevel] = potion;
        if (CauldronBusy(cauldron) && (account.TutorialFinished || potion.ReadyAfter <= 0)) StartRoutine(ForgetWeeds(cauldron, cauldron.state.weeds));
        if (potion.GameLevel == gameLevel) ShowPotion();
    }

    IEnumerator<Wait> ForgetWeeds(CauldronLevel cauldron, List<int> brewed)
    {
        yield return Wait.Seconds(WeedBackupSeconds);
        if (cauldron.state.weeds != brewed || brewed.Count == 0) yield break;
        ClearCauldron(cauldron);
        cauldrons.SaveCauldrons();
    }

    void OnPotionRemoved(byte level)
    {
        if (Account is not { } account || cauldrons.GetCauldronLevel(account.Id, level) is not { } cauldron) return;
        if (CauldronBusy(cauldron)) ClearCauldron(cauldron);
        SetCauldronBusy(cauldron, false);
        cauldrons.SaveCauldrons();
        brewedPotions.Remove(level);
        if (level == gameLevel) ShowPotion();
    }

    /// <summary>All potions are known now, so a cauldron that is marked busy but has no potion is released, with its weeds.</summary>
    void OnCaughtUp()
    {
        if (Account is not { } account) return;
        (isUpToDate, pendingBrewLevel) = (true, 0);
        foreach (var cauldron in cauldrons.Of(account.Id))
        {
            if (!brewedPotions.ContainsKey(cauldron.level)) SetCauldronBusy(cauldron, false);
            cauldrons.LowerWeeds(cauldron, account);
        }
        ShowPotion();
    }

    void ShowPotion()
    {
        Field.PotionUpdated?.Invoke(brewedPotions.GetValueOrDefault(gameLevel));
        ShowWeeds();
    }

    void ShowWeeds()
    {
        ActivateBrewButtons();
        preview.ShowWeedsParameters(gameLevel, CurrentCauldron is { } cauldron && HasNoPotion ? WeedsDistribution(cauldron) : []);
    }

    void ActivateBrewButtons() => Field.SetBrewButtonActive?.Invoke(AcceptsWeeds && CurrentCauldron is { } cauldron && CauldronHasWeeds(cauldron));
}
