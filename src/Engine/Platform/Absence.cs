namespace Engine;

/// <summary>
/// Hears that the player has left the game: the window was put away or has been without the keyboard for a while, or the
/// machine slept. The game goes on running meanwhile.
/// </summary>
public interface IPauseListener
{
    /// <param name="paused">False when the player is back.</param>
    void OnApplicationPause(bool paused);
}

/// <summary>Decides when the player is away, and tells the scene.</summary>
public sealed class Absence
{
    /// <summary>Seconds. Whoever looks at another window for a moment is still there.</summary>
    const double Patience = 5;

    double inattentive;
    bool paused;

    /// <param name="seconds">Since the last frame; a long time means that the machine slept.</param>
    /// <param name="isPutAway">The window is minimised.</param>
    /// <param name="hasFocus">The window has the keyboard.</param>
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
