using Microsoft.AspNetCore.SignalR;

namespace Server;

/// <summary>
/// Skips the calls that still wait when a connection breaks. There can be thousands, and nobody hears the answers. So they get an empty one:
/// that many exceptions would hold all others up for seconds.
/// </summary>
sealed class LostConnections : IHubFilter
{
    public ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next) =>
        call.Context.GetHttpContext()?.RequestAborted.IsCancellationRequested == true ? default : next(call);
}
