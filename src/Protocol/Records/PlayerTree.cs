namespace RPC;

/// <summary>Asks for the neighbourhood of one player in the tree.</summary>
public sealed class NavigationRequest
{
    /// <summary>-1 is the player who asks.</summary>
    public long CursorId { get; set; }

    /// <summary>How many neighbours on each side.</summary>
    public int HorizontalShoulder { get; set; }

    /// <summary>How many layers up and down.</summary>
    public int VerticalShoulder { get; set; }

    /// <summary>The way back down: the nodes from which the player came up, the latest first.</summary>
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

    /// <summary>The step at which the viewer's keeper comes by; below 0 it does not.</summary>
    public int KeeperTrailLength { get; set; }

    public bool Visited { get; set; }
}
