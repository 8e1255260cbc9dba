namespace Game;

/// <summary>Writes a value as it is, and what the next step makes of it. <see cref="StatPanelView"/> is what it looks like.</summary>
public abstract class StatPanel<T> : GameComponent where T : struct, IFormattable
{
    internal Text currentStatValue = null!;
    internal Text nextStatValue = null!;
    internal SceneObject arrow = null!;

    /// <param name="currentValue">Left out, there is nothing to be seen.</param>
    /// <param name="nextValue">Left out when there is no next step.</param>
    public void Setup(T? currentValue, T? nextValue = null)
    {
        currentStatValue.Content = StringValue(currentValue);
        nextStatValue.Content = StringValue(nextValue);
        arrow.Active = nextValue is not null;
    }

    static string StringValue(T? value) => value is { } known ? Numbers.Write(known, "0") : "";
}

public sealed class PowerStatPanel : StatPanel<double>;

public sealed class LevelStatPanel : StatPanel<byte>;
