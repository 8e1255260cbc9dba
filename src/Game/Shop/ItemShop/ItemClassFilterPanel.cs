/*
 * Shows the classes found among the shop's offers as toggles, and reports each change to the shop.
 * Opening rebuilds the list and then replays the chosen classes through the selection event. An
 * entry answers only to its own class.
 */
namespace Game;

/// <summary>Lets the player filter the shop by item class. The filter stays in effect after the panel closes.</summary>
public sealed class ItemClassFilterPanel() : EventWindow<ShopWindowEvents>((_, _) => { }, (shop, close) => shop.CloseItemClassFilterPanel += close)
{
    public required ItemClassScrollView itemClassScrollView { get; init; }
    public required Button allClassesButton { get; init; }

    /// <summary>The shop page whose list is filtered.</summary>
    public required SceneObject shopItemPanel { get; init; }

    protected override void Created()
    {
        base.Created();
        // Subscribed here and not through the base constructor, because this event carries the
        // offers and the chosen classes.
        Events<ShopWindowEvents>().OpenItemClassFilterPanel += OnOpenItemClassFilterPanel;
        allClassesButton.Click.AddListener(() =>
        {
            // Taps each checked entry once, which unchecks it and lets the shop hear of every
            // change.
            foreach (var chosen in itemClassScrollView.entityButtonList.Where(entry => entry.SelectedStatus)) chosen.TrackableItemSelected();
        });
    }

    void OnOpenItemClassFilterPanel(List<StoreItem> offers, List<byte> chosen)
    {
        Debug.Log(this, "Trying to open item class filter panel");
        if (element.IsVisible || !shopItemPanel.IsShown) return;
        itemClassScrollView.Setup(offers);
        // Comes after the list is filled, since the entries must exist to hear it. Each starts
        // unchecked, so one call checks it; a class listed twice would end up unchecked.
        foreach (var itemClass in chosen) Events<GeneralEntityButtonEvents<byte, ItemClassButton>>().TrackableItemSelected?.Invoke(itemClass);
        Open();
    }
}

/// <summary>Lists the item classes that have offers.</summary>
public sealed class ItemClassScrollView() : GeneralEntityScrollView<List<StoreItem>, byte, ItemClassButton>(
    offers => offers.Select(offer => offer.Class).Distinct().Order());

/// <summary>An item class in the filter. A tap toggles it, independently of the other entries.</summary>
public sealed class ItemClassButton : GeneralEntityButton<byte, ItemClassButton>
{
    public required EntityPresentationItemClassUI uiItemClassPresentation { get; init; }
    public required Text itemClassName { get; init; }

    public override void Setup(byte itemClass)
    {
        base.Setup(itemClass);
        // Calls the base directly, because the override ignores classes other than the entry's own
        // and could not clear it with 0.
        base.SetSelected(0);
        uiItemClassPresentation.Create(new(itemClass));
        itemClassName.Content = new Term($"Entities/ItemClassLK_{itemClass:00}");
    }

    protected internal override void SetSelected(byte itemClass)
    {
        if (!TrackableMode || itemClass != trackableItem) return;
        Debug.Log(this, $"Setting item {itemClass} to {!SelectedStatus}");
        // Class 0 stands for unselected. Entry 3 passes 3 to the base on the first call and 0 on
        // the second, while a call with 5 never gets here.
        base.SetSelected(SelectedStatus ? (byte)0 : itemClass);
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        if (!TrackableMode) return;
        var shop = Events<ShopWindowEvents>();
        shop.ItemClassSelected?.Invoke(trackableItem);
        (SelectedStatus ? shop.ItemClassChecked : shop.ItemClassUnchecked)?.Invoke(trackableItem);
    }
}
