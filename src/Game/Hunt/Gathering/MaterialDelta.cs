namespace Game;

/// <summary>A change in the amount of one material; negative for a loss.</summary>
public sealed record MaterialDelta(int Kind, long AmountDelta);
