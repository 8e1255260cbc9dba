using Microsoft.AspNetCore.SignalR;

namespace Tests;

/// <summary>What a cut connection loses of a call.</summary>
public enum Lost
{
    Call,

    /// <summary>The pushes and the answer.</summary>
    Replies,

    /// <summary>
    /// As <see cref="Replies"/>, and the server handles the disconnect before it runs the call. No other call may be queued behind it, because
    /// the server does not notice a disconnect while one is.
    /// </summary>
    Session,

    /// <summary>Only the answer: the pushes have arrived.</summary>
    Answer,
}

/// <summary>Cuts the connection at an exact point of one call. The call waits on the server until the cut is made, so timing plays no part.</summary>
sealed class CallCutter : IHubFilter
{
    readonly TaskCompletionSource accountArrived = new(TaskCreationOptions.RunContinuationsAsynchronously);
    readonly TaskCompletionSource disconnected = new(TaskCreationOptions.RunContinuationsAsynchronously);
    Plan? plan;
    string? cutConnection;
    volatile bool isDone;

    /// <summary>True once the connection is cut and the server has finished with the call.</summary>
    public bool IsDone => isDone;

    /// <summary>Cuts at the next call of this name. <see cref="Lost.Answer"/> needs a call that pushes the account.</summary>
    public void CutAt(string call, Lost lost, FaultyProxy proxy)
    {
        isDone = false;
        Volatile.Write(ref plan, new(call, lost, proxy));
    }

    /// <summary>Call it when the game has handled the push with the account.</summary>
    public void OnAccountArrived() => accountArrived.TrySetResult();

    public async ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next)
    {
        if (Volatile.Read(ref plan) is not { } cut || cut.Call != call.HubMethodName) return await next(call);
        (plan, cutConnection) = (null, call.Context.ConnectionId);
        if (cut.Lost == Lost.Answer)
        {
            await next(call);
            await accountArrived.Task;
        }
        cut.Proxy.SetState(FaultyProxy.State.Cut);
        if (cut.Lost == Lost.Session) await disconnected.Task;
        try { return cut.Lost is Lost.Replies or Lost.Session ? await next(call) : null; }
        finally { isDone = true; } // also after a refusal: a closed connection is logged out
    }

    public async Task OnDisconnectedAsync(HubLifetimeContext context, Exception? exception, Func<HubLifetimeContext, Exception?, Task> next)
    {
        await next(context, exception);
        if (context.Context.ConnectionId == cutConnection) disconnected.TrySetResult();
    }

    sealed record Plan(string Call, Lost Lost, FaultyProxy Proxy);
}
