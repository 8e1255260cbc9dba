namespace Game;

/// <summary>Everything that the game consists of: the build finds each class named ...Feature, wherever it lies.</summary>
public static class Features
{
    /// <summary>The order counts: who stands first is built first and hears an event first.</summary>
    static readonly string[] Parts =
        ["Core", "Net", "Entity", "StartUp", "Home", "Hunt", "Shop", "TimedEvents", "School", "Social", "Tutorial", "Audio", "LayoutEditor"];

    public static readonly Feature[] All =
        [.. Registry.Features.OrderBy(found => Array.IndexOf(Parts, found.Folder.Split('/')[0])).Select(found => found.Feature)];

    /// <summary>What other features have to show at this place.</summary>
    public static SceneObject[] At(Spot spot) => [.. All.SelectMany(feature => feature.AddedTo(spot))];
}
