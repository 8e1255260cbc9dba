using System.Numerics;

namespace Game;

/// <summary>Moves a picture of the dragged record with the pointer. The drag is cancelled when the screen or the account changes.</summary>
public abstract class RoomDragger<T>(Action<RoomEvents, EVEvent<T, DragPhase, Vector3>> follow) : GameComponent where T : class
{
    /// <summary>The dragged picture. It needs its own scene object, which is active only during a drag.</summary>
    protected abstract EntityPresentation<T> Picture { get; }

    protected T? dragged { get; private set; }

    protected override void Created()
    {
        follow(Events<RoomEvents>(), OnDragged);
        Events<GameContextEvents>().GameContextActivated += (_, _) => EndDrag();
        Events<SystemEvents>().AccountDataAvailable += _ => EndDrag();
        Events<SystemEvents>().AccountDataUnavailable += EndDrag;
        Picture.Owner.Active = false;
    }

    protected virtual void OnDragged(T item, DragPhase phase, Vector3 pointerPosition)
    {
        if (phase is DragPhase.Begin) BeginDrag(item);
        if (phase is DragPhase.Begin or DragPhase.Drag) SetPosition(pointerPosition);
        if (phase is DragPhase.End) EndDrag();
    }

    void BeginDrag(T item)
    {
        dragged = item;
        Picture.Create(item);
        Picture.Owner.Active = true;
        Picture.Owner.Wobble();
    }

    void EndDrag()
    {
        dragged = null;
        Picture.Remove();
        Picture.Owner.Active = false;
    }

    void SetPosition(Vector3 pointerPosition) => Picture.Owner.Transform.LocalPosition =
        new(Service<MasterCanvasResizer>().TranslateFromScreen(new(pointerPosition.X, pointerPosition.Y)), 0);
}

/// <summary>Drags an item; dropping it on the storeroom button moves it to the storeroom.</summary>
public sealed class RoomItemDragger() : RoomDragger<Item>((room, drag) => room.ItemDragged += drag)
{
    public required EntityPresentationItemUI uiItemPresentation { get; init; }

    protected override EntityPresentation<Item> Picture => uiItemPresentation;

    protected override void OnDragged(Item item, DragPhase phase, Vector3 pointerPosition)
    {
        if (phase is DragPhase.Begin or DragPhase.End) Debug.Log(this, $"{phase} drag", "OnItemDragged");
        base.OnDragged(item, phase, pointerPosition);
        if (phase is DragPhase.Drop)
            BusyServerCall.GetAsync(LocalHub.MoveItemToStoreroom(item.Id)).Forget("Moving an item to the storeroom");
    }
}

/// <summary>Drags a modifier onto any item; the server decides whether it can be applied.</summary>
public sealed class RoomModifierDragger() : RoomConsumableDragger<ItemModifier>((room, drag) => room.ModifierDragged += drag)
{
    public required EntityPresentationItemModifierUI uiItemModifierPresentation { get; init; }

    protected override EntityPresentation<ItemModifier> Picture => uiItemModifierPresentation;

    protected override void OnDropOnItem(ItemModifier modifier, Item item) => Ask(item,
        Terms.UI.RoomModifierDragger_DropOnItemMessage, () => LocalHub.ApplyModifierToItem(modifier.Id, item.Id),
        Terms.UI.RoomModifierDragger_ApplyModifierSuccessMessage, Terms.UI.RoomModifierDragger_ApplyModifierFailedMessage);
}

/// <summary>Drags a potion; only the cauldron accepts the drop.</summary>
public sealed class RoomPotionDragger() : RoomConsumableDragger<Potion>((room, drag) => room.PotionDragged += drag)
{
    public required EntityPresentationPotionUI uiPotionPresentation { get; init; }

    protected override EntityPresentation<Potion> Picture => uiPotionPresentation;

    protected override void OnDropOnItem(Potion potion, Item item)
    {
        if (item.Class != ItemClass.Cauldron) return;
        Debug.Log(this, $"Potion {potion.Id} dropped");
        Ask(item,
            Terms.UI.RoomPotionDragger_DropOnItemMessage, () => LocalHub.ApplyPotionToCauldron(potion.Id),
            Terms.UI.RoomPotionDragger_ApplyPotionSuccessMessage, Terms.UI.RoomPotionDragger_ApplyPotionFailedMessage);
    }
}

/// <summary>Drags a consumable from an inventory panel onto an item, and applies it after confirmation.</summary>
public abstract class RoomConsumableDragger<T>(Action<RoomEvents, EVEvent<T, DragPhase, Vector3>> follow) : RoomDragger<T>(follow) where T : class
{
    protected override void Created()
    {
        base.Created();
        Events<RoomEvents>().DropOnItem += item =>
        {
            if (dragged is { } consumable) OnDropOnItem(consumable, item);
        };
    }

    protected abstract void OnDropOnItem(T consumable, Item item);

    /// <param name="use">The server call. It returns only success; the item's changes arrive as pushes.</param>
    /// <param name="success">Is given the power that the player has gained, or the item's power if it has only got the same for longer.</param>
    protected static void Ask(Item item, Term question, Func<Task<bool>> use, Term success, Term failure)
    {
        Events<GlobalUIEvents>().Ask(question, () => UseAsync().Forget("Applying a consumable to an item"));

        async Task UseAsync()
        {
            var before = Account?.FullPower ?? 0;
            if (await BusyServerCall.TryGetAsync(use()) is not { } isUsed) return;
            var gain = Power.Rise(before, Account?.FullPower ?? 0);
            var power = Service<HomeAccountDataProvider>().FindRoomItem(item.Id)?.Power ?? item.Power;
            Events<GlobalUIEvents>().ShowMessage(isUsed ? success.With(gain > 0 ? Power.Gain(gain) : Power.Shown(power.Full.Value)) : failure);
        }
    }
}
