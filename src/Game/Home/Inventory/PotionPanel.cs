/*
 * Shows the potions that are not in the cauldron, and carries the server's pushes into the
 * account, the grid and the cauldron item. The handlers change the account through
 * ChangeAndRefresh, which refills the grid by way of Fill, and several then raise room events so
 * that other views can react. A potion in the cauldron is recorded twice: flagged in the account's
 * list and held in the cauldron's own list. The cell buttons raise room events when a potion is
 * pressed or dragged.
 */
using System.Numerics;

namespace Game;

/// <summary>
/// Shows the player's potions, and applies the server's pushes to that list. Potions applied to the cauldron stay in the account but occupy no
/// cell.
/// </summary>
public sealed class PotionPanel() : InventoryPanel(room => room.PotionPanelExpanded?.Invoke(), room => room.PotionPanelShrinked?.Invoke())
{
    public required PotionPanelScrollView potionPanelScrollView { get; init; }

    static RoomEvents Room => Events<RoomEvents>();

    protected override void Created()
    {
        base.Created();
        Room.TogglePotionPanel += Toggle;
        Room.ModifierPanelExpanded += Shrink;
        Room.AddPotionCell += () => ExtraCell.BuyAsync<AddPotionCellButtonActivator>(
            LocalHub.GetExtraPotionCellPrice, Terms.UI.PotionPanel_AddPotionCellMessage,
            LocalHub.PurchaseExtraPotionCell, Terms.UI.PotionPanel_PotionCellSuccessMessage).Forget("Buying a potion cell");

        LocalHub.EvtOnPotionAddedToStorage += OnPotionAddedToStorage;
        LocalHub.EvtOnPotionRemovedFromStorage += OnPotionRemovedFromStorage;
        LocalHub.EvtOnPotionAppliedToCauldron += OnPotionAppliedToCauldron;
        LocalHub.EvtOnPotionRemovedFromCauldron += OnPotionRemovedFromCauldron;
        LocalHub.EvtOnPotionStorageChanged += _ => Refresh();
        LocalHub.EvtOnLevelPotionStorageChanged += _ => Refresh();
    }

    protected override bool Fill()
    {
        potionPanelScrollView.Setup(Account?.Potions, Account?.MaxPotionStorage ?? 0);
        // A cell can be bought only below the limit of the level: with 6 of 8 cells the button
        // shows, with 8 of 8 or without an account it is hidden.
        addCellButton.Active = Account is { } account && account.MaxPotionStorage < account.MaxLevelPotionStorage;
        // Potions in the cauldron are filtered out before this test, so a player whose only
        // potions are there sees the hint for an empty panel.
        return potionPanelScrollView.EntityList is [not null, ..];
    }

    void OnPotionAddedToStorage(Potion potion)
    {
        // Without an account there is no list to add to, and the events below must not announce a
        // potion that was not stored.
        if (Account is null) return;
        Debug.Log(this, $"Potion {potion.Id} added to storage");
        ChangeAndRefresh(account => account.Potions.Add(potion));
        // Raised after the change, so that listeners who read the account find the potion there.
        Room.PotionAddedToInventory?.Invoke(potion);
        Events<RewardEvents>().ThingGained?.Invoke(Art.Find(EntityPaths.SpritePath(potion)), 0, RewardPlace.Potions);
    }

    void OnPotionRemovedFromStorage(long potionId)
    {
        if (Account is not { } account) return;
        Debug.Log(this, $"Potion {potionId} removed to storage ({account.Potions.Count})");
        // An unknown id, for example from a repeated push, ends here, so listeners hear of a
        // removal only if the potion was in the list.
        if (account.Potions.Find(potion => potion.Id == potionId) is not { } gone)
        {
            Debug.Log(this, $"No potion {potionId} in storage");
            return;
        }
        ChangeAndRefresh(_ => account.Potions.Remove(gone));
        Debug.Log(this, $"Potion {potionId} removed from storage ({account.Potions.Count})");
        Room.PotionRemovedFromInventory?.Invoke(potionId);
    }

