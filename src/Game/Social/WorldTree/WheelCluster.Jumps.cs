namespace Game;

// Jumps to distant nodes, announced by a fast shuffle through the tree.
public sealed partial class WheelCluster
{
    /// <summary>The present duration of a move; shorter in a shuffle.</summary>
    float period;

    bool isJumping;

    /// <summary>Rounds of the shuffle.</summary>
    public int randomCycles { get; init; } = 4;

    void SubscribeToJumps()
    {
        period = movementPeriod;
        Tree.MoveHome += OnMoveHome;
        Tree.MoveToRoot += OnMoveToRoot;
        Tree.MoveToNode += OnMoveToNode;
    }

    void OnMoveHome() => StartRoutine(RetrieveSuitableFrame(homeId));
    void OnMoveToRoot() => StartRoutine(RetrieveRootFrame());
    void OnMoveToNode(long id) => StartRoutine(RetrieveSuitableFrame(id));

    IEnumerator<Wait> RetrieveSuitableFrame(long id) => NavigateToFrame(() => navigator.GetFrame(id, []));

    IEnumerator<Wait> RetrieveRootFrame() => NavigateToFrame(() => navigator.GetRoot(currentId));

    /// <summary>Jumps to the frame that is fetched. Ignored during another jump, and if that frame is on show already.</summary>
    IEnumerator<Wait> NavigateToFrame(Func<Task<NavigationFrame?>> fetch)
    {
        if (currentFrame is null || isJumping) yield break;
        isJumping = true;
        try
        {
            navHistory.Clear();
            var frameTask = BusyServerCall.GetAsync(fetch());
            yield return Wait.Until(frameTask);
            if (frameTask.Result is { Cursor.Cursor.Id: var id } && id != currentId) yield return Wait.For(RandomMoves(id));
        }
        finally { (isJumping, period) = (false, movementPeriod); }
    }

    IEnumerator<Wait> RandomMoves(long frameId)
    {
        period = movementPeriod / (2 * randomCycles);
        for (var i = 0; i < randomCycles; i++)
        {
            yield return Wait.For(NavigateUp());
            yield return Wait.For(NavigateLeft());
            yield return Wait.For(NavigateDown());
            yield return Wait.For(NavigateRight());
        }
        period = movementPeriod;
        yield return Wait.For(RetrieveNextFrame(frameId));
    }
}
