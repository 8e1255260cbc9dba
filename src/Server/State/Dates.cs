namespace Server;

static class Dates
{
    /// <summary>Whole seconds, as clients count them; 0 when the date has passed.</summary>
    public static long SecondsUntil(this TimeProvider time, DateTimeOffset date) =>
        Math.Max(0, (long)Math.Ceiling((date - time.GetUtcNow()).TotalSeconds));
}
