using System.Reflection;
using Microsoft.AspNetCore.SignalR;

namespace Server;

/// <summary>
/// Runs the calls of <see cref="SlowAttribute"/> rules a few at a time, each on a thread of its own. All others are answered at once then,
/// however many players log in or register. Whoever logs in from a known address does not wait behind strangers, nor anybody behind the many
/// connections of one other address.
/// </summary>
sealed class SlowCalls(World world) : IHubFilter
{
    static readonly HashSet<string> Names =
        [.. GameHub.RuleClasses.SelectMany(type => type.GetMethods()).Where(rule => rule.IsDefined(typeof(SlowAttribute))).Select(rule => rule.Name)];

    internal static readonly int AtOnce = Math.Max(1, Environment.ProcessorCount / 2);

    readonly FairTurns strangersTurns = new(AtOnce), ownersTurns = new(AtOnce);

    public async ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next)
    {
        if (!Names.Contains(call.HubMethodName)) return await next(call);
        var turns = IsOwner(call) ? ownersTurns : strangersTurns;
        await turns.WaitAsync(call.Hub is GameHub hub ? hub.Session.Address : "");
        try
        {
            if (call.Context.ConnectionAborted.IsCancellationRequested) return null; // without an exception, as in LostConnections
            return await Task.Factory.StartNew(
                () => next(call).AsTask(), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default).Unwrap();
        }
        finally { turns.Release(); }
    }

    bool IsOwner(HubInvocationContext call)
    {
        if (call is not { HubMethodName: nameof(IServer.Authorize), HubMethodArguments: [string email, ..], Hub: GameHub hub }) return false;
        lock (world.Lock) return world.Player(email)?.Login.IsHome(hub.Session.Address) == true;
    }
}
