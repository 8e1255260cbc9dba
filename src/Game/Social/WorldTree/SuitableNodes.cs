namespace Game;

/// <summary>Fetches other suggestions for a new parent, also whenever the tree opens.</summary>
public sealed class RefreshSuitableNodesButton : UIButtonActor
{
    const string Doing = "Suggesting branches";

    long lastCursorId = -1;

    public int suitableNodesCount { get; init; } = 3;
    public required SuitableNodesScrollView suitableNodesScrollView { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<WorldTreeEvents>().StartTrees += OnClick;
        Events<WorldTreeEvents>().NodeAnimationFinished += (cursorId, _, _) => lastCursorId = cursorId;
        LiveUpdates.Repeat(Doing, () => Owner.IsShown && suitableNodesScrollView.EntityList.Count == 0, RefreshAsync); // there was no answer
    }

    protected override void OnClick() => RefreshAsync().Forget(Doing);

    async Task RefreshAsync()
    {
        if (await BusyServerCall.GetAsync(LocalHub.GetSuitableNodesToLink(suitableNodesCount)) is not { } nodes) return;
        Debug.Log(this, $"Retrieved {nodes.Length} suitable nodes");
        suitableNodesScrollView.Setup([.. nodes], postSetup: () => Events<WorldTreeEvents>().SelectSuitableNodeButton?.Invoke(lastCursorId));
    }
}

public sealed class SuitableNodesScrollView : GeneralEntityScrollView<List<TopListItem>, TopListItem, SuitableNodeButton>;

/// <summary>A suggested parent. A tap moves the view there; the entry is marked while that player is in the middle.</summary>
public sealed class SuitableNodeButton : GeneralEntityButton<TopListItem, SuitableNodeButton>
{
    public required SceneObject selectedVariant { get; init; }
    public required SceneObject unselectedVariant { get; init; }
    public required Image portrait { get; init; }
    public required Text nickText { get; init; }
    public required Text powerText { get; init; }

    protected override void Created()
    {
        base.Created();
        var tree = Events<WorldTreeEvents>();
        tree.NodeAnimationStarted += MarkIfShowing;
        tree.NodeAnimationFinished += (cursorId, _, _) => MarkIfShowing(cursorId);
        tree.SelectSuitableNodeButton += MarkIfShowing;
    }

    public override void Setup(TopListItem item)
    {
        base.Setup(item);
        portrait.Picture = Face(item.UserId);
        nickText.Content = Term.Plain(item.Nick);
        powerText.Content = Power.Short(item.Power);
    }

    protected override void InvokeTrackableItemSelected()
    {
        var id = trackableItem.UserId;
        base.InvokeTrackableItemSelected();
        if (TrackableMode) Events<WorldTreeEvents>().MoveToNode?.Invoke(id);
    }

    void MarkIfShowing(long id)
    {
        if (Owner.ActiveInHierarchy) selectedVariant.Active = !(unselectedVariant.Active = id <= 0 || id != trackableItem.UserId);
    }
}
