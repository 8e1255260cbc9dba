namespace Server;

/// <summary>Decides when the world is packed for saving: soon after any activity, seldom without, and never so often that calls suffer.</summary>
sealed class SaveSchedule(WorldActivity activity, TimeProvider clock)
{
    /// <summary>The longest time for which a change without <see cref="WorldActivity"/> stays unsaved.</summary>
    public static readonly TimeSpan IdlePause = TimeSpan.FromSeconds(10);

    /// <summary>The pause after a save, as a multiple of the time for which a save holds the world's lock.</summary>
    const int PauseFactor = 20;

    /// <summary>The lock times of the latest saves. The shortest counts, since compiling or a garbage collection slows single saves.</summary>
    readonly TimeSpan[] lockTimes = new TimeSpan[3];

    long saves;
    long lastSave;

    /// <summary>If this returns true, the caller must save: the noted activity is used up.</summary>
    public bool TakeTurn()
    {
        var elapsed = saves == 0 ? IdlePause : clock.GetElapsedTime(lastSave);
        return elapsed >= lockTimes.Min() * PauseFactor && (activity.Take() || elapsed >= IdlePause);
    }

    public void Saved(TimeSpan lockedFor)
    {
        lockTimes[saves++ % lockTimes.Length] = lockedFor;
        lastSave = clock.GetTimestamp();
    }
}
