using System.Numerics;

namespace Game;

/// <summary>A pooled connection of two nodes in the tree.</summary>
public abstract class GenericLink : PoolObjectTemplate
{
    /// <summary>Connects the nodes; hides the link if one of them is missing.</summary>
    public abstract void SetLink(NavigationNodeObject? node, NavigationNodeObject? parent, float visibility);

    public abstract void SetSelected(bool on);
}

public sealed class LineLink : GenericLink
{
    Line? _line;

    Line? Line => _line ??= Owner.Find<Line>();

    public override void SetLink(NavigationNodeObject? node, NavigationNodeObject? parent, float visibility)
    {
        Owner.Active = node is not null && parent is not null;
        if (node is null || parent is null || Line is not { } line) return;
        Owner.SetParent(node.Node.Owner.Parent!, keepPlace: false);
        Transform.LocalPosition = node.Node.Transform.LocalPosition;
        var way = parent.Node.Transform.WorldPosition - node.Node.Transform.WorldPosition;
        line.From = Vector2.Zero;
        line.To = Matrix3x2.Invert(Transform.WorldMatrix, out var inverse) ? Vector2.TransformNormal(way, inverse) : Vector2.Zero;
        SetOpacity(line, visibility);
    }

    public override void SetSelected(bool on)
    {
        if (Line is { } line) SetOpacity(line, on ? 1 : 0);
    }

    static void SetOpacity(Line line, float opacity)
    {
        var (colors, alpha) = (Service<UniversalSOProvider>().Get<NodeParameters>().linkColors, (byte)MathF.Round(opacity * 255));
        (line.FromColor, line.ToColor) = (colors[0].WithAlpha(alpha), colors[1].WithAlpha(alpha));
    }
}

/// <summary>The keeper's footprints between two nodes.</summary>
public sealed class KeeperTrail : PoolObjectTemplate
{
    /// <summary>Lies in the middle between two points of the world and leads from one to the other.</summary>
    public void Setup(Vector3 fromPosition, Vector3 toPosition)
    {
        var way = toPosition - fromPosition;
        Transform.Angle = float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y));
        var middle = (fromPosition + toPosition) / 2;
        Transform.WorldPosition = new(middle.X, middle.Y);
        Debug.Log(this, $"Rotation: {Transform.Angle}");
    }
}
