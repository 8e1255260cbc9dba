using System.Numerics;

namespace Game;

/// <summary>
/// Shows the surroundings of one node of the player tree on six wheels. Drags lead from node to node: the wheels move by one place while the
/// next frame is fetched, then return to rest and show it.
/// </summary>
public sealed partial class WheelCluster : GameComponent, IFrameStep
{
    /// <summary>Seconds before a frame is asked for again that has not come.</summary>
    const float RetryDelay = 1;

    readonly Dictionary<WheelIndex, NavigationWheel> wheelRoles = [];
    readonly Stack<long> navHistory = new();
    readonly HashSet<long> nodesSeen = [];
    NavigationProvider navigator = null!;
    NavigationFrame? currentFrame;
    long homeId = -1, currentId = -1;
    int starts;
    bool isOnScreen;

    /// <summary>The latest request for a frame. Answers to earlier ones are not shown.</summary>
    int latestRequest;

    /// <summary>The node that the latest request asks for; -1 while none is pending.</summary>
    long requestedId = -1;

    public enum WheelIndex { Central, Lower, UpperActive, UpperLeft, UpperRight, UpperInactive }

    public enum NavDirection { None, Up, Down, Left, Right }

    /// <summary>In the order of <see cref="WheelIndex"/>.</summary>
    public required NavigationWheel[] wheels { get; init; }

    /// <summary>Turns all wheels but the lower one.</summary>
    public required RubberRotator rotationCenter { get; init; }

    /// <summary>Carries all wheels.</summary>
    public required RubberMover mover { get; init; }

    /// <summary>Scrolls the sky.</summary>
    public required RubberTextureMover textureMover { get; init; }

    /// <summary>Where the mover rests.</summary>
    public Vector3 centralWheelPosition { get; init; }

    /// <summary>The way from one row to the next.</summary>
    public Vector3 verticalWheelStep { get; init; }

    /// <summary>Degrees from one node to its neighbour; must equal <see cref="NavigationSettings.wheelNeighbourAngle"/>.</summary>
    public float centralWheelsAlignAngle { get; init; }

    static WorldTreeEvents Tree => Events<WorldTreeEvents>();
    static NavigationEvents Gestures => Events<NavigationEvents>();

    bool IsAtRest => movementAllowed && !isJumping && requestedId == -1;

    protected override void Created()
    {
        navigator = Owner.Get<NavigationProvider>();
        InitialConfigure();
        Tree.StartTrees += OnStartTrees;
        Tree.StopTrees += OnStopTrees;
        SubscribeToJumps();
        LocalHub.EvtOnUserMoved += OnUserMoved;
        LiveUpdates.Follow(
            "Looking at the player tree again", () => isOnScreen && IsAtRest && currentFrame is not null, () => currentFrame,
            () => navigator.GetFrameAgain(currentId, [.. navHistory]), Configure);
        Events<SystemEvents>().AccountDataUnavailable += Forget;
        Events<SystemEvents>().AccountDataAvailable += _ =>
        {
            if (isOnScreen) OnStartTrees(); // after a lost connection
        };
    }

    /// <summary>Who has moved from a visited room finds the new place when the tree opens.</summary>
    void OnUserMoved(long userId, long parentId)
    {
        if (isOnScreen || currentId == -1 || userId != Account?.Id) return;
        currentId = parentId;
        navHistory.Clear();
    }

    void InitialConfigure()
    {
        for (var i = 0; i < wheels.Length; i++) wheelRoles.Add((WheelIndex)i, wheels[i]);
        PositionWheels();
    }

    void PositionWheels()
    {
        mover.CurrentTransform = centralWheelPosition;
        Position(WheelIndex.Lower, mover.Owner, -1);
        Position(WheelIndex.Central, rotationCenter.Owner, 0);
        Position(WheelIndex.UpperActive, rotationCenter.Owner, 1);
        Position(WheelIndex.UpperLeft, rotationCenter.Owner, 1, centralWheelsAlignAngle);
        Position(WheelIndex.UpperRight, rotationCenter.Owner, 1, -centralWheelsAlignAngle);
        Position(WheelIndex.UpperInactive, rotationCenter.Owner, 2);
    }

