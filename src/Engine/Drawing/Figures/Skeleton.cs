using System.Collections.Concurrent;
using System.Numerics;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Engine;

/// <summary>The parts of a figure and their hierarchy. A picture that is not cut into parts has a single one, "body".</summary>
sealed partial class Skeleton
{
    static readonly ConcurrentDictionary<Picture, Skeleton> Known = new();

    readonly string path;
    readonly float height;
    readonly Dictionary<string, BoundCurve[]?> motions = [];

    Skeleton(Picture picture)
    {
        (path, height) = (picture.Path, picture.Height);
        var ground = new Vector2(picture.Width / 2, picture.Foot);
        Parts = picture.Parts.Length == 0
            ? [new("all", ground), new("body", ground, picture)]
            : [new("all", ground), .. picture.Parts.Select(part => new FigurePart(part.Name, new(part.PivotX, part.PivotY), picture.PartOf(part)))];
        if (Parts.Length == 2) Attach("body");
        else if (FigureBook.Instance.Figures.TryGetValue(path, out var tree)) Attach(tree);
        if (Order.Count < Parts.Length) Log.Error($"{FigureBook.FileName} does not give every part of '{path}' a parent");
    }

    /// <summary>The parts, back to front. The first is the root, which has no picture.</summary>
    public FigurePart[] Parts { get; }

    /// <summary>Indices into <see cref="Parts"/>, parents before their children.</summary>
    public List<int> Order { get; } = [0];

    public static Skeleton Of(Picture picture) => Known.GetOrAdd(picture, static picture => new(picture));

    /// <summary>Returns a motion's curves for the parts of this figure, or null if the motion is not defined.</summary>
    public BoundCurve[]? Find(string name)
    {
        if (!motions.TryGetValue(name, out var curves))
            motions.Add(name, curves = FigureBook.Instance.Find(path, name) is { } motion ? [.. Bind(motion)] : null);
        return curves;
    }

    IEnumerable<BoundCurve> Bind(Motion motion) =>
        from part in motion
        from i in Order
        where Parts[i].Matches(part.Key)
        from channel in part.Value
        select new BoundCurve(i, channel.Key, channel.Value, FactorOf(Parts[i], channel.Key));

    float FactorOf(FigurePart part, PartChannel channel) => channel switch
    {
        PartChannel.X => part.IsLeft ? -height / 100 : height / 100,
        PartChannel.Y => height / 100,
        PartChannel.Turn => part.IsLeft ? -1 : 1,
        _ => 1,
    };

    /// <summary>Parses a part hierarchy such as <c>leg-l leg-r body(head(eyes) claw=arm-l)</c>.</summary>
    void Attach(string tree)
    {
        var (parents, last) = (new Stack<int>([0]), 0);
        foreach (var word in Words().EnumerateMatches(tree))
        {
            var text = tree.AsSpan(word.Index, word.Length);
            if (text is "(") parents.Push(last);
            else if (text is ")") parents.Pop();
            else last = Attach(text.ToString().Split('='), parents.Peek());
        }
    }

    int Attach(string[] names, int parent)
    {
        var number = Array.FindIndex(Parts, part => part.Name == names[0]);
        if (number < 0) throw new InvalidDataException($"{FigureBook.FileName}: '{path}' has no part '{names[0]}'");
        (Parts[number].Parent, Parts[number].Name) = (parent, names[^1]);
        Order.Add(number);
        return number;
    }

    [GeneratedRegex(@"[()]|[^\s()]+")]
    private static partial Regex Words();
}

/// <summary>A part of a figure. Its pivot is in picture units from the upper left corner.</summary>
sealed class FigurePart(string name, Vector2 pivot, Picture? picture = null)
{
    public string Name { get; set; } = name;
    public Vector2 Pivot { get; } = pivot;
    public Picture? Picture { get; } = picture;

    /// <summary>The rectangle of the part's pixels within the whole picture.</summary>
    public SKRect Area { get; } = picture?.PixelArea(SKRect.Create(picture.Width, picture.Height)) ?? default;
    public int Parent { get; set; }
    public bool IsLeft => Name.EndsWith("-l", StringComparison.Ordinal);

    /// <summary>Whether a motion's part name applies to this part: "arm" matches "arm-l" and "arm-r".</summary>
    public bool Matches(string part) => Name == part || Name.Length == part.Length + 2 && Name.StartsWith(part + "-", StringComparison.Ordinal);
}

/// <param name="Factor">Converts the curve's values to the part's units and direction.</param>
readonly record struct BoundCurve(int Part, PartChannel Channel, Curve Curve, float Factor);
