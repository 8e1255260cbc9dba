namespace Game;

/// <summary>Names a hub module class, so that <see cref="LocalHubComponent"/> can list modules of any area.</summary>
/// <param name="Name">The class name without its namespace.</param>
public sealed record HubModuleBaseTypeEntry(string Name)
{
    /// <summary>Returns null if the game has no module class of that name.</summary>
    public static Type? GetTypeFromName(HubModuleBaseTypeEntry entry) => Array.Find(Registry.HubModules, type => type.Name == entry.Name);

    /// <summary>The names that an entry may have.</summary>
    public static List<string> GetClassNames() =>
        [.. Registry.HubModules.Where(type => type != typeof(GeneralNetworkHub)).Select(type => type.Name)];
}
