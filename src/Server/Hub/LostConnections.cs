using Microsoft.AspNetCore.SignalR;

namespace Server;

/// <summary>Skips the calls that still wait when a connection breaks. There can be thousands, and nobody hears the answers.</summary>
sealed class LostConnections : IHubFilter
{
    public ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next) =>
        call.Context.GetHttpContext()?.RequestAborted.IsCancellationRequested == true ? throw new Refusal(ServerError.P_InvalidConnectionLK) : next(call);
}