    void OnPotionAppliedToCauldron(Potion potion)
    {
        ChangeAndRefresh(account =>
        {
            // The flag is set on the stored potion, which stays in the account but drops out of
            // the grid at the refill. If the account does not know the potion yet, the pushed one
            // is added and flagged instead.
            var stored = account.Potions.Find(stored => stored.Id == potion.Id);
            if (stored is null) account.Potions.Add(stored = potion);
            stored.AppliedToCauldron = true;
        });
        // The cauldron keeps its own list. The check by id stops a repeated push from adding the
        // potion twice, and nothing is redrawn if there is no cauldron or it already holds the
        // potion.
        if (Cauldron is not { } cauldron || cauldron.Potions.Exists(applied => applied.Id == potion.Id)) return;
        cauldron.Potions.Add(potion);
        Room.UpdateItemView?.Invoke(cauldron.Id);
    }

    /// <summary>A separate push removes the potion from the account's list.</summary>
    static void OnPotionRemovedFromCauldron(long potionId)
    {
        // RemoveAll returns the number of removed entries, so an unknown id leaves the cauldron's
        // view alone.
        if (Cauldron is { } cauldron && cauldron.Potions.RemoveAll(potion => potion.Id == potionId) > 0) Room.UpdateItemView?.Invoke(cauldron.Id);
    }

    /// <summary>
    /// Looked up anew at each use. It is null without an account or when no lounge item is a
    /// cauldron, so callers have to check it.
    /// </summary>
    static Item? Cauldron => Account?.LoungeItems.Find(item => item.Class == ItemClass.Cauldron);
}

public sealed class PotionPanelScrollView : GeneralEntityScrollView<List<Potion>, Potion?, DraggablePotionButton>
{
    ushort maxPotionStorage;

    public void Setup(List<Potion>? potions, ushort capacity)
    {
        // Must be set before the base Setup receives the list, because GetEntityList pads up to
        // this number.
        maxPotionStorage = capacity;
        Setup(potions);
    }

    /// <summary>
    /// Only potions outside the cauldron take up cells. With a capacity of 5 and four potions, one
    /// of them applied, the grid gets three potions by rising level and two nulls.
    /// </summary>
    public override IEnumerable<Potion?> GetEntityList(List<Potion>? potions) =>
        StorageCells.Of(potions?.Where(potion => !potion.AppliedToCauldron) ?? [], potion => potion.Level, maxPotionStorage);
}

/// <summary>A potion that can be pressed for details or dragged into the cauldron.</summary>
public sealed class DraggablePotionButton : GenericDraggableButton<Potion?, DraggablePotionButton>
{
    public required EntityPresentationPotionUI uiPotionPresentation { get; init; }
    public required Text potionLevelText { get; init; }
    public required SceneObject levelStar { get; init; }

    /// <summary>
    /// On an empty cell the level text becomes 0, but it is not seen, because the star that carries
    /// it is hidden.
    /// </summary>
    public override void Setup(Potion? potion)
    {
        base.Setup(potion);
        uiPotionPresentation.Create(potion);
        potionLevelText.Content = $"{potion?.Level ?? 0}";
        levelStar.Active = potion is not null;
    }

    public void OnPointerClick()
    {
        // An empty cell holds no potion, so a press on it raises nothing.
        if (trackableItem is { } potion) Events<RoomEvents>().PotionPressed?.Invoke(potion);
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        // Only in TrackableMode does a selection count as a press and ask for the potion's
        // details.
        if (TrackableMode) OnPointerClick();
    }

    protected override void DraggingNotification(Potion? potion, DragPhase phase, Vector3 pointerPosition) =>
        Events<RoomEvents>().PotionDragged?.Invoke(potion!, phase, pointerPosition);
}

public sealed class PotionsButton() : EventButton<RoomEvents>(room => room.TogglePotionPanel?.Invoke());

/// <summary>
/// Both events are raised before the slide begins, so this check is told of the change while the
/// panel is still moving.
/// </summary>
public sealed class PotionPanelContextCheck() : WindowContextCheck<RoomEvents>(
    (room, open) => room.PotionPanelExpanded += open, (room, close) => room.PotionPanelShrinked += close);
