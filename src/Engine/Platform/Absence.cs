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
public sealed class Absence
{
    /// <summary>Seconds without focus, or between two frames, after which the player counts as away.</summary>
    const double Patience = 5;

    double inattentive;
    bool paused;

    /// <param name="seconds">Time since the last frame; a long gap means that the machine slept.</param>
    public void Frame(Scene scene, double seconds, bool isPutAway, bool hasFocus)
    {
        if (seconds > Patience) Tell(scene, true);
        inattentive = hasFocus ? 0 : inattentive + seconds;
        Tell(scene, isPutAway || inattentive > Patience);
    }

    void Tell(Scene scene, bool now)
    {
        if (paused == now) return;
        paused = now;
        foreach (var listener in scene.Root.All<IPauseListener>().ToList())
        {
            try { listener.OnApplicationPause(now); }
            catch (Exception fault) { Log.Error($"{listener.GetType().Name}, told of a pause", fault); }
        }
    }
}
