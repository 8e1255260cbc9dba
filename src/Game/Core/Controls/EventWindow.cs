namespace Game;

/// <summary>
/// A window that comes and goes by events:
/// <c>public sealed class XMASWindow() : EventWindow&lt;XMASEvents&gt;((xmas, open) => xmas.Open += open, (xmas, close) => xmas.Close += close);</c>
/// One that has something to show fills itself in <see cref="Open"/>.
/// </summary>
public abstract class EventWindow<TEvents>(Action<TEvents, EVEvent> openOn, Action<TEvents, EVEvent> closeOn) : GameComponent
    where TEvents : class, IEventProvider, new()
{
    protected WindowElement Element => field ??= Owner.Get<WindowElement>();

    protected override void Created()
    {
        openOn(Events<TEvents>(), Open);
        closeOn(Events<TEvents>(), Close);
    }

    /// <summary>What opens last lies in front.</summary>
    protected virtual void Open()
    {
        Owner.SiblingIndex = int.MaxValue;
        Element.Show();
    }

    protected virtual void Close() => Element.Hide();
}

/// <summary>The same for a window that opens with something to show, such as an item.</summary>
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
