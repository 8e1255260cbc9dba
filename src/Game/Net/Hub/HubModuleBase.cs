namespace Game;

/// <summary>
/// A link in the chain between the features and the server. Calls go down to <see cref="Current"/>, pushes and news of
/// the connection go up to <see cref="Parent"/>; the topmost module raises them as events.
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

    /// <summary>The server has the next word.</summary>
    internal virtual bool IsWaiting => Current is { IsWaiting: true };

    /// <summary>Once a frame, before everything else.</summary>
    public virtual void Step() { }

    public virtual void OnError(string message) => ErrorInvoke(message);
    public virtual void Reconnect() => Current?.Reconnect();

    public virtual void ErrorInvoke(string message) => Top.Error?.Invoke(message);
    public virtual void MessageInvoke(string message) => Top.Message?.Invoke(message);
    public virtual void DisconnectInvoke() => Top.Disconnect?.Invoke();
    public virtual void ReconnectingInvoke(string message) => Top.Reconnecting?.Invoke(message);
    public virtual void ReconnectedInvoke() => Top.Reconnected?.Invoke();

    HubModuleBase Top => Parent?.Top ?? this;

    /// <summary>The module that was active goes on running, but nobody hears it any more.</summary>
    protected void SwitchTo(HubModuleBase module)
    {
        Current?.Parent = null;
        Current = module;
        module.Parent = this;
    }
}
