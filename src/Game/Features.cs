namespace Game;

/// <summary>All features of the game. The build finds every class derived from <see cref="Feature"/> (tools/Registry).</summary>
public static class Features
{
    /// <summary>
    /// The top folders of src/Game; the build reads this list and rejects any other folder. Features of an earlier area are built
    /// first and so receive events first.
    /// </summary>
    static readonly string[] Areas =
    [
        "Core", "Net", "Entity", "StartUp", "Home", "Hunt", "Platform", "Shop", "TimedEvents", "School", "Social", "Tutorial", "Audio", "LayoutEditor"
    ];

    public static readonly Feature[] All = [.. Registry.Features.OrderBy(found => Array.IndexOf(Areas, found.Area)).Select(found => found.Feature)];

    /// <summary>Builds the objects that features add to a spot on another feature's screen.</summary>
    public static SceneObject[] At(Spot spot) => [.. All.SelectMany(feature => feature.AddedTo(spot))];
}
