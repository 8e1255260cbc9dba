using System.Collections.Concurrent;

namespace Game;

/// <summary>All pictures by their paths in art/pictures; those without numbers have names as well, such as <c>Art.Ui.Icons.Gear</c>.</summary>
public static partial class Art
{
    static readonly ConcurrentDictionary<string, bool> Missing = [];

    /// <summary>The picture of something in the game's data, such as "Visuals/Items/Sprites/1/0/1/1".</summary>
    public static Picture Find(string path)
    {
        if (Picture.Find(path) is { } picture) return picture;
        if (Missing.TryAdd(path, true)) Log.Error($"There is no picture '{path}'");
        return Ui.Common.Default ?? Picture.StandIn; // it may be missing itself
    }
}
