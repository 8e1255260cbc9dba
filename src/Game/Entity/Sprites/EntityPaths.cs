namespace Game;

/// <summary>
/// Asset paths of the pictures and layouts of records, built from their class, kind, level and similar numbers. The path of each record
/// stands beside what shows the record.
/// </summary>
public static partial class EntityPaths
{
    public static EntityPathsAsset PathsAsset => EVGlobal.Instance.Get<UniversalSOProvider>().Get<EntityPathsAsset>();

    public static string SpritePath(LevelCapability capability) => Sprite(PathsAsset.LevelCapabilityPathRoot, $"{capability.level}.{capability.id}");

    /// <param name="root">The record's folder in art/pictures/Visuals.</param>
    static string Sprite(string root, string name) => $"{PathsAsset.VisualsPathRoot}/{root}/{PathsAsset.SpritePath}/{name}";

    /// <param name="root">The record's folder in assets/layouts.</param>
    static string Layout(string root, string name) => $"{PathsAsset.VisualsPathRoot}/{root}/{PathsAsset.LayoutPath}/{PathsAsset.LayoutPrefix}{name}";
}
