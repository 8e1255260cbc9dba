namespace Engine;

/// <summary>A range for a random value: <c>(2, 5)</c>, or the constant <c>3</c>.</summary>
public readonly record struct Spread(float Least, float Most)
{
    public static implicit operator Spread(float always) => new(always, always);
    public static implicit operator Spread((float Least, float Most) limits) => new(limits.Least, limits.Most);

    /// <summary>Interpolates between the limits: 0 returns the lower one, 1 the upper.</summary>
    public float At(float share) => float.Lerp(Least, Most, share);
}
