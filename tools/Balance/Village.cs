namespace Balance;

/// <summary>The real server with all its rules, on a clock that only the robots move.</summary>
sealed class Village : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("balance").FullName;
    readonly DrivenClock clock = new();
    readonly GameServer server;
    readonly ITimed[] timedRules;
    DateTimeOffset nextBeatAt;

    public Village()
    {
        server = Task.Run(() => GameServer.StartAsync(Path.Combine(folder, "world.json"), new() { Time = clock, Random = new(1) })).Result;
        server.World.Lock.Enter(); // rules expect to hold it
        timedRules = Rules<RuleFinder>().All<ITimed>();
    }

    public DateTimeOffset Now => clock.Now;

    public T Rules<T>() where T : notnull => server.Service<T>();

    public void Do(string command) => server.Do(command);

    /// <summary>Moves the clock, and does what is due for this player about once a second.</summary>
    public void LetPass(Player player, double seconds)
    {
        clock.Now += TimeSpan.FromSeconds(seconds);
        if (clock.Now < nextBeatAt) return;
        nextBeatAt = clock.Now.AddSeconds(1);
        foreach (var rules in timedRules) rules.Beat(player);
    }

    public void Dispose()
    {
        server.World.Lock.Exit();
        Task.Run(() => server.DisposeAsync().AsTask()).Wait();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Its timers never fire, so nothing happens on other threads.</summary>
    sealed class DrivenClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = new(2100, 6, 15, 12, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) => new Silent();

        sealed class Silent : ITimer
        {
            public bool Change(TimeSpan dueTime, TimeSpan period) => true;
            public void Dispose() { }
            public ValueTask DisposeAsync() => default;
        }
    }
}
