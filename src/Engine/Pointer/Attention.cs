namespace Engine;

/// <summary>
/// A press means what was seen when one decided to press. So what has changed under a resting pointer, or in reach of a key that was just
/// pressed, takes no press for a moment.
/// </summary>
sealed class Attention(Display display)
{
    /// <summary>Seconds that it takes to see something new and to stop a finger.</summary>
    const double TimeToSee = 0.65;

    /// <summary>Seconds. A press that follows another one faster belongs to it: who hammers does not look yet.</summary>
    const double TimeOfDoubleClick = 0.25;

    /// <summary>Seconds after which everybody has seen a new window, even while hammering.</summary>
    const double LongestHammering = 1.5;

    Sight? last;

    /// <summary>What took the last press. It is no news when it comes back from behind a window that was closed with a key.</summary>
    Sight? pressed;

    double lookedAt = double.NegativeInfinity, readyAt = double.NegativeInfinity;

    public bool IsReady => Now >= readyAt;

    /// <summary>Seconds since the last look.</summary>
    public double Idle => Now - lookedAt;

    double Now => display.Owner.Scene!.Clock.RealTime;

    /// <summary>The player has turned to another place, and knows what is there now.</summary>
    public void Turn() => (last, lookedAt, readyAt) = (null, Now, Now);

    /// <summary>Notes what is there. If it is new, it has come since the last look, or when its window was shown.</summary>
    public void Look(Sight found)
    {
        var hasChanged = found.Control != (last ?? found).Control || found.ShownAt > (last?.ShownAt ?? lookedAt);
        if (hasChanged) readyAt = found == pressed ? Now : Math.Max(found.ShownAt, lookedAt) + (found.IsQuick ? TimeOfDoubleClick : TimeToSee);
        if (!found.IsQuick) readyAt = Math.Max(readyAt, found.ShownAt + TimeOfDoubleClick); // a pointer under way was going to what was there before
        (last, lookedAt) = (found, Now);
    }

    /// <summary>What is there will do something else.</summary>
    public void ChangeMeaning() => (readyAt, pressed) = (Now + TimeToSee, null);

    public bool TakesPress(Sight found)
    {
        Look(found);
        if (IsReady)
        {
            pressed = found;
            return true;
        }
        if (Now - found.ShownAt < LongestHammering) readyAt = Math.Max(readyAt, Now + TimeOfDoubleClick);
        return false;
    }
}

/// <summary>What a press would reach, and when the latest of the windows and pages around it was shown.</summary>
readonly record struct Sight(SceneObject? Control, double ShownAt)
{
    public bool IsQuick => Control?.Find<IQuickTarget>() is not null;

    public static Sight Of(SceneObject? hit)
    {
        while (hit is not null && hit.Find<IClickTarget>() is null && hit.Find<IPressTarget>() is null) hit = hit.Parent;
        var shownAt = double.NegativeInfinity;
        for (var above = hit; above is not null; above = above.Parent)
            if (above.Find<WindowElement>() is { } window) shownAt = Math.Max(shownAt, window.ShownAt);
        return new(hit, shownAt);
    }
}
