/*
 * Turns each control of the game's interface into a method that takes on or off, so that phases
 * can pass controls around as values. Each method only raises an event; the interface that
 * subscribed to it does the switching, and without a subscriber the call has no effect.
 * TutorialController switches everything in All at once, and phases then turn on what they need
 * with Show. Visibility and reaction are separate: MapPress and ShopPress aren't in All, so a
 * phase that turns one off must turn it on again.
 */
namespace Game;

/// <summary>The controls that the tutorial shows and hides.</summary>
static class TutorialControls
{
    /// <summary>Everything that is off when a phase starts, and on after the last one.</summary>
    public static readonly Action<bool>[] All =
    [
        Profile, Navigation, LoungeNavigation, ClearView, Storeroom, Shop, Map, MapClose, GameClose, Growth, Brew, StorePotion,
        ShopInterface, StoreroomInterface, UnlockPad, Help, Hunt, Shaft, Craft, Lixi
    ];

    /// <summary>
    /// The event groups are looked up at each use instead of being kept in static fields.
    /// </summary>
    static GlobalUIEvents Ui => EVGlobal.Events<GlobalUIEvents>();
    static RoomEvents Room => EVGlobal.Events<RoomEvents>();
    static WorldMapEvents World => EVGlobal.Events<WorldMapEvents>();
    static GatherWeedEvents Field => EVGlobal.Events<GatherWeedEvents>();

    /// <summary>The player's name, level and balances.</summary>
    public static void Profile(bool on) => Ui.SetGeneralAccountInterfaceActive?.Invoke(on);

    /// <summary>Taps and drags in the world itself.</summary>
    public static void Navigation(bool on) => Ui.SetNavigationCanvasActive?.Invoke(on);
    public static void Help(bool on) => Ui.SetContextHelpButtonInterfaceActive?.Invoke(on);
    public static void Craft(bool on) => Ui.SetCraftButtonInterfaceActive?.Invoke(on);
    /// <summary>
    /// Separate from Navigation, which goes through the global interface events: switching one
    /// leaves the other as it is.
    /// </summary>
    public static void LoungeNavigation(bool on) => Room.SetLoungeNavigationInterfaceActive?.Invoke(on);
    public static void ClearView(bool on) => Room.SetClearViewInterfaceActive?.Invoke(on);
    public static void Storeroom(bool on) => Room.SetStoreroomButtonInterfaceActive?.Invoke(on);
    public static void Shop(bool on) => Room.SetShopWindowButtonInterfaceActive?.Invoke(on);
    public static void Map(bool on) => Room.SetWorldMapButtonInterfaceActive?.Invoke(on);
    public static void MapClose(bool on) => World.SetWorldMapCloseButtonInterfaceActive?.Invoke(on);
    public static void GameClose(bool on) => World.SetMinigameCloseButtonInterfaceActive?.Invoke(on);
    public static void Growth(bool on) => Field.SetAccelerateButtonActive?.Invoke(on);
    public static void Brew(bool on) => Field.SetBrewButtonActive?.Invoke(on);
    public static void StorePotion(bool on) => Field.SetStorePotionButtonActive?.Invoke(on);
    public static void UnlockPad(bool on) => Field.SetGameCellUnlockButtonActive?.Invoke(on);
    /// <summary>
    /// Addresses the shop window's own events, whereas Shop switches the shop's button in the room.
    /// Storeroom and StoreroomInterface differ in the same way.
    /// </summary>
    public static void ShopInterface(bool on) => EVGlobal.Events<ShopWindowEvents>().SetShopInterfaceActive?.Invoke(on);
    public static void StoreroomInterface(bool on) => EVGlobal.Events<StoreroomWindowEvents>().SetButtonInterfaceActive?.Invoke(on);
    public static void Hunt(bool on) => EVGlobal.Events<MonsterHuntEvents>().SetGeneralMonsterHuntInterfaceActive?.Invoke(on);
    public static void Shaft(bool on) => EVGlobal.Events<ShaftEventInterfaceEvents>().SetShaftEventButtonInterfaceActive?.Invoke(on);
    public static void Lixi(bool on) => EVGlobal.Events<LixiEvents>().SetLixiEventButtonActive?.Invoke(on);

    /// <summary>Whether the visible map button reacts.</summary>
    public static void MapPress(bool on) => Ui.SetWorldmapButtonInteractivity?.Invoke(on);

    /// <summary>Whether the visible shop button reacts.</summary>
    public static void ShopPress(bool on) => Ui.SetShopWindowButtonInteractivity?.Invoke(on);

    /// <summary>
    /// Only turns controls on and leaves the rest alone, so the result depends on what was off
    /// before. An empty list changes nothing.
    /// </summary>
    public static void Show(params ReadOnlySpan<Action<bool>> controls)
    {
        foreach (var control in controls) control(true);
    }

    /// <summary>
    /// The context is requested by its bare class name, for example "HomeRoomGameContext". Renaming
    /// a context class therefore changes the text that receivers get.
    /// </summary>
    public static void GoTo<TContext>() where TContext : GameContext =>
        EVGlobal.Events<GameContextEvents>().ActivateGameContext?.Invoke(typeof(TContext).Name, 0);
}
