namespace Game;

/// <summary>Identifies the picture that represents a whole item class.</summary>
public sealed record ItemClass(ushort Class);
