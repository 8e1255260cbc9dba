namespace Game;

/// <summary>All features of the game. The build finds every class derived from <see cref="Feature"/> (tools/Registry).</summary>
public static class Features
{
    /// <summary>
    /// The top folders of src/Game; the build reads this list and rejects any other folder. Features of an earlier area are built
    /// first and so hear pushes and events first. Within an area no feature may rely on being built before another.
    /// </summary>
    static readonly string[] Areas =
    [
        "Core", "Net", "Entity", "StartUp", "Home", "Hunt", "Platform", "Shop", "TimedEvents", "School", "Social", "Tutorial", "Audio", "LayoutEditor"
    ];

    public static readonly Feature[] All = [.. InAnyOrder.OrderBy(found => Array.IndexOf(Areas, found.Area)).Select(found => found.Feature)];

    /// <summary>Turned around for the tests that play long journeys, which would find out if the order within an area mattered.</summary>
    static IEnumerable<(string Area, Feature Feature)> InAnyOrder =>
        AppContext.TryGetSwitch("Game.BuildsFeaturesBackwards", out var backwards) && backwards
            ? Registry.Features.AsEnumerable().Reverse()
            : Registry.Features;

    /// <summary>Builds the objects that features add to a spot on another feature's screen.</summary>
    public static SceneObject[] At(Spot spot) => [.. All.SelectMany(feature => feature.AddedTo(spot))];
}
