/*
 * Listens to server pushes, screen changes, gameplay events and clicks, and raises a narrower cue
 * for each. Created attaches all the handlers; most forward directly, while balance and potion
 * pushes are first compared with remembered state. Cues are read when the source event arrives, so
 * handlers added to a cue later are still heard. A cue without handlers is null and stays silent.
 */
namespace Game;

/// <summary>Turns general events and pushes into the specific <see cref="SFXSplitterEvents"/>, so that each case can have its own sound.</summary>
public sealed class SpecialEventsSplitter : GameComponent
{
    /// <summary>
    /// Ids of potions reported as still brewing whose completion has not yet been announced.
    /// </summary>
    readonly HashSet<long> brewingPotions = [];
    /// <summary>
    /// The balance that the next push is compared with; account data sets it, then each push
    /// replaces it.
    /// </summary>
    MultiCurrency currentBalance = new();

    static SFXSplitterEvents Cues => Events<SFXSplitterEvents>();

    protected override void Created()
    {
        LocalHub.EvtOnMoneyBalanceChanged += OnMoneyBalanceChanged;
        LocalHub.EvtOnItemAddedToStoreroom += _ => Cues.OnItemAddedToStoreroom?.Invoke();
        LocalHub.EvtOnItemLevelChanged += (_, _, _) => Cues.OnItemLevelChanged?.Invoke();
        LocalHub.EvtOnLevelChanged += _ => Cues.OnLevelChanged?.Invoke();
        LocalHub.EvtOnNewTreeCreated += _ => Cues.OnNewTreeCreated?.Invoke();
        LocalHub.EvtOnUserMoved += (_, _) => Cues.OnUserMoved?.Invoke();
        LocalHub.EvtOnMissionRewarded += _ => Cues.OnMissionRewarded?.Invoke();
        LocalHub.EvtOnPrizeShareAvailable += _ => Cues.OnPrizeShareAvailable?.Invoke();
        LocalHub.EvtOnEdificationAccepted += (_, _) => Cues.OnEdificationAccepted?.Invoke();
        LocalHub.EvtOnPotionBrewed += OnPotionBrewed;

        // The copy keeps this baseline apart from the account's own balance object, so changes
        // made to that object cannot hide a difference from the next comparison.
        Events<SystemEvents>().AccountDataAvailable += account => currentBalance = account.Balance.Clone();
        // The map's sound stands for the click on the button that opens it, so it must not wait for the screen.
        Events<GameContextEvents>().ActivateGameContext += (name, _) =>
        {
            if (name == nameof(WorldmapGameContext)) Cues.WorldmapGameContextActivated?.Invoke();
        };
        // After the screens themselves have reacted: leaving a battle ends it, which has music of its own.
        Events<GameContextEvents>().GameContextActivationFinished += (name, _) => CueOf(name)?.Invoke();
        Events<MonsterHuntEvents>().AttackKindUsed += (kind, _) => AttackLook.Of(kind)?.Sound(Cues)?.Invoke();
        Events<CollectWoodEvents>().StopGame += () => OneOf(Cues.ChopHit1, Cues.ChopHit2, Cues.ChopHit3)?.Invoke();
        Cues.CottonSoundCombiner += () => OneOf(Cues.CottonGrab1, Cues.CottonGrab2)?.Invoke();
        Scene.Display.Pointer.Clicking += OnClicking;
    }

    /// <summary>
    /// The general cue is raised for every push, the others only for a currency that changed: going
    /// from 100 to 80 Ingame with Premium still 5 raises just IngameBalanceDecreased. The baseline
    /// is replaced last, because both comparisons need the former values.
    /// </summary>
    void OnMoneyBalanceChanged(MultiCurrency newBalance)
    {
        Cues.OnMoneyBalanceChanged?.Invoke();
        Compare(currentBalance.Ingame, newBalance.Ingame, Cues.IngameBalanceIncreased, Cues.IngameBalanceDecreased);
        Compare(currentBalance.Premium, newBalance.Premium, Cues.PremiumBalanceIncreased, Cues.PremiumBalanceDecreased);
        currentBalance = newBalance.Clone();
    }

    static void Compare(double former, double now, EVEvent? increased, EVEvent? decreased)
    {
        if (now > former) increased?.Invoke();
        else if (now < former) decreased?.Invoke();
    }

    /// <summary>Plays a sound only for a potion seen brewing: the server pushes finished potions again at every login.</summary>
    void OnPotionBrewed(TemporaryPotion potion)
    {
        // If potion 7 arrives with ReadyAfter 30, its id is stored; a later push with 0 removes it
        // and raises the cue. Another push with 0 finds no id and stays silent.
        if (potion.ReadyAfter > 0) brewingPotions.Add(potion.Id);
        else if (brewingPotions.Remove(potion.Id)) Cues.PotionReady?.Invoke();
    }

    static void OnClicking(SceneObject clicked)
    {
        // The map button has its own cue, raised on ActivateGameContext, so the general click cue
        // would be a second sound for one click.
        if (clicked.Find<ContextButton<WorldmapGameContext>>() is not null) return;
        if (clicked.Find<Button>() is { Interactable: true } || clicked.Find<Toggle>() is not null || clicked.Find<Dropdown>() is not null)
            Cues.ControlPressed?.Invoke();
    }

    /// <summary>
    /// Next excludes its upper bound, so three cues give an index from 0 to 2. At least one cue
    /// must be passed, since an empty list has no element to index.
    /// </summary>
    static EVEvent? OneOf(params ReadOnlySpan<EVEvent?> cues) => cues[Random.Shared.Next(cues.Length)];

    /// <summary>
    /// A name without a case gives null and no cue. The world map is left out because its cue is
    /// raised earlier, on ActivateGameContext; a case here would sound it twice.
    /// </summary>
    static EVEvent? CueOf(string contextName) => contextName switch
    {
        nameof(HomeRoomGameContext) => Cues.HomeRoomGameContextActivated,
        nameof(WorldTreeGameContext) => Cues.WorldTreeGameContextActivated,
        nameof(RatingScreenGameContext) => Cues.RatingScreenGameContextActivated,
        nameof(CollectWoodGameContext) => Cues.CollectWoodGameContextActivated,
        nameof(CollectCottonGameContext) => Cues.CollectCottonGameContextActivated,
        nameof(CollectMetalGameContext) => Cues.CollectMetalGameContextActivated,
        nameof(GatherWeedsGameContext) => Cues.GatherWeedGameContextActivated,
        nameof(MonsterHuntGameContext) => Cues.MonsterHuntGameContextActivated,
        nameof(ShaftEventGameContext) => Cues.ShaftEventGameContextActivated,
        nameof(AuthorizationScreenGameContext) => Cues.AuthorizationScreenGameContextActivated,
        nameof(LogoutScreenGameContext) => Cues.LogoutScreenGameContextActivated,
        nameof(SchoolGameContext) => Cues.SchoolGameContextActivated,
        _ => null
    };
}
