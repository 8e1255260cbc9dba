using System.Numerics;

namespace Game;

// Where the list is scrolled to. A fill keeps it.
public abstract partial class GeneralEntityScrollView<TOuter, TInner, TButton>
{
    ScrollRect scrollRect = null!;
    Vector2 lastScrollPosition;

    /// <summary>The scroll position after the first fill: (0, 1) is the top left, (0, 0) the bottom left.</summary>
    public Vector2 initialNormalizedPosition { get; init; } = new(0, 1);

    /// <summary>The saved position. It counts only while the flag is set.</summary>
    protected Vector2 currentNormalizedPosition { get; set; } = new(-1, -1);
    protected bool previousPositionRestored { get; set; }

    /// <summary>Saves the selection and the scroll position, which the next fill restores.</summary>
    public void SaveLayout()
    {
        if (entries.Count == 0) return;
        SaveNormalizedPosition();
        SaveLastSelectedIndex();
    }

    /// <summary>Selects what was saved as a tap would, and scrolls to the saved position.</summary>
    public void RestoreLayout()
    {
        RestoreLastSelectedIndex();
        RestoreNormalizedPosition();
    }

    /// <summary>Discards the saved selection and scroll position.</summary>
    protected void ForgetLayout() => (previousIndexRestored, previousPositionRestored) = (false, false);

    /// <summary>The scroll position; <see cref="initialNormalizedPosition"/> until a position has been restored.</summary>
    public Vector2 GetNormalizedPosition()
    {
        SaveNormalizedPosition();
        return previousPositionRestored ? currentNormalizedPosition : initialNormalizedPosition;
    }

    /// <summary>Scrolls to a position. The first restore, even by this call, always applies <see cref="initialNormalizedPosition"/>.</summary>
    public void SetNormalizedPosition(Vector2 normalizedPosition)
    {
        currentNormalizedPosition = normalizedPosition;
        RestoreNormalizedPosition();
    }

    protected void SaveNormalizedPosition()
    {
        if (previousPositionRestored && entries.Count > 0) currentNormalizedPosition = scrollRect.NormalizedPosition;
    }

    protected void RestoreNormalizedPosition()
    {
        if (!previousPositionRestored) (currentNormalizedPosition, previousPositionRestored) = (initialNormalizedPosition, true);
        scrollRect.NormalizedPosition = currentNormalizedPosition;
    }

    /// <summary>Logs a change of the scroll position. A subclass connects it while debugging.</summary>
    protected void OnScrollRectValueChanged(Vector2 scrollPosition)
    {
        if (scrollPosition == lastScrollPosition) return;
        Debug.Log(this, $"Last value={lastScrollPosition}, new value={scrollPosition}");
        lastScrollPosition = scrollPosition;
    }
}
