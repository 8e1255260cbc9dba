namespace Game;

/// <summary>The hub module that communicates with the server over the network.</summary>
public sealed partial class SignalRCoreNetworkClient : HubModuleBase, IDisposable
{
    readonly NetworkSettings settings;
    readonly Clock clock;
    HubConnection hub;
    bool hasExplainedFault;

    /// <summary>Connects with the configured settings.</summary>
    public SignalRCoreNetworkClient()
        : this(EVGlobal.Instance.Get<ConfigurationManager>().Get<NetworkSettings>(), EVGlobal.Instance.Get<Clock>()) { }

    /// <summary>Starts connecting immediately.</summary>
    public SignalRCoreNetworkClient(NetworkSettings settings, Clock clock)
    {
        (this.settings, this.clock) = (settings, clock);
        hub = CreateConnection();
    }

    public override bool Connected { get; set; }

    internal override bool IsWaiting => hub.IsWaiting;

    public override void Step() => hub.Step();

    public override void Reconnect()
    {
        Connected = false;
        hub.Close();
        hub = CreateConnection();
    }

    /// <summary>Logs a warning, not an error, because refusals such as too few coins are part of normal play.</summary>
    public override void OnError(string message)
    {
        Log.Warning(message);
        base.OnError(message);
    }

    public void Dispose() => hub.Close();

    /// <summary>The endpoint's path is not logged, because it may be a secret.</summary>
    HubConnection CreateConnection()
    {
        Log.Info($"[{nameof(SignalRCoreNetworkClient)}] Connecting to {settings.Endpoint.GetLeftPart(UriPartial.Authority)}");
        var connection = new HubConnection(settings.Endpoint, settings.PingInterval, clock)
        {
            Connected = OnConnected,
            Failed = OnDisconnected,
            Received = OnMessage,
            Reconnecting = OnReconnecting,
            Reconnected = OnReconnected,
        };
        MapHandlers(connection);
        connection.Open();
        return connection;
    }

    Task<T> InvokeServerMethod<T>(string methodName, object?[] arguments) => hub.Invoke<T>(methodName, arguments);

    /// <summary>Completes only when the server has answered, even though the call has no result.</summary>
    Task<object?> InvokeServerMethod(string methodName, object?[] arguments) => hub.Invoke<object?>(methodName, arguments);

    void OnConnected()
    {
        Connected = true;
        Log.Info($"[{nameof(SignalRCoreNetworkClient)}.{nameof(OnConnected)}] Connected {clock.Time:0.###}");
    }

    void OnDisconnected(Exception fault)
    {
        Connected = false;
        Log.Warning($"No connection to the server: {ConnectionFaults.Describe(fault)}");
        if (ConnectionFaults.Explain(fault) is { } reason) ExplainOnce(reason);
        DisconnectInvoke();
    }

    /// <summary>Otherwise the endless retries would look like a slow server.</summary>
    void ExplainOnce(Term reason)
    {
        if (!hasExplainedFault) OnError($"$REASON:{reason.Name}$");
        hasExplainedFault = true;
    }

    void OnReconnecting(string reason)
    {
        Connected = false;
        Log.Warning($"Reconnecting because of {reason}");
        ReconnectingInvoke(reason);
    }

    void OnReconnected()
    {
        Connected = true;
        Log.Info($"Reconnected {clock.Time:0.###}");
        ReconnectedInvoke();
    }

    /// <summary>Logs and raises the message without arguments or results, which may be secret. Then reports its error text.</summary>
    void OnMessage(ServerMessage message)
    {
        if (!IsKeepAlive(message)) Log.Info($"Message {message.Target}: {message with { Target = null }}");
        MessageInvoke($"{message}");
        if (message.ErrorText is { } error && !IsTechnicalClose(message)) OnError(error);
    }

    /// <summary>Pings and answers to the probe of <see cref="Reconnector"/> arrive every few seconds, and would flood the log.</summary>
    bool IsKeepAlive(ServerMessage message) => message.Type == MessageKind.Ping || hub.MethodAnsweredBy(message) == nameof(WhoAmI);

    /// <summary>A close message without a reason key, such as after a timeout. The player need not see it: the client reconnects.</summary>
    static bool IsTechnicalClose(ServerMessage message) =>
        message.Type == MessageKind.Close && LocalizationParser.GetServerErrorString(message.ErrorText) == "";
}
