namespace Game;

/// <summary>
/// Shows the player's room and applies the server's item pushes to the account. The room's animations stop while another screen is open.
/// </summary>
public sealed class AccountPresenter : GameComponent
{
    bool contextActive;

    /// <summary>True during the clear view, in which items ignore the pointer.</summary>
    bool roomInteractivity;

    public required AccountDataEntityPresentation room { get; init; }

    static RoomEvents Room => Events<RoomEvents>();

    protected override void Created()
    {
        SubscribeToItemPushes();
        Events<SystemEvents>().AccountDataAvailable += _ => UpdateRoomPresentation();
        Events<SystemEvents>().RebuildPresentation += () => UpdateRoomPresentation();
        Events<SystemEvents>().LevelChanged += _ => OnLevelChanged();
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        Room.ClearView += SetRoomInteractivity;
        Room.HomeStarButtonPressed += () =>
        {
            if (Account is { } account) Events<AccountInfoWindowEvents>().OpenAccountInfoWindow?.Invoke(account);
        };
    }

    /// <summary>Returns the lounge or decoration item with this id; logs an error and returns null if there is none.</summary>
    public Item? GetRoomItem(long itemId)
    {
        var item = Service<HomeAccountDataProvider>().FindRoomItem(itemId);
        if (item is null) Debug.LogError(this, $"No item {itemId} found");
        return item;
    }

    /// <param name="midAction">Runs after the old presentation is removed and before the new one is created.</param>
    public void UpdateRoomPresentation(Action? midAction = null)
    {
        room.Remove();
        midAction?.Invoke();
        room.Create(Account);
        SetRoomInteractivity(roomInteractivity);
        SetRoomAnimation(contextActive);
    }

    /// <param name="on">True for the clear view, in which items ignore the pointer.</param>
    public void SetRoomInteractivity(bool on)
    {
        roomInteractivity = on;
        room.SetInteractivity(click: false, drag: true, drop: false);
        room.SetInteractivity<Item, WorldItemEntityInstance>(!on, !on, !on);
    }

    public void SetRoomAnimation(bool on)
    {
        room.SetAnimation(on);
        room.SetAnimation<Item, WorldItemEntityInstance>(on);
    }

    void SubscribeToItemPushes()
    {
        LocalHub.EvtOnItemAddedToLounge += item => Add(item, static account => account.LoungeItems);
        LocalHub.EvtOnItemAddedToDecorations += item => Add(item, static account => account.DecorationItems);
        LocalHub.EvtOnItemRemovedFromLounge += itemId => Remove(itemId, "lounge", static account => account.LoungeItems);
        LocalHub.EvtOnItemRemovedFromDecorations += itemId => Remove(itemId, "decorations", static account => account.DecorationItems);

        LocalHub.EvtOnExtensionAddedToItem += (itemId, extension) => Rebuild(itemId, "add extension to", item =>
        {
            Debug.Log(this, $"Extension {extension.Class} added to item {itemId}");
            item.Extensions.Add(extension);
        });
        LocalHub.EvtOnItemMaxLevelChanged += (itemId, maxLevel) =>
            Rebuild(itemId, $"change max level to {maxLevel}", item => item.MaxLevel = maxLevel);
        LocalHub.EvtOnItemLevelChanged += (itemId, level, maxEnchantments) =>
            Rebuild(itemId, $"change level to {level}", item => (item.Level, item.MaxEnchantmentLevel) = (level, maxEnchantments));
        LocalHub.EvtOnItemViewLevelChanged += OnItemViewLevelChanged;

        LocalHub.EvtOnItemEnchanted += (itemId, enchantmentCount) =>
            Change(itemId, "change enchantments", item => item.EnchantementLevel = enchantmentCount);
        LocalHub.EvtOnItemPowerChanged += (itemId, power) => Change(itemId, "change power", item =>
        {
            Debug.Log(this, $"Item {itemId} changed power from {item.Power.Full.Value} to {power.Full.Value}");
            item.Power = power;
        });
        LocalHub.EvtOnModifierAppliedToItem += (itemId, modifier) =>
        {
            if (GetRoomItem(itemId) is not { } item || item.Modifiers.Exists(applied => applied.Id == modifier.Id)) return;
            ChangeItem(item, () => item.Modifiers.Add(modifier));
        };
        LocalHub.EvtOnModifierUnappliedFromItem += (itemId, modifierId) =>
        {
            if (GetRoomItem(itemId) is not { } item || !item.Modifiers.Exists(applied => applied.Id == modifierId)) return;
            ChangeItem(item, () => item.Modifiers.RemoveAll(applied => applied.Id == modifierId));
        };
    }

