using System.Numerics;

namespace Game;

/// <summary>Shows one row of the tree as an arc of nodes, the central one on top, all linked to one parent.</summary>
public sealed class NavigationWheel : GameComponent
{
    List<NavigationNodeObject>? _nodeObjects;
    NavigationLayer? layer;
    long homeId;
    NavigationNodeObject? parentObject;

    /// <summary>The top of the arc, measured from its centre.</summary>
    public Vector3 initialKidCenter { get; init; } = new(0, 2, 0);

    /// <summary>The neighbours to the left and right that are also seen while the row is in the background. The others would lie on nodes.</summary>
    public (int Left, int Right) seenBehind { get; init; }

    /// <summary>Whether the central node does not fade in the background, because it is the parent of the row in front.</summary>
    public bool keepsParentClear { get; init; }

    public int NeighbourCount => Service<UniversalSOProvider>().Get<NavigationSettings>().horizontalShoulder;
    public float NeighbourAngle => Service<UniversalSOProvider>().Get<NavigationSettings>().wheelNeighbourAngle;

    /// <summary>The places from left to right, built on first use.</summary>
    public List<NavigationNodeObject> NodeObjects => _nodeObjects ??= BuildNodeObjects();

    public NavigationNodeObject? CentralNode => NodeObjectAt(0);
    public NavigationNodeObject? LeftNode => NodeObjectAt(-1);
    public NavigationNodeObject? RightNode => NodeObjectAt(1);

    /// <summary>Builds the places now.</summary>
    public void Construct() => _ = NodeObjects;

    /// <param name="parent">The node to which all others are linked, if any.</param>
    /// <param name="visibility">From 0 for a row in the background to 1.</param>
    public void Populate(NavigationLayer? layer, long homeNodeId, NavigationNodeObject? parent, float visibility)
    {
        (this.layer, homeId, parentObject) = (layer, homeNodeId, parent);
        SetVisibility(visibility);
    }

    /// <summary>Draws the row as it stands now: the nodes upright, and the links up to the parent's present position.</summary>
    public void SetVisibility(float visibility)
    {
        var (shoulder, looks) = (NeighbourCount, Service<UniversalSOProvider>().Get<NodeParameters>());
        var place = Transform.WorldMatrix;
        var turn = float.RadiansToDegrees(MathF.Atan2(place.M12, place.M11));
        for (var index = -shoulder; index <= shoulder; index++)
        {
            var faintest = keepsParentClear && index == 0 ? looks.maxVisibility
                : index >= -seenBehind.Left && index <= seenBehind.Right ? looks.minVisibility : 0;
            var opacity = float.Lerp(faintest, looks.maxVisibility, visibility);
            var (item, node) = (NodeObjects[shoulder + index], opacity > 0 ? NodeAt(index) : null);
            item.Node.Transform.Angle = -turn;
            item.SetView(node, homeId, opacity);
            item.SetLink(node is null ? null : item, parentObject, opacity);
        }
    }

    /// <summary>Fades in the nodes that were not on the screen before.</summary>
    public void Reveal(HashSet<long> seenBefore)
    {
        foreach (var place in NodeObjects) place.Reveal(isNew: !seenBefore.Contains(place.Node.NodeId));
    }

    /// <summary>Selects the central node, and no other.</summary>
    public void SetSelected(bool on)
    {
        foreach (var item in NodeObjects) item.SetSelected(on && item == CentralNode);
    }

    /// <summary>Shows a cauldron at the central node, and clouds at all others.</summary>
    public void SetItemIndicator(Item? class1Item, float visibility, bool on)
    {
        for (var i = 0; i < NodeObjects.Count; i++)
        {
            if (i == NeighbourCount) NodeObjects[i].SetItemIndicator(class1Item, visibility, on);
            else NodeObjects[i].SetItemIndicator(null, visibility, false);
        }
    }

    /// <param name="index">Counted from the middle, negative to the left.</param>
    NavigationNode? NodeAt(int index) => layer is null || index == 0 ? layer?.Cursor
        : index < 0 ? layer.Left.ElementAtOrDefault(-index - 1) : layer.Right.ElementAtOrDefault(index - 1);

    NavigationNodeObject? NodeObjectAt(int index) => layer is null ? null : NodeObjects.ElementAtOrDefault(NeighbourCount + index);

    List<NavigationNodeObject> BuildNodeObjects()
    {
        var (places, shoulder) = (new List<NavigationNodeObject>(), NeighbourCount);
        for (var index = -shoulder; index <= shoulder; index++)
        {
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(-index * NeighbourAngle));
            var place = new NavigationNodeObject();
            place.SetParent(Owner, worldPositionStays: false);
            place.Node.Transform.LocalPosition = Vector3.Transform(initialKidCenter, turn);
            place.SetActive(false);
            places.Add(place);
        }
        return places;
    }
}

/// <summary>A place on a wheel: a node and its link, taken from the pool for good.</summary>
public sealed class NavigationNodeObject
{
    const float RevealSeconds = 0.25f;

    public SpriteNode Node { get; } = Take<SpriteNode>();
    public LineLink Link { get; } = Take<LineLink>();

    public void SetActive(bool on) => SetActive(on, on);
    public void SetActive(bool nodeOn, bool linkOn) => (Node.Owner.Active, Link.Owner.Active) = (nodeOn, linkOn);
    public void SetView(NavigationNode? node, long homeId, float visibility) => Node.SetView(node, homeId, visibility);
    public void SetItemIndicator(Item? class1Item, float visibility, bool on) => Node.SetItemIndicator(class1Item, visibility, on);
    public void SetLink(NavigationNodeObject? node, NavigationNodeObject? parent, float visibility) => Link.SetLink(node, parent, visibility);
    public void SetSelected(bool on) => Node.SetSelected(on);

    public void Reveal(bool isNew)
    {
        Reveal(Node.Owner, isNew);
        Reveal(Link.Owner, isNew);
    }

    static void Reveal(SceneObject item, bool isNew)
    {
        item.StopTweens();
        item.Opacity = isNew ? 0 : 1;
        if (isNew && item.Active) item.FadeTo(1, RevealSeconds);
    }

    public void SetParent(SceneObject parent, bool worldPositionStays)
    {
        Node.Owner.SetParent(parent, worldPositionStays);
        Link.Owner.SetParent(parent, worldPositionStays);
    }

    static T Take<T>() where T : PoolObjectTemplate => EVGlobal.Instance.Get<UniversalObjectPool>().GetObject<T>();
}

/// <summary>Points the camera at the tree's sky whenever its screen opens.</summary>
public sealed class WheelNavigatorCameraCenter : GameComponent
{
    /// <summary>The zoom: 1 shows as much of the sky as possible.</summary>
    public float viewportFactor { get; init; } = 1;

    protected override void Created() => Events<GameContextEvents>().GameContextActivated += (name, _) =>
    {
        if (name != nameof(WorldTreeGameContext)) return;
        var bounds = new Bounds(Vector2.Zero, Transform.Size);
        Events<GlobalUIEvents>().PositionCamera?.Invoke(bounds, GlobalUIEvents.CameraPositionAnchor.Center, viewportFactor);
    };
}
