namespace Server;

static class Dates
{
    /// <summary>The seconds until the date, rounded up; 0 if it has passed.</summary>
    public static long SecondsUntil(this TimeProvider time, DateTimeOffset date) =>
        Math.Max(0, (long)Math.Ceiling((date - time.GetUtcNow()).TotalSeconds));
}
