/*
 * Plays tutorial steps 10 to 15 at home: opening the shop, buying, opening the storeroom, taking
 * the item out, the help button and the end. Each phase subscribes to game events in Register,
 * which TutorialController calls before any phase starts, and the handlers report progress through
 * Meet. On start a phase picks the visible controls, usually with ShowRoom, and sends the player
 * home; on finish it releases what it locked and closes the shop or storeroom window. Phases 12
 * and 13 share FillStoreroom, so the item is in place before the window opens.
 */
using static Game.TutorialControls;

namespace Game;

// At home: the first purchase, the first own thing, and the end.

/// <summary>A phase that plays in the home room. The map stays closed.</summary>
public abstract class RoomPhase(int id, int nextId) : TutorialPhaseGroupBasic(id, nextId, conditions: 2)
{
    protected static void ShowRoom(params ReadOnlySpan<Action<bool>> more)
    {
        Show(Profile, Hunt, Shaft, Map, Navigation, Brew, Growth, GameClose, MapClose, StorePotion, Shop);
        Show(more);
        // The map button is visible but doesn't react until SetFinishContext releases it.
        MapPress(false);
    }

    /// <summary>
    /// Releases world taps, map button and shop button together, whichever of them the phase had
    /// locked. An override must therefore call the base, as phases 11 and 13 do.
    /// </summary>
    protected override void SetFinishContext()
    {
        Navigation(true);
        MapPress(true);
        ShopPress(true);
    }
}

/// <summary>Waits for the shop.</summary>
public sealed class TutorialPhase10() : RoomPhase(10, 11)
{
    public override void Register(ITutorialController controller)
    {
        base.Register(controller);
        Events<ShopWindowEvents>().OpenShopWindow += () => Meet(1);
    }

    protected override void SetStartContext()
    {
        ShowRoom();
        Navigation(false);
        GoTo<HomeRoomGameContext>();
    }
}

/// <summary>Waits for a purchase, in a shop that shows only one class of items.</summary>
public sealed class TutorialPhase11() : RoomPhase(11, 12)
{
    /// <summary>
    /// Created in Register, before the phase can start, so the start code needs no null check.
    /// </summary>
    ShopWindowContextCheck shopWindowContextCheck = null!;

    public byte itemClass { get; init; } = 10;

    static ShopWindowEvents ShopWindow => Events<ShopWindowEvents>();

    public override void Register(ITutorialController controller)
    {
        base.Register(controller);
        shopWindowContextCheck = new();
        // A bought item counts whether it lands among the decorations or in the lounge.
        LocalHub.EvtOnItemAddedToDecorations += OnItemAddedToRoom;
        LocalHub.EvtOnItemAddedToLounge += OnItemAddedToRoom;
    }

    protected override void SetStartContext()
    {
        ShowRoom();
        // If the shop is still open from phase 10, the trip home is left out. The open event is
        // raised in both cases and also reaches the handler that phase 10 registered.
        if (!shopWindowContextCheck.ContextActive) GoTo<HomeRoomGameContext>();
        ShopWindow.OpenShopWindow?.Invoke();
    }

    protected override void SetDelayedStartContext() => ShopWindow.ItemClassChecked?.Invoke(itemClass);

    protected override void SetFinishContext()
    {
        base.SetFinishContext();
        // Undoes the class filter from the delayed start; it must name the same class.
        ShopWindow.ItemClassUnchecked?.Invoke(itemClass);
        ShopWindow.CloseShopWindow?.Invoke();
    }

    void OnItemAddedToRoom(Item item)
    {
        Debug.Log(this, $"Active: {Active}, added item of class {item.Class}");
        // With the default of 10, an item of class 10 meets the condition, while one of class 9 is
        // only logged.
        if (item.Class == itemClass) Meet(1);
    }
}

/// <summary>Waits for the storeroom.</summary>
public sealed class TutorialPhase12() : RoomPhase(12, 13)
{
    public override void Register(ITutorialController controller)
    {
        base.Register(controller);
        Events<StoreroomWindowEvents>().OpenStoreroomWindow += () => Meet(1);
    }

