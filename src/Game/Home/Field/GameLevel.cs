namespace Game;

/// <summary>A place on the map, by the level that opens it.</summary>
public sealed record GameLevel(ushort Level);

/// <summary>A weed, by how often it has been merged.</summary>
public sealed record WeedLevel(ushort Level);
