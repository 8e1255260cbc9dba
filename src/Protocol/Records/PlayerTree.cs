namespace RPC;

/// <summary>A request for the nodes around one player in the player tree.</summary>
public sealed class NavigationRequest
{
    /// <summary>The id of the player at the centre; -1 for the caller.</summary>
    public long CursorId { get; set; }

    /// <summary>The number of neighbours to return on each side.</summary>
    public int HorizontalShoulder { get; set; }

    /// <summary>The number of layers to return above and below.</summary>
    public int VerticalShoulder { get; set; }

    /// <summary>The ids of the nodes from which the player navigated upwards, the latest first. They select the layers below.</summary>
    public List<long>? ChildrenNavigation { get; set; }
}

public sealed class NavigationFrame
{
    public NavigationLayer Cursor { get; set; } = new();

    /// <summary>The children of the nearest neighbour on the left, if it has any.</summary>
    public NavigationLayer? Left { get; set; }

    public NavigationLayer? Right { get; set; }
    public Item? Class1CursorItem { get; set; }

    /// <summary>The layers above, the nearest first; none above a root.</summary>
    public List<NavigationLayer> Parents { get; set; } = [];

    public List<NavigationLayer> Children { get; set; } = [];
}

/// <summary>A node and its neighbours, the nearest first.</summary>
public sealed class NavigationLayer
{
    public NavigationNode Cursor { get; set; } = new();
    public List<NavigationNode> Left { get; set; } = [];
    public List<NavigationNode> Right { get; set; } = [];
}

/// <summary>A player in the tree.</summary>
public sealed class NavigationNode
{
    public long Id { get; set; }
    public long ParentId { get; set; }
    public byte Level { get; set; }
    public RangedPower Power { get; set; } = new();
    public MultiCurrency LastPrizeShare { get; set; } = new();
    public string Nick { get; set; } = "";

    /// <summary>This node's step number on the trail of the viewer's keeper; negative if the node is not on the trail.</summary>
    public int KeeperTrailLength { get; set; }

    public bool Visited { get; set; }
}
