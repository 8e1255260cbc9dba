namespace Game;

/// <summary>The hub module that communicates with the server over the network.</summary>
public sealed partial class SignalRCoreNetworkClient : HubModuleBase, IDisposable
{
    readonly NetworkSettings settings;
    readonly Clock clock;
    HubConnection hub;
    bool hasReportedTlsError;

    /// <summary>Connects with the configured settings. The endpoint's path is not logged, because it may be a secret.</summary>
    public SignalRCoreNetworkClient()
        : this(EVGlobal.Instance.Get<ConfigurationManager>().Get<NetworkSettings>(), EVGlobal.Instance.Get<Clock>()) =>
        Log.Info($"[{nameof(SignalRCoreNetworkClient)}] Connecting to {settings.Endpoint.GetLeftPart(UriPartial.Authority)}");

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

    public void Dispose() => hub.Close();

    HubConnection CreateConnection()
    {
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

    void OnConnected() => Connected = true;

    void OnDisconnected(Exception fault)
    {
        Connected = false;
        Log.Warning($"No connection to the server: {fault.Message}");
        if (fault is HttpRequestException { HttpRequestError: HttpRequestError.SecureConnectionError }) ReportTlsErrorOnce();
        DisconnectInvoke();
    }

    /// <summary>Shows the TLS error to the player once; otherwise the endless retries would look like a slow server.</summary>
    void ReportTlsErrorOnce()
    {
        if (!hasReportedTlsError) OnError($"$REASON:{Terms.UI.NoSecureConnection.Name}$");
        hasReportedTlsError = true;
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
        ReconnectedInvoke();
    }

    /// <summary>Raises the Message event without arguments or results, which may be secret, and the Error event for a failed call.</summary>
    void OnMessage(ServerMessage message)
    {
        MessageInvoke($"{message}");
        if (message is { Type: MessageKind.Completion, ErrorText: { } error }) OnError(error);
    }
}
