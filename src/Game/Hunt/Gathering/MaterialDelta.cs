namespace Game;

/// <summary>So much more or less of a material.</summary>
public sealed record MaterialDelta(int Kind, long AmountDelta);
