namespace Game;

/// <summary>Shows a stat's current value and its value after the next upgrade. <see cref="StatPanelView"/> builds the layout.</summary>
public abstract class StatPanel<T> : GameComponent where T : struct
{
    internal Text currentStatValue = null!;
    internal Text nextStatValue = null!;
    internal SceneObject arrow = null!;

    /// <param name="currentValue">Null shows no value.</param>
    /// <param name="nextValue">Null when there is no further upgrade; hides the arrow.</param>
    public void Setup(T? currentValue, T? nextValue = null)
    {
        currentStatValue.Content = currentValue is { } current ? StringValue(current) : "";
        nextStatValue.Content = nextValue is { } next ? StringValue(next) : "";
        arrow.Active = nextValue is not null;
    }

    protected abstract string StringValue(T value);
}

public sealed class PowerStatPanel : StatPanel<double>
{
    protected override string StringValue(double value) => value.Grouped();
}

public sealed class LevelStatPanel : StatPanel<byte>
{
    protected override string StringValue(byte value) => $"{value}";
}
