using Microsoft.Extensions.Time.Testing;

namespace Tests;

static class TestClock
{
    /// <summary>A clock that only the test advances. It starts on a fixed date, so no test depends on the day or the hour of its run.</summary>
    public static FakeTimeProvider Create() => new(new DateTimeOffset(2100, 6, 15, 12, 0, 0, TimeSpan.Zero));
}
