using Microsoft.AspNetCore.SignalR;

namespace Server;

/// <summary>
/// Notes that the world may have changed: after every call, disconnection and console command, and with every push but the quiet ones. It only
/// makes the <see cref="Saver"/> look sooner; a change that is not noted is saved too.
/// </summary>
public sealed class WorldActivity : IHubFilter
{
    bool isNoted;

    /// <summary>Call this after the change, or while holding the world's lock.</summary>
    internal void Note() => Volatile.Write(ref isNoted, true);

    /// <summary>Returns whether anything was noted since the last call.</summary>
    internal bool Take() => Interlocked.Exchange(ref isNoted, false);

    async ValueTask<object?> IHubFilter.InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next)
    {
        try { return await next(call); }
        finally { Note(); }
    }

    async Task IHubFilter.OnDisconnectedAsync(HubLifetimeContext hub, Exception? fault, Func<HubLifetimeContext, Exception?, Task> next)
    {
        try { await next(hub, fault); }
        finally { Note(); }
    }
}
