namespace Game;

/// <summary>Shows an item that the player would like to withdraw, and keeps it up to date. Withdrawing items is not possible yet.</summary>
public sealed class WithdrawDialog() : EventWindow<WithdrawDialogEvents, Item>(
    (dialog, open) => dialog.OpenWithdrawItemDialog += open, (dialog, close) => dialog.CloseWithdrawDialog += close)
{
    Item? currentItem;

    public required WithdrawItemPanel withdrawItemPanel { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<RoomEvents>().UpdateItemView += OnUpdateItemView;
    }

    protected override void Open(Item item)
    {
        if (!Service<ConfigurationManager>().Get<ReleaseFeatures>().WithdrawFeature)
        {
            Events<GlobalUIEvents>().ShowMessage(Terms.ReleaseFeatures.WithdrawFeature_Unavailable);
            return;
        }
        if (element.IsVisible) return;
        Debug.Log(this, $"Item is {item.Id}");
        currentItem = item;
        withdrawItemPanel.Setup(item);
        base.Open(item);
    }

    void OnUpdateItemView(long itemId)
    {
        if (!element.IsVisible || currentItem?.Id != itemId) return;
        if (Service<HomeAccountDataProvider>().FindRoomItem(itemId) is { } changed) withdrawItemPanel.Setup(changed);
    }
}

public sealed class WithdrawItemPanel : GameComponent
{
    public required EntityPresentationItemUI uiItemPresentation { get; init; }
    public required Text itemNameText { get; init; }

    public void Setup(Item? item)
    {
        uiItemPresentation.Create(item);
        itemNameText.Content = item?.Name ?? "";
    }
}
