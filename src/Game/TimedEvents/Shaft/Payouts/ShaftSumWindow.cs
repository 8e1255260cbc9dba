namespace Game;

/// <summary>A festive window of the shaft that tells a sum of gems. A logout closes it.</summary>
public abstract class ShaftSumWindow(
    Action<ShaftEventInterfaceEvents, EVEvent> openOn, Action<ShaftEventInterfaceEvents, EVEvent> closeOn)
    : EventWindow<ShaftEventInterfaceEvents>(openOn, closeOn)
{
    protected override void Created()
    {
        base.Created();
        Events<SystemEvents>().AccountDataUnavailable += LoggedOut;
    }

    protected override void Open()
    {
        if (Element.IsVisible) return;
        base.Open();
        Events<RayAnimatorEvents>().Start?.Invoke();
    }

    protected override void Close()
    {
        if (!Element.IsVisible) return;
        Events<RayAnimatorEvents>().Stop?.Invoke();
        base.Close();
    }

    protected virtual void LoggedOut() => Close();

    /// <param name="message">{0} becomes the sum.</param>
    /// <param name="format">The number format of the gems.</param>
    protected static Term Show(UIGenericDataControlBlock block, Term message, MultiCurrency sum, string format)
    {
        var text = message.With(sum.ControlFormat(format));
        block.Setup(text, new() { diamondFormat = format, coinFormat = format, truncateValue = false });
        return text;
    }
}
