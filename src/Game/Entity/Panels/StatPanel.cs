namespace Game;

/// <summary>Shows a stat's current value and its value after the next upgrade. <see cref="StatPanelView"/> builds the layout.</summary>
public abstract class StatPanel<T> : GameComponent where T : struct, IFormattable
{
    internal Text currentStatValue = null!;
    internal Text nextStatValue = null!;
    internal SceneObject arrow = null!;

    /// <param name="currentValue">Null shows no value.</param>
    /// <param name="nextValue">Null when there is no further upgrade; hides the arrow.</param>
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
