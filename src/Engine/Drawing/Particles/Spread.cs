namespace Engine;

/// <summary>An amount that is another one each time, between two limits: <c>(2, 5)</c>, or just <c>3</c>.</summary>
public readonly record struct Spread(float Least, float Most)
{
    public static implicit operator Spread(float always) => new(always, always);
    public static implicit operator Spread((float Least, float Most) limits) => new(limits.Least, limits.Most);

    /// <param name="share">0 gives the least, 1 the most.</param>
    public float At(float share) => float.Lerp(Least, Most, share);
}
