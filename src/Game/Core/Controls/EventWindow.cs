namespace Game;

/// <summary>
/// A window that is opened and closed by events:
/// <c>public sealed class XMASWindow() : EventWindow&lt;XMASEvents&gt;((e, open) => e.Open += open, (e, close) => e.Close += close);</c>
/// Override <see cref="Open"/> to fill in its content.
/// </summary>
public abstract class EventWindow<TEvents>(Action<TEvents, EVEvent> openOn, Action<TEvents, EVEvent> closeOn) : GameComponent
    where TEvents : class, IEventProvider, new()
{
    protected WindowElement element => field ??= Owner.Get<WindowElement>();

    protected override void Created()
    {
        openOn(Events<TEvents>(), Open);
        closeOn(Events<TEvents>(), Close);
    }

    /// <summary>Shows the window in front of its siblings.</summary>
    protected virtual void Open()
    {
        Owner.SiblingIndex = int.MaxValue;
        element.Show();
    }

    protected virtual void Close() => element.Hide();
}

/// <summary>An event window whose open event carries the value to show, such as an item.</summary>
public abstract class EventWindow<TEvents, TShown>(Action<TEvents, EVEvent<TShown>> openOn, Action<TEvents, EVEvent> closeOn)
    : EventWindow<TEvents>((_, _) => { }, closeOn) where TEvents : class, IEventProvider, new()
{
    protected override void Created()
    {
        base.Created();
        openOn(Events<TEvents>(), Open);
    }

    protected virtual void Open(TShown shown) => Open();
}
