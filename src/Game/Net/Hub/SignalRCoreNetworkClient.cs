using Microsoft.AspNetCore.SignalR.Protocol;

namespace Game;

/// <summary>The module that talks to the real server.</summary>
public sealed partial class SignalRCoreNetworkClient : HubModuleBase, IDisposable
{
    readonly NetworkSettings settings;
    readonly Clock clock;
    HubConnection hub;
    bool hasWarned;

    /// <summary>The path of the endpoint may be a secret, so the log holds only what stands before it.</summary>
    public SignalRCoreNetworkClient()
        : this(EVGlobal.Instance.Get<ConfigurationManager>().Get<NetworkSettings>(), EVGlobal.Instance.Get<Clock>()) =>
        Log.Info($"[{nameof(SignalRCoreNetworkClient)}] Connecting to {settings.Endpoint.GetLeftPart(UriPartial.Authority)}");

    /// <summary>Begins to connect at once.</summary>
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

    /// <summary>Also a call without a result ends only when the server has answered it.</summary>
    Task InvokeServerMethod(string methodName, object?[] arguments) => hub.Invoke<object?>(methodName, arguments);

    void OnConnected() => Connected = true;

    void OnDisconnected(Exception fault)
    {
        Connected = false;
        Log.Warning($"No connection to the server: {fault.Message}");
        if (fault is HttpRequestException { HttpRequestError: HttpRequestError.SecureConnectionError }) WarnOnce();
        DisconnectInvoke();
    }

    /// <summary>The game goes on trying, but it would look like a slow server for ever.</summary>
    void WarnOnce()
    {
        if (!hasWarned) OnError($"$REASON:{Terms.UI.NoSecureConnection.Name}$");
        hasWarned = true;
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

    /// <summary>Sees every message before it is handled. Arguments and results stay out of it, for they may be secret.</summary>
    void OnMessage(HubMessage message)
    {
        var kind = message.GetType().Name.Replace("Message", "");
        var subject = (message as InvocationMessage)?.Target ?? (message as HubInvocationMessage)?.InvocationId;
        MessageInvoke(subject is null ? $"[{kind}]" : $"[{kind}] {subject}");
        if (message is CompletionMessage { Error: { Length: > 0 } error }) OnError(error);
    }
}
