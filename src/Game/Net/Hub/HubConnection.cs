using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Protocol;

namespace Game;

/// <summary>
/// A connection to the hub that comes back by itself after a loss and gives every call an end. It lives on the main
/// thread and moves only in its steps: all that has arrived by then is handled, one message after another.
/// </summary>
public sealed class HubConnection(Uri address, int pingInterval, Clock clock) : IInvocationBinder
{
    /// <summary>Seconds before each attempt to come back. After the last one the connection has failed.</summary>
    static readonly int[] ReconnectDelays = [0, 2, 10, 30];

    /// <summary>In seconds. The server says something at least every 15.</summary>
    const int LongestSilence = 30;

    readonly Dictionary<string, PushHandler> pushes = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, PendingCall> pendingCalls = [];
    readonly int mainThread = Environment.CurrentManagedThreadId;
    HubSocket? socket;
    bool isOpen;
    bool wasOpen;
    int attempt = ReconnectDelays.Length;
    double nextAttempt = double.PositiveInfinity;
    double lastHeard;
    double nextPing;
    int lastId;

    public required Action Connected { get; init; }
    public required Action<string> Reconnecting { get; init; }
    public required Action Reconnected { get; init; }
    public required Action<Exception> Failed { get; init; }

    /// <summary>Sees every message before it is handled.</summary>
    public required Action<HubMessage> Received { get; init; }

    /// <summary>The server has the next word: it is opening the door, or owes an answer.</summary>
    internal bool IsWaiting => socket is not null && (!isOpen || pendingCalls.Count > 0);

    public void On(string push, Type[] parameters, Func<object?[], Task> handler) => pushes.Add(push, new(push, parameters, handler));

    public void Open()
    {
        lastHeard = clock.RealTime;
        socket = new HubSocket(address);
    }

    /// <summary>Nothing is heard of this connection afterwards, except that its pending calls fail.</summary>
    public void Close()
    {
        nextAttempt = double.PositiveInfinity;
        DropSocket();
        FailPendingCalls();
    }

    /// <summary>Once a frame.</summary>
    public void Step()
    {
        if (socket is null && clock.RealTime >= nextAttempt) Open();
        if (socket is not { } current) return;
        try { Listen(current); }
        catch (Exception fault) when (current == socket) { Lose(fault); }
    }

    public async Task<T> Invoke<T>(string method, object?[] arguments)
    {
        if (Environment.CurrentManagedThreadId != mainThread) throw new InvalidOperationException($"{method} was called outside the main thread");
        if (!isOpen) throw new ConnectionLostException($"{method}: not connected");
        var (id, call) = ($"{++lastId}", new PendingCall(typeof(T)));
        socket!.Send(new InvocationMessage(id, method, arguments));
        pendingCalls.Add(id, call);
        return (T)(await call.Answer.Task)!;
    }

    void Listen(HubSocket current)
    {
        if (!isOpen && current.IsOpen) Welcome();
        while (isOpen && current == socket && current.TryRead(this, out var message)) Handle(message);
        if (current != socket) return; // somebody has closed the connection because of what he heard

        if (clock.RealTime > lastHeard + LongestSilence) throw new TimeoutException("the server is silent");
        if (!isOpen || clock.RealTime < nextPing) return;
        current.Send(PingMessage.Instance);
        nextPing = clock.RealTime + pingInterval;
    }

    void Welcome()
    {
        var news = wasOpen ? Reconnected : Connected;
        isOpen = wasOpen = true;
        Tell(news);
    }

    void Handle(HubMessage message)
    {
        lastHeard = clock.RealTime;
        Tell(() => Received(message));
        switch (message)
        {
            case CompletionMessage answer when pendingCalls.Remove(answer.InvocationId!, out var call):
                call.End(answer);
                break;
            case InvocationMessage push when pushes.TryGetValue(push.Target, out var handler):
                _ = handler.RaiseAsync(push.Arguments);
                break;
            case InvocationBindingFailureMessage push when pushes.TryGetValue(push.Target, out var handler):
                if (handler.Parameters.Length == 0) _ = handler.RaiseAsync([]);
                else Log.Warning($"Push {push.Target} is dropped: {push.BindingFailure.SourceException.Message}");
                break;
            case CloseMessage farewell when isOpen:
                throw new HubException(farewell.Error ?? "the server has said goodbye");
        }
    }

    /// <summary>A line that was open has several attempts to come back, one that never was has none.</summary>
    void Lose(Exception fault)
    {
        var isLoss = isOpen;
        if (isLoss) attempt = 0;
        var isOver = attempt == ReconnectDelays.Length;
        nextAttempt = isOver ? double.PositiveInfinity : clock.RealTime + ReconnectDelays[attempt++];
        DropSocket();

        if (isLoss) Tell(() => Reconnecting(fault.Message));
        else if (isOver) Tell(() => Failed(fault));
        else Log.Info($"The server is not back yet: {fault.Message}");
        FailPendingCalls();
    }

    /// <summary>A fault in whoever listens must not cost the connection.</summary>
    static void Tell(Action news)
    {
        try { news(); }
        catch (Exception fault) { Log.Error("News of the connection", fault); }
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

    IReadOnlyList<Type> IInvocationBinder.GetParameterTypes(string push) =>
        pushes.TryGetValue(push, out var handler) ? handler.Parameters : [];

    Type IInvocationBinder.GetReturnType(string id) =>
        pendingCalls.TryGetValue(id, out var call) ? call.ResultType : typeof(object);

    Type IInvocationBinder.GetStreamItemType(string id) => throw new NotSupportedException();
}
