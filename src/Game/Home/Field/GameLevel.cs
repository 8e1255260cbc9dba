namespace Game;

/// <summary>A location on the world map, identified by the account level that unlocks it.</summary>
public sealed record GameLevel(ushort Level)
{
    public GameLevel(long level) : this((ushort)level) { }
}

/// <summary>Identifies a weed's picture by the weed's level, which each merge raises by one.</summary>
public sealed record WeedLevel(ushort Level)
{
    public WeedLevel(long level) : this((ushort)level) { }
}
