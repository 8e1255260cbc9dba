namespace Game;

/// <summary>
/// The cauldron beside the field. It takes weeds until somebody lights the fire; then the server decides. One serves all
/// places, and knows what every one of them holds.
/// </summary>
public sealed class CauldronDropField : GameComponent, IDropTarget
{
    /// <summary>
    /// Seconds. A server writes its potions down a moment after it has told of them; so long this device remembers the weeds
    /// as well, and a crash of both loses neither.
    /// </summary>
    const float SafeAfter = 10;

    /// <summary>It shakes its head.</summary>
    const float RefusalSwing = 130;

    readonly Dictionary<byte, TemporaryPotion> brewedPotions = [];
    Cauldrons cauldrons = null!;
    bool weedDropEnabled = true;

    /// <summary>False while the server may know more of the cauldrons than this device: then nothing is dropped into them.</summary>
    bool isUpToDate;

    /// <summary>Where the fire was lit, but the potion has not been heard of; 0 for nowhere.</summary>
    byte litLevel;

    public required BrewPreview Preview { get; init; }
    public required Softness Body { get; init; }

    /// <summary>0 while no field is open.</summary>
    public byte gameLevel { get; private set; }

    /// <summary>What every place brews or has brewed.</summary>
    public IReadOnlyDictionary<byte, TemporaryPotion> BrewedPotions => brewedPotions;

    CauldronLevel? CurrentCauldron => Account is { } account ? cauldrons.GetCauldronLevel(account.Id, gameLevel) : null;
    bool IsOpen => isUpToDate && litLevel == 0 && IsEmpty;

    /// <summary>Of potions. One that was brewed on another device leaves the weeds of this one alone.</summary>
    bool IsEmpty => !brewedPotions.ContainsKey(gameLevel);

    static AccountData? Account => Service<HomeAccountDataProvider>().Data;
    static GatherWeedEvents Field => Events<GatherWeedEvents>();

    protected override void Created()
    {
        cauldrons = new(Service<Preferences>(), Service<UniversalSOProvider>().Get<GatherWeedsSettings>());
        cauldrons.RestoreCauldrons();
        Field.AddWeedToCauldron += OnAddWeed;
        Field.EnableWeedDrop += on => weedDropEnabled = on;
        Field.BrewPotion += () => OnBrewPotion().Forget("Brewing a potion");
        Service<ILocalHub>().EvtOnPotionBrewed += OnPotionBrewed;
        Service<ILocalHub>().EvtOnPotionRemovedFromGamefield += (_, level) => OnPotionRemoved(level);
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

    void IDropTarget.Dropped(PointerEvent pointer)
    {
        if (pointer.Dragged?.Find<GameCell>() is { WeedReady: true } cell) Field.AddWeedToCauldron?.Invoke(cell.WeedInstance!);
    }

    /// <summary>A weed that is not taken goes back to its pad.</summary>
    void OnAddWeed(Weed weed)
    {
        if (!weedDropEnabled || !IsOpen || CurrentCauldron is not { } cauldron || !cauldrons.AddWeed(cauldron, weed.Level))
        {
            Body.Nudge(RefusalSwing);
            return;
        }
        cauldrons.SaveCauldrons();
        Field.WeedAddedToCauldron?.Invoke(weed);
        ShowWeeds();
    }

    async Task OnBrewPotion()
    {
        if (!IsOpen || CurrentCauldron is not { state.weeds.Count: > 0 } cauldron) return;
        litLevel = gameLevel;
        ShowWeeds();
        var weeds = Cauldrons.WeedsDistribution(cauldron);
        Debug.Log(this, Cauldrons.Describe(gameLevel, weeds));
        var isBrewing = await BusyServerCall.TryGetAsync(Service<ILocalHub>().BrewPotion(gameLevel, weeds));
        if (isBrewing == true) return; // the potion arrives as a push

        isUpToDate = false;
        if (await Service<HomeAccountDataProvider>().WaitForPushesAsync()) OnCaughtUp();
    }

    /// <summary>A potion is heard of when it begins to brew, whenever something about it changes, and after each login.</summary>
    void OnPotionBrewed(TemporaryPotion potion)
    {
        if (Account is not { } account || cauldrons.GetCauldronLevel(account.Id, potion.GameLevel) is not { } cauldron) return;
        if (potion.GameLevel == litLevel)
        {
            (litLevel, cauldron.state.busy) = (0, true);
            cauldrons.SaveCauldrons(); // or whoever closes the game now would find both the potion and its weeds
        }
        potion.Received = Scene.Clock.Now;
        brewedPotions[potion.GameLevel] = potion;
        if (cauldron.state.busy && (account.TutorialFinished || potion.ReadyAfter <= 0)) StartRoutine(ForgetWeeds(cauldron.state.weeds));
        if (potion.GameLevel == gameLevel) ShowPotion();
    }

    IEnumerator<Wait> ForgetWeeds(List<int> weeds)
    {
        yield return Wait.Seconds(SafeAfter);
        if (weeds.Count == 0) yield break;
        weeds.Clear();
        cauldrons.SaveCauldrons();
    }

    void OnPotionRemoved(byte level)
    {
        if (Account is not { } account || cauldrons.GetCauldronLevel(account.Id, level) is not { } cauldron) return;
        if (cauldron.state.busy) cauldron.state = new();
        cauldrons.SaveCauldrons();
        brewedPotions.Remove(level);
        if (level == gameLevel) ShowPotion();
    }

    /// <summary>All potions are known now, so a cauldron that is marked busy but has no potion is released, with its weeds.</summary>
    void OnCaughtUp()
    {
        if (Account is not { } account) return;
        (isUpToDate, litLevel) = (true, 0);
        foreach (var cauldron in cauldrons.Of(account.Id)) cauldron.state.busy &= brewedPotions.ContainsKey(cauldron.level);
        ShowPotion();
    }

    void ShowPotion()
    {
        Field.PotionUpdated?.Invoke(brewedPotions.GetValueOrDefault(gameLevel));
        ShowWeeds();
    }

    void ShowWeeds()
    {
        var weeds = CurrentCauldron is { } cauldron && IsEmpty ? Cauldrons.WeedsDistribution(cauldron) : [];
        Field.SetBrewButtonActive?.Invoke(IsOpen && weeds.Length > 0);
        Preview.ShowWeedsParameters(gameLevel, weeds);
    }
}