    void Position(WheelIndex role, SceneObject parent, int row, float angle = 0)
    {
        var wheel = wheelRoles[role];
        wheel.Owner.SetParent(parent, keepPlace: false);
        wheel.Transform.Angle = angle;
        wheel.Transform.LocalPosition =
            Vector3.Transform(row * verticalWheelStep, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(angle)));
    }

    void OnStartTrees()
    {
        isOnScreen = true;
        StartAsync().Forget("Opening the player tree");
    }

    async Task StartAsync()
    {
        Stop();
        var start = starts;
        foreach (var wheel in wheels) wheel.Construct();
        var home = await BusyServerCall.GetAsync(navigator.GetFrame(-1));
        if (start != starts) return; // the player may have left meanwhile
        if (home is null)
        {
            StartRoutine(StartAgain());
            return;
        }
        homeId = home.Cursor.Cursor.Id;
        if (currentId == -1) currentId = homeId;
        Debug.Log(this, $"Starting navigation from node {currentId}", nameof(OnStartTrees));
        StartRoutine(RetrieveNextFrame(currentId));
        Gestures.MoveUp += OnMoveUp;
        Gestures.MoveDown += OnMoveDown;
        Gestures.MoveLeft += OnMoveLeft;
        Gestures.MoveRight += OnMoveRight;
        Gestures.Select += OnSelect;
        Gestures.Tap += OnTap;
        Gestures.LongTap += OnTap;
        Tree.RefreshNodes += OnRefreshNodes;
    }

    IEnumerator<Wait> StartAgain()
    {
        yield return Wait.Seconds(RetryDelay);
        OnStartTrees();
    }

    void OnStopTrees()
    {
        isOnScreen = false;
        Stop();
    }

    /// <summary>Ends whatever moves or waits, wherever it stands. The frame on show stays for the next start.</summary>
    void Stop()
    {
        starts++;
        Gestures.MoveUp -= OnMoveUp;
        Gestures.MoveDown -= OnMoveDown;
        Gestures.MoveLeft -= OnMoveLeft;
        Gestures.MoveRight -= OnMoveRight;
        Gestures.Select -= OnSelect;
        Gestures.Tap -= OnTap;
        Gestures.LongTap -= OnTap;
        Tree.RefreshNodes -= OnRefreshNodes;
        StopRoutines();
        (movementAllowed, requestedId, lastNavigationEvent) = (true, -1, NavDirection.None);
    }

    /// <summary>After a logout, the next player begins at the own node.</summary>
    void Forget()
    {
        Stop();
        if (currentFrame is null) return;
        (currentFrame, currentId, homeId) = (null, -1, -1);
        navHistory.Clear();
        foreach (var wheel in wheels) wheel.Populate(null, homeId, null, 0);
    }

    /// <summary>Fetches again what is shown, or what is about to be.</summary>
    void OnRefreshNodes() => StartRoutine(RetrieveNextFrame(requestedId == -1 ? currentId : requestedId));

    /// <param name="isMove">Whether the new frame belongs to a node next to the present one.</param>
    IEnumerator<Wait> RetrieveNextFrame(long id, bool isMove = false)
    {
        var request = ++latestRequest;
        requestedId = id;
        var fetch = BusyServerCall.GetAsync(navigator.GetFrame(id, [.. navHistory]));
        yield return Wait.Until(fetch);
        while (!movementAllowed && request == latestRequest) yield return Wait.Frame;
        if (request != latestRequest) yield break;

        requestedId = -1;
        var nextFrame = fetch.Result;
        Configure(isMove && nextFrame is not null && currentFrame is not null ? navigator.KeepWayBack(currentFrame, nextFrame) : nextFrame);
        if (nextFrame is not null) yield break;
        yield return Wait.Seconds(RetryDelay);
        if (request == latestRequest) Tree.RefreshNodes?.Invoke();
    }

    /// <summary>Returns the wheels to rest and shows a frame; null shows the present one again.</summary>
    internal void Configure(NavigationFrame? nextFrame)
    {
        Rest();
        currentFrame = nextFrame ?? currentFrame;
        if (currentFrame is null) return;
        currentId = currentFrame.Cursor.Cursor.Id;
        Tree.NodeAnimationFinished?.Invoke(currentId, !ListNotEmpty(currentFrame.Parents), currentId == homeId);
        nodesSeen.Clear();
        foreach (var wheel in wheels) nodesSeen.UnionWith(wheel.NodeObjects.Select(place => place.Node.NodeId));
        PopulateWheels(currentFrame);
        if (nodesSeen.Count > 1) // else only the -1 of empty places: the first frame is there at once
            foreach (var wheel in wheels) wheel.Reveal(nodesSeen);
        IndicateKeeperTrails(currentFrame);
    }

    void Rest()
    {
        mover.CurrentTransform = centralWheelPosition;
        rotationCenter.CurrentTransform = 0;
    }

    void PopulateWheels(NavigationFrame frame)
    {
        Populate(WheelIndex.Lower, ListItem(frame.Parents, 0), null, 0);
        Populate(WheelIndex.Central, frame.Cursor, wheelRoles[WheelIndex.Lower].CentralNode, 1, frame.Class1CursorItem, isSelected: true);
        Populate(WheelIndex.UpperLeft, frame.Left, wheelRoles[WheelIndex.Central].LeftNode, 0);
        Populate(WheelIndex.UpperRight, frame.Right, wheelRoles[WheelIndex.Central].RightNode, 0);
        Populate(WheelIndex.UpperActive, ListItem(frame.Children, 0), wheelRoles[WheelIndex.Central].CentralNode, 1);
        Populate(WheelIndex.UpperInactive, ListItem(frame.Children, 1), wheelRoles[WheelIndex.UpperActive].CentralNode, 0);
    }

    void Populate(
        WheelIndex role, NavigationLayer? layer, NavigationNodeObject? parent, float visibility, Item? class1Item = null, bool isSelected = false)
    {
        var wheel = wheelRoles[role];
        wheel.Populate(layer, homeId, parent, visibility);
        wheel.SetItemIndicator(class1Item, visibility, isSelected);
        wheel.SetSelected(isSelected);
    }

    void OnSelect(Vector3 position)
    {
        if (ObjectAt(position)?.Find<GenericNode>() is { NodeId: > 0 } node) node.Owner.Wobble();
    }

    void OnTap(Vector3 position)
    {
        Debug.Log(this, $"Checking objects at {position}");
        if (ObjectAt(position) is not { ActiveInHierarchy: true } item)
        {
            Debug.Log(this, $"No object hit at {position} or it is inactive");
            return;
        }
        Debug.Log(this, $"Hit object {item.Name} at {position}");
        if (item.Find<GenericNode>() is not { NodeId: var id }) return;
        Debug.Log(this, $"Object {item.Name} has GenericNode NodeId {id}");
        if (id > 0) Tree.NodeClicked?.Invoke(id, position, IsRootNode(id), id == homeId);
    }

    SceneObject? ObjectAt(Vector3 position) =>
        Scene.Physics.ObjectAt(Scene.Display.World.Camera!.ScreenToWorld(new(position.X, position.Y)));

    /// <summary>Only while a root is in the middle does the frame hold other roots.</summary>
    bool IsRootNode(long id) => currentFrame is { Cursor: var row } frame && !ListNotEmpty(frame.Parents)
        && row.Left.Append(row.Cursor).Concat(row.Right).Any(node => node.Id == id);

    static bool ListNotEmpty<T>(List<T>? list) => list is { Count: > 0 };

    static T? ListItem<T>(List<T>? list, int index) where T : class => list?.ElementAtOrDefault(index);
}
