using Microsoft.AspNetCore.SignalR;

namespace Game;

/// <summary>
/// A hub connection that reconnects automatically and ensures that every call completes or fails. Main thread only: incoming messages are
/// handled in order during <see cref="Step"/>. It stands in for the SignalR library's class of this name, which can return the answer to a call
/// before it has handled the pushes that the server sent earlier.
/// </summary>
public sealed class HubConnection(Uri address, int pingInterval, Clock clock)
{
    /// <summary>Seconds before each reconnect attempt. If the last attempt fails, <see cref="Failed"/> is called.</summary>
    static readonly int[] ReconnectDelays = [0, 2, 10, 30];

    /// <summary>Seconds without a message after which the connection counts as lost. The server sends one at least every 15 seconds.</summary>
    const int ServerTimeout = 30;

    readonly Dictionary<string, PushHandler> pushes = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, PendingCall> pendingCalls = [];

    /// <summary>Known from the first step on: the connection may be made on another thread, while the game is built.</summary>
    int? mainThread;

    HubSocket? socket;
    bool isOpen;
    bool wasOpen;
    int attempt = ReconnectDelays.Length;
    double nextAttempt = double.PositiveInfinity;
    double lastReceived;
    double nextPing;
    int lastId;

    public required Action Connected { get; init; }
    public required Action<string> Reconnecting { get; init; }
    public required Action Reconnected { get; init; }
    public required Action<Exception> Failed { get; init; }

    /// <summary>Called for every incoming message before it is handled.</summary>
    public required Action<ServerMessage> Received { get; init; }

    /// <summary>True while the socket is opening or a call is unanswered.</summary>
    internal bool IsWaiting => socket is not null && (!isOpen || pendingCalls.Count > 0);

    public void On(string push, Type[] parameters, Func<object?[], Task> handler) => pushes.Add(push, new(push, parameters, handler));

    public void Open()
    {
        lastReceived = clock.RealTime;
        socket = new HubSocket(address);
    }

    /// <summary>Closes the connection and fails its pending calls. No callbacks are called afterwards.</summary>
    public void Close()
    {
        nextAttempt = double.PositiveInfinity;
        DropSocket();
        FailPendingCalls();
    }

    /// <summary>Handles incoming messages, pings and reconnect attempts. Call once per frame.</summary>
    public void Step()
    {
        mainThread ??= Environment.CurrentManagedThreadId;
        if (socket is null && clock.RealTime >= nextAttempt) Open();
        if (socket is not { } current) return;
        try { Poll(current); }
        catch (Exception fault) when (current == socket) { OnSocketFailed(fault); }
    }

    public async Task<T> Invoke<T>(string method, object?[] arguments)
    {
        if (mainThread is { } main && main != Environment.CurrentManagedThreadId)
            throw new InvalidOperationException($"{method} was called outside the main thread");
        if (!isOpen) throw new ConnectionLostException($"{method}: not connected");
        var (id, call) = ($"{++lastId}", new PendingCall(method, typeof(T)));
        socket!.SendInvocation(id, method, arguments);
        pendingCalls.Add(id, call);
        return (T)(await call.Answer.Task)!;
    }

    /// <summary>The name of the pending call that the message answers; null if there is none.</summary>
    public string? MethodAnsweredBy(ServerMessage message) =>
        message is { Type: MessageKind.Completion, InvocationId: { } id } ? pendingCalls.GetValueOrDefault(id)?.Method : null;

    void Poll(HubSocket current)
    {
        if (!isOpen && current.IsOpen) OnOpened();
        while (isOpen && current == socket && current.TryRead(out var message)) Handle(message);
        if (current != socket) return; // a message handler has closed the connection

        if (clock.RealTime > lastReceived + ServerTimeout) throw new TimeoutException("the server is silent");
        if (!isOpen || clock.RealTime < nextPing) return;
        current.SendPing();
        nextPing = clock.RealTime + pingInterval;
    }

    void OnOpened()
    {
        var callback = wasOpen ? Reconnected : Connected;
        isOpen = wasOpen = true;
        InvokeSafely(callback);
    }

    void Handle(ServerMessage message)
    {
        lastReceived = clock.RealTime;
        InvokeSafely(() => Received(message));
        switch (message)
        {
            case { Type: MessageKind.Completion, InvocationId: { } id } when pendingCalls.Remove(id, out var call):
                call.End(message);
                break;
            case { Type: MessageKind.Invocation, Target: { } push } when pushes.TryGetValue(push, out var handler):
                _ = handler.RaiseAsync(message.Arguments);
                break;
            case { Type: MessageKind.Close } when isOpen:
                throw new HubException(message.ErrorText ?? "the server has said goodbye");
        }
    }

    /// <summary>Schedules the next reconnect attempt, if any is left. A connection that never opened is not retried.</summary>
    void OnSocketFailed(Exception fault)
    {
        var wasConnected = isOpen;
        if (wasConnected) attempt = 0;
        var isLastAttempt = attempt == ReconnectDelays.Length;
        nextAttempt = isLastAttempt ? double.PositiveInfinity : clock.RealTime + ReconnectDelays[attempt++];
        DropSocket();

        if (wasConnected) InvokeSafely(() => Reconnecting(fault.Message));
        else if (isLastAttempt) InvokeSafely(() => Failed(fault));
        else Log.Info($"The server is not back yet: {fault.Message}");
        FailPendingCalls();
    }

    /// <summary>Logs an exception from the callback, so that it cannot break the connection.</summary>
    static void InvokeSafely(Action callback)
    {
        try { callback(); }
        catch (Exception fault) { Log.Error("Connection callback", fault); }
    }

    void DropSocket()
    {
        socket?.Dispose();
        socket = null;
        isOpen = false;
    }

    void FailPendingCalls()
    {
        var unanswered = pendingCalls.Values.ToList();
        pendingCalls.Clear();
        foreach (var call in unanswered) call.Fail(new ConnectionLostException("The connection was lost"));
    }
}