    void OnItemViewLevelChanged(long itemId, byte viewLevel, byte maxViewLevel)
    {
        if (GetRoomItem(itemId) is not { } item) Debug.Log(this, $"No item {itemId} to change view level to {viewLevel}");
        else ChangeItem(item, () => UpdateRoomPresentation(() =>
        {
            (item.ViewLevel, item.MaxViewLevel) = (viewLevel, maxViewLevel);
            foreach (var extension in item.Extensions) extension.ViewLevel = viewLevel;
        }));
    }

    void Add(Item item, Func<AccountData, List<Item>> list)
    {
        if (!Service<HomeAccountDataProvider>().Change(account => UpdateRoomPresentation(() => list(account).Add(item)))) return;
        if (contextActive) HighlightNewItem(item);
        Room.ItemAddedToRoom?.Invoke(item.Id);
    }

    void Remove(long itemId, string place, Func<AccountData, List<Item>> list)
    {
        if (Account is not { } account) return;
        if (list(account).Find(item => item.Id == itemId) is not { } item)
        {
            Debug.LogError(this, $"No item {itemId} to remove from {place}");
            return;
        }
        Service<HomeAccountDataProvider>().Change(_ => UpdateRoomPresentation(() => list(account).Remove(item)));
        Room.ItemRemovedFromRoom?.Invoke(itemId);
    }

    /// <summary>Highlights a newly placed item with a wobble and sparks.</summary>
    void HighlightNewItem(Item item)
    {
        if (room.Owner.All<WorldItemEntityInstance>().Find(instance => instance.GetPresenterElement<Item>() == item) is not { } instance) return;
        instance.Owner.Wobble(strength: 0.25f, seconds: 0.9f);
        var sparks = Sparks(200).InWorld();
        sparks.Transform.LocalPosition = new(instance.Transform.WorldPosition, 0);
        _ = room.Owner[sparks];
        sparks.Get<ParticleSystem>().SortingOrder = int.MaxValue;
        sparks.Get<ParticleSystem>().Play();
        Scene.Tweens.Run(sparks, seconds: 1, _ => { }, sparks.Destroy);
    }

    /// <summary>Like <see cref="Change"/>, but also rebuilds the room; for changes that affect an item's appearance.</summary>
    void Rebuild(long itemId, string purpose, Action<Item> change) => Change(itemId, purpose, item => UpdateRoomPresentation(() => change(item)));

    /// <param name="purpose">Describes the change in the error that is logged if the item is not in the room.</param>
    void Change(long itemId, string purpose, Action<Item> change)
    {
        if (GetRoomItem(itemId) is not { } item)
        {
            Debug.LogError(this, $"No item {itemId} to {purpose}");
            return;
        }
        ChangeItem(item, () => change(item));
    }

    void OnLevelChanged()
    {
        if (Account is not { } account) return;
        UpdateRoomPresentation();
        foreach (var item in (Item[])[.. account.LoungeItems, .. account.DecorationItems]) Room.UpdateItemView?.Invoke(item.Id);
    }

    /// <summary>
    /// Stops the animations only once another screen is active, because a request for one may be refused. Returning to the room ends the clear
    /// view.
    /// </summary>
    void OnGameContextActivated(string name, long arg)
    {
        contextActive = name == nameof(HomeRoomGameContext);
        if (contextActive)
        {
            room.PositionCamera();
            SetRoomInteractivity(false);
        }
        if (name == nameof(LogoutScreenGameContext)) room.Remove();
        SetRoomAnimation(contextActive);
    }

    static void ChangeItem(Item item, Action change)
    {
        if (Service<HomeAccountDataProvider>().Change(_ => change())) Room.UpdateItemView?.Invoke(item.Id);
    }
}
