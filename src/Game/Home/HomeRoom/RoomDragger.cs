using System.Numerics;

namespace Game;

/// <summary>
/// Carries the picture of what is dragged through the room under the pointer. It lets go when another screen opens or the
/// account is another one.
/// </summary>
public abstract class RoomDragger<T>(Action<RoomEvents, EVEvent<T, DragPhase, Vector3>> follow) : GameComponent where T : class
{
    /// <summary>On an object of its own, which is there only meanwhile.</summary>
    public required UIEntityPresentation<T> picture { get; init; }

    protected T? dragged { get; private set; }

    protected override void Created()
    {
        follow(Events<RoomEvents>(), OnDragged);
        Events<GameContextEvents>().GameContextActivated += (_, _) => EndDrag();
        Events<SystemEvents>().AccountDataAvailable += _ => EndDrag();
        Events<SystemEvents>().AccountDataUnavailable += EndDrag;
        picture.Owner.Active = false;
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
        picture.Create(item);
        picture.Owner.Active = true;
        picture.Owner.Wobble();
    }

    void EndDrag()
    {
        dragged = null;
        picture.Remove();
        picture.Owner.Active = false;
    }

    void SetPosition(Vector3 pointerPosition) => picture.Owner.Transform.LocalPosition =
        new(Service<MasterCanvasResizer>().TranslateFromScreen(new(pointerPosition.X, pointerPosition.Y)), 0);
}

/// <summary>A thing of the room goes back into the storeroom.</summary>
public sealed class RoomItemDragger() : RoomDragger<Item>((room, drag) => room.ItemDragged += drag)
{
    protected override void OnDragged(Item item, DragPhase phase, Vector3 pointerPosition)
    {
        if (phase is DragPhase.Begin or DragPhase.End) Debug.Log(this, $"{phase} drag", "OnItemDragged");
        base.OnDragged(item, phase, pointerPosition);
        if (phase is DragPhase.Drop) BusyServerCall.GetAsync(Service<ILocalHub>().MoveItemToStoreroom(item.Id)).Forget("Putting a thing away");
    }
}

/// <summary>A polish may be meant for any thing; whether it fits, only the server knows.</summary>
public sealed class RoomModifierDragger() : RoomGiftDragger<ItemModifier>((room, drag) => room.ModifierDragged += drag)
{
    protected override void OnDropOnItem(ItemModifier modifier, Item item) => Ask(
        Terms.UI.RoomModifierDragger_DropOnItemMessage, () => Service<ILocalHub>().ApplyModifierToItem(modifier.Id, item.Id),
        Terms.UI.RoomModifierDragger_ApplyModifierSuccessMessage, Terms.UI.RoomModifierDragger_ApplyModifierFailedMessage);
}

/// <summary>Of all things only the cauldron drinks potions.</summary>
public sealed class RoomPotionDragger() : RoomGiftDragger<Potion>((room, drag) => room.PotionDragged += drag)
{
    protected override void OnDropOnItem(Potion potion, Item item)
    {
        if (item.Class != ItemClass.Cauldron) return;
        Debug.Log(this, $"Potion {potion.Id} dropped");
        Ask(
            Terms.UI.RoomPotionDragger_DropOnItemMessage, () => Service<ILocalHub>().ApplyPotionToCauldron(potion.Id),
            Terms.UI.RoomPotionDragger_ApplyPotionSuccessMessage, Terms.UI.RoomPotionDragger_ApplyPotionFailedMessage);
    }
}

/// <summary>Something out of a panel is used on a thing of the room, after a question.</summary>
public abstract class RoomGiftDragger<T>(Action<RoomEvents, EVEvent<T, DragPhase, Vector3>> follow) : RoomDragger<T>(follow) where T : class
{
    protected override void Created()
    {
        base.Created();
        Events<RoomEvents>().DropOnItem += item =>
        {
            if (dragged is { } gift) OnDropOnItem(gift, item);
        };
    }

    protected abstract void OnDropOnItem(T gift, Item item);

    /// <param name="use">The thing itself changes by a push.</param>
    protected static void Ask(Term question, Func<Task<bool>> use, Term success, Term failure)
    {
        Events<GlobalUIEvents>().OpenGeneralYesNoDialog?.Invoke(
            GlobalUIEvents.GeneralYesNoDialogType.YesNo, question, null, () => UseAsync().Forget("Using something on a thing"));

        async Task UseAsync()
        {
            var isUsed = await BusyServerCall.GetAsync(use());
            Events<GlobalUIEvents>().ShowMessage(isUsed ? success : failure);
        }
    }
}
