namespace Game;

/// <summary>All things of one class, as one picture.</summary>
public sealed record ItemClass(ushort Class);
