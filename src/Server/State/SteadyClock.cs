namespace Server;

/// <summary>The machine's clock, made monotonic: when that is set back, this clock continues from its last reading.</summary>
sealed class SteadyClock(TimeProvider machine) : TimeProvider
{
    readonly Lock reading = new();
    DateTimeOffset latest;
    TimeSpan ahead;

    public override DateTimeOffset GetUtcNow()
    {
        lock (reading)
        {
            var now = machine.GetUtcNow();
            if (now + ahead < latest) ahead = latest - now;
            return latest = now + ahead;
        }
    }

    public override long GetTimestamp() => machine.GetTimestamp();
    public override long TimestampFrequency => machine.TimestampFrequency;
    public override TimeZoneInfo LocalTimeZone => machine.LocalTimeZone;
    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        machine.CreateTimer(callback, state, dueTime, period);
}