    protected override void SetStartContext()
    {
        // Filled one phase early, with the item of phase 13, so that the window the player opens
        // here already shows it.
        TutorialPhase13.FillStoreroom();
        ShowRoom(Storeroom);
        Navigation(false);
        ShopPress(false);
        GoTo<HomeRoomGameContext>();
    }
}

/// <summary>Waits until the item that lies in the storeroom is taken out.</summary>
public sealed class TutorialPhase13() : RoomPhase(13, 14)
{
    StoreroomWindowContextCheck storeroomWindowContextCheck = null!;

    public override void Register(ITutorialController controller)
    {
        base.Register(controller);
        storeroomWindowContextCheck = new();
        // The id isn't checked, because FillStoreroom leaves one item that could be removed.
        LocalHub.EvtOnItemRemovedFromStoreroom += _ => Meet(1);
    }

    protected override void SetStartContext()
    {
        FillStoreroom();
        ShowRoom(Storeroom);
        ShopPress(false);
        // Normally the window is still open from phase 12 and must stay so. After a restart in
        // this phase it is closed, so the player is sent home and it is opened for them.
        if (storeroomWindowContextCheck.ContextActive) return;
        GoTo<HomeRoomGameContext>();
        Events<StoreroomWindowEvents>().OpenStoreroomWindow?.Invoke();
    }

    protected override void SetFinishContext()
    {
        base.SetFinishContext();
        Events<StoreroomWindowEvents>().CloseStoreroomWindow?.Invoke();
    }

    /// <summary>Leaves only this phase's item in the storeroom. If it is there already, the same object stays: the open window shows it.</summary>
    internal static void FillStoreroom()
    {
        // Without settings for phase 13 the storeroom keeps its contents.
        if (SettingsOf(13) is not { PurchasedItem.Item: var item }) return;
        Service<HomeAccountDataProvider>().Change(account =>
        {
            // The pattern matches exactly one stored item. With item 7 wanted, [7] is kept, while
            // an empty storeroom, [9] or [7, 9] is replaced by [7].
            if (account.StoreroomItems is not [var stored] || stored.Id != item.Id) account.StoreroomItems = [item];
        });
    }
}

/// <summary>Shows the help button.</summary>
public sealed class TutorialPhase14() : RoomPhase(14, 15)
{
    public override void Register(ITutorialController controller)
    {
        base.Register(controller);
        Events<SystemEvents>().LevelChanged += level =>
        {
            if (level > 1) Meet(1);
        };
    }

    protected override void SetStartContext()
    {
        ShowRoom(Storeroom, Help);
        GoTo<HomeRoomGameContext>();
    }

    /// <summary>
    /// Nothing is asked of the player for this condition: the delayed start itself meets it.
    /// </summary>
    protected override void SetDelayedStartContext() => Meet(1);
}

/// <summary>Says goodbye.</summary>
public sealed class TutorialPhase15() : TutorialPhaseBase(15, TutorialController.AfterLastPhase, conditions: 1)
{
    AuthorizationScreenGameContextCheck authorizationScreenGameContextCheck = null!;
    LogoutScreenGameContextCheck logoutScreenGameContextCheck = null!;

    public override void Register(ITutorialController controller)
    {
        base.Register(controller);
        authorizationScreenGameContextCheck = new();
        logoutScreenGameContextCheck = new();
    }

    public override void FinishPhase(bool notifySwitch)
    {
        base.FinishPhase(notifySwitch);
        // The controller finishes all phases when the player skips the tutorial, so this also runs
        // if phase 15 never started. It leads away from the login and logout screens, and leaves a
        // player who is elsewhere where they are.
        if (authorizationScreenGameContextCheck.ContextActive || logoutScreenGameContextCheck.ContextActive) GoTo<HomeRoomGameContext>();
    }

    protected override void SetStartContext()
    {
        EnableEverything();
        GoTo<HomeRoomGameContext>();
    }

    protected override void SetFinishContext() => EnableEverything();
}
