namespace Engine;

/// <summary>
/// Is notified when the player leaves or returns: the window is minimised or has been unfocused for a while, or the machine slept. The game
/// keeps running meanwhile.
/// </summary>
public interface IPauseListener
{
    /// <param name="paused">False when the player is back.</param>
    void OnApplicationPause(bool paused);
}

/// <summary>Detects when the player is away and notifies the scene's <see cref="IPauseListener"/>s.</summary>
public sealed class PauseDetector
{
    /// <summary>Seconds without focus, or between two frames, after which the player counts as away.</summary>
    const double AwaySeconds = 5;

    double secondsUnfocused;
    bool paused;

    /// <param name="seconds">Time since the last frame; a long gap means that the machine slept.</param>
    public void Frame(Scene scene, double seconds, bool isMinimized, bool hasFocus)
    {
        if (seconds > AwaySeconds) SetPaused(scene, true);
        secondsUnfocused = hasFocus ? 0 : secondsUnfocused + seconds;
        SetPaused(scene, isMinimized || secondsUnfocused > AwaySeconds);
    }

    void SetPaused(Scene scene, bool isPaused)
    {
        if (paused == isPaused) return;
        paused = isPaused;
        foreach (var listener in scene.Root.All<IPauseListener>().ToList())
        {
            try { listener.OnApplicationPause(isPaused); }
            catch (Exception fault) { Log.Error($"{listener.GetType().Name}.OnApplicationPause", fault); }
        }
    }
}
