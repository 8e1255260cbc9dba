namespace Game;

/// <summary>
/// A link in the chain between the features and the server. Calls go down to <see cref="Current"/>; pushes and connection changes go up to
/// <see cref="Parent"/>, and the topmost module raises them as events.
/// </summary>
public partial class HubModuleBase : ILocalHub
{
    public event EVEvent<string>? Error;
    public event EVEvent<string>? Message;
    public event EVEvent? Disconnect;
    public event EVEvent<string>? Reconnecting;
    public event EVEvent? Reconnected;

    public HubModuleBase? Parent { get; private set; }
    public HubModuleBase? Current { get; private set; }

    public virtual bool Connected
    {
        get => Current?.Connected ?? true;
        set { if (Current is not null) Current.Connected = value; }
    }

    /// <summary>True while the active module is connecting or has an unanswered call.</summary>
    internal virtual bool IsWaiting => Current is { IsWaiting: true };

    /// <summary>Called once per frame, before the game's other components are stepped.</summary>
    public virtual void Step() { }

    public virtual void OnError(string message) => ErrorInvoke(message);
    public virtual void Reconnect() => Current?.Reconnect();

    public virtual void ErrorInvoke(string message) => (Parent is null ? Error : Parent.ErrorInvoke)?.Invoke(message);
    public virtual void MessageInvoke(string message) => (Parent is null ? Message : Parent.MessageInvoke)?.Invoke(message);
    public virtual void DisconnectInvoke() => (Parent is null ? Disconnect : Parent.DisconnectInvoke)?.Invoke();
    public virtual void ReconnectingInvoke(string message) => (Parent is null ? Reconnecting : Parent.ReconnectingInvoke)?.Invoke(message);
    public virtual void ReconnectedInvoke() => (Parent is null ? Reconnected : Parent.ReconnectedInvoke)?.Invoke();

    /// <summary>Makes the module active. The previous module keeps running, but its events are no longer forwarded.</summary>
    protected void SwitchTo(HubModuleBase module)
    {
        Current?.Parent = null;
        Current = module;
        module.Parent = this;
    }
}
