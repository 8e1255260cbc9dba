using System.Collections.Concurrent;

namespace Game;

/// <summary>All pictures in art/pictures. Those without a number in their path have generated names, such as <c>Art.Ui.Icons.Gear</c>.</summary>
public static partial class Art
{
    static readonly ConcurrentDictionary<string, bool> Missing = [];

    /// <summary>
    /// Finds a picture by a path such as "Visuals/Items/Sprites/1/0/1/1". If it is missing, logs that once and returns a placeholder.
    /// </summary>
    public static Picture Find(string path) => Find(path, null);

    /// <inheritdoc cref="Find(string)"/>
    public static Picture Find(string path, Picture? placeholder)
    {
        if (Picture.Find(path) is { } picture) return picture;
        if (Missing.TryAdd(path, true)) Log.Error($"There is no picture '{path}'");
        return placeholder ?? Ui.Common.Default ?? Picture.StandIn; // the default picture may be missing too
    }
}
