using System.Numerics;

namespace Game;

// The keeper's footprints, between those of its steps that are on the screen.
public sealed partial class WheelCluster
{
    readonly List<KeeperTrail> keeperTrails = [];
    readonly SortedDictionary<int, KeeperPathNode> keeperPath = [];

    /// <summary>Where a step of the keeper's path stands.</summary>
    /// <param name="index">Counted from the wheel's central node, negative to the left.</param>
    public readonly record struct KeeperPathNode(WheelIndex wheel, int index, bool visited);

    void IndicateKeeperTrails(NavigationFrame frame)
    {
        foreach (var trail in keeperTrails) Service<UniversalObjectPool>().PutObject(trail);
        keeperTrails.Clear();
        keeperPath.Clear();
        AddRow(frame.Cursor, WheelIndex.Central);
        if (ListItem(frame.Children, 0) is { } children) AddRow(children, WheelIndex.UpperActive);
        if (ListItem(frame.Parents, 0) is { } parents) AddTrail(parents.Cursor, WheelIndex.Lower, 0);
        foreach (var (step, node) in keeperPath)
            if (node.visited && keeperPath.ContainsKey(step - 1)) CreateTrail(step, step - 1);
    }

    void AddRow(NavigationLayer layer, WheelIndex wheel)
    {
        AddTrail(layer.Cursor, wheel, 0);
        for (var i = 0; i < layer.Left.Count; i++) AddTrail(layer.Left[i], wheel, -i - 1);
        for (var i = 0; i < layer.Right.Count; i++) AddTrail(layer.Right[i], wheel, i + 1);
    }

    void AddTrail(NavigationNode node, WheelIndex wheel, int index)
    {
        if (node.KeeperTrailLength < 0 || !keeperPath.TryAdd(node.KeeperTrailLength, new(wheel, index, node.Visited))) return;
        Debug.Log(this, $"Added node {node.Id} step {node.KeeperTrailLength}, visited: {node.Visited}", nameof(IndicateKeeperTrails));
    }

    void CreateTrail(int from, int to)
    {
        if (GetNavigationNodeObject(keeperPath[from]) is not { } start || GetNavigationNodeObject(keeperPath[to]) is not { } end) return;
        var trail = Service<UniversalObjectPool>().GetObject<KeeperTrail>();
        trail.Owner.SetParent(wheelRoles[WheelIndex.Central].Owner, keepPlace: false);
        trail.Setup(new(start.Node.Transform.WorldPosition, 0), new(end.Node.Transform.WorldPosition, 0));
        keeperTrails.Add(trail);
        Debug.Log(this, $"Created trail from {from} to {to} at {trail.Transform.WorldPosition}", nameof(IndicateKeeperTrails));
    }

    /// <summary>Null for the outer places, where nothing is drawn.</summary>
    NavigationNodeObject? GetNavigationNodeObject(KeeperPathNode node) => node.index switch
    {
        0 => wheelRoles[node.wheel].CentralNode,
        1 => wheelRoles[node.wheel].RightNode,
        -1 => wheelRoles[node.wheel].LeftNode,
        _ => null,
    };
}
