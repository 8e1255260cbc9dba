using System.Numerics;

namespace Game;

/// <summary>Visits other players, and asks the player before a move in the tree, which the server then carries out.</summary>
public sealed class TreeMovement : GameComponent
{
    NavigationProvider navigator = null!;

    static GameContextEvents Screens => Events<GameContextEvents>();

    protected override void Created()
    {
        navigator = Owner.Get<NavigationProvider>();
        var tree = Events<WorldTreeEvents>();
        tree.BecomeRoot += () => OnBecomeRoot().Forget("Planting a tree");
        tree.MakeParent += id => OnMakeParent(id).Forget("Moving to another branch");
        tree.ViewNode += id => Screens.ActivateGameContext?.Invoke(nameof(ExploreAccountGameContext), id);
    }

    async Task OnBecomeRoot()
    {
        if (await GetHome() is not { Parents.Count: > 0 } home) return;
        Debug.Log(this, $"Attempt to make {home.Cursor.Cursor.Id} a root");
        await AskAsync(() => PlantAsync().Forget("Planting a tree"));
    }

    async Task OnMakeParent(long newParentId)
    {
        if (await GetHome() is not { } home || home.Cursor.Cursor.Id == newParentId) return;
        if (home.Parents.FirstOrDefault()?.Cursor.Id == newParentId)
        {
            Events<GlobalUIEvents>().ShowMessage(Terms.ServerError.ErrorChangingParentAlreadyParent);
            return;
        }
        Debug.Log(this, $"Attempt to make {newParentId} a parent of {home.Cursor.Cursor.Id}");
        await AskAsync(() => MoveAsync(newParentId).Forget("Moving to another branch"));
    }

    static async Task PlantAsync()
    {
        if (await BusyServerCall.GetAsync(LocalHub.CreateNewTree())) Events<GlobalUIEvents>().ShowMessage(Terms.Screens.WorldTree_PlantedText);
    }

    /// <summary>Then shows the player the new place.</summary>
    static async Task MoveAsync(long newParentId)
    {
        if (!await BusyServerCall.GetAsync(LocalHub.ChangeParent(newParentId))) return;
        Screens.ActivateGameContext?.Invoke(nameof(WorldTreeGameContext), 0);
        Events<GlobalUIEvents>().ShowMessage(Terms.Screens.WorldTree_MovedText);
    }

    static async Task AskAsync(Action move)
    {
        if (await BusyServerCall.GetAsync(LocalHub.GetChangeParentFee()) is not { } fee) return;
        var question = fee.IsEmpty()
            ? Terms.Screens.WorldTree_FreeMoveText
            : Terms.WorldTree.ConfirmMovementDialog_Message.With(fee.ControlFormat());
        Events<GlobalUIEvents>().OpenGeneralYesNoDialog?.Invoke(GlobalUIEvents.GeneralYesNoDialogType.OkCancel, question, null, move);
    }

    Task<NavigationFrame?> GetHome() => BusyServerCall.GetAsync(navigator.GetHome());
}

/// <summary>The menu of the player's own node. A press on any other node leads to that player's room.</summary>
public sealed class PopupPositioner : GameComponent
{
    /// <summary>Placed where the player has pressed.</summary>
    public required SceneObject popupMenu { get; init; }
    public required Button becomeRootButton { get; init; }

    WindowElement menuCanvas => field ??= Owner.Get<WindowElement>();

    protected override void Created() => Events<WorldTreeEvents>().NodeClicked += OnNodeClicked;

    void OnNodeClicked(long nodeId, Vector3 position, bool isRoot, bool isHome)
    {
        if (menuCanvas.IsVisible) return;
        Debug.Log(this, $"Activating menu on {nodeId} at {position}");
        if (!isHome)
        {
            Debug.Log(this, $"Invoking command for {nodeId}");
            Events<WorldTreeEvents>().ViewNode?.Invoke(nodeId);
        }
        else if (!isRoot) Open(position);
    }

    void Open(Vector3 position)
    {
        menuCanvas.Show();
        becomeRootButton.Click.RemoveAllListeners();
        becomeRootButton.Click.AddListener(BecomeRootCommand);
        var resizer = Service<MasterCanvasResizer>();
        var room = Vector2.Max((resizer.MasterCanvasSize - popupMenu.Transform.Size) / 2, Vector2.Zero);
        popupMenu.Transform.LocalPosition = new(Vector2.Clamp(resizer.TranslateFromScreen(new(position.X, position.Y)), -room, room), 0);
    }

    void BecomeRootCommand()
    {
        menuCanvas.Hide();
        Debug.Log(this, "Invoking command");
        Events<WorldTreeEvents>().BecomeRoot?.Invoke();
    }
}

/// <summary>A button that fades out while the tree moves, and stays hidden where it would lead nowhere.</summary>
public abstract class TreeJumpButton : UIButtonActor
{
    const float FadeSeconds = 0.15f;

    protected abstract bool LeadsSomewhere(bool isRoot, bool isHome);

    protected override void Created()
    {
        base.Created();
        Events<WorldTreeEvents>().NodeAnimationStarted += _ => SetSeen(false);
        Events<WorldTreeEvents>().NodeAnimationFinished += (_, isRoot, isHome) => SetSeen(LeadsSomewhere(isRoot, isHome));
    }

    void SetSeen(bool on)
    {
        Owner.Untouchable = !on;
        Owner.StopTweens();
        Owner.FadeTo(on ? 1 : 0, FadeSeconds);
    }
}

public sealed class TreeRootButton : TreeJumpButton
{
    protected override bool LeadsSomewhere(bool isRoot, bool isHome) => !isRoot;

    protected override void OnClick()
    {
        Debug.Log(this, "Invoking");
        Events<WorldTreeEvents>().MoveToRoot?.Invoke();
    }
}

public sealed class TreeHomeButton : TreeJumpButton
{
    protected override bool LeadsSomewhere(bool isRoot, bool isHome) => !isHome;

    protected override void OnClick() => Events<WorldTreeEvents>().MoveHome?.Invoke();
}
