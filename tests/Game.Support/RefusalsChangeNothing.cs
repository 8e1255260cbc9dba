using System.Text.Json;
using Microsoft.AspNetCore.SignalR;
using Microsoft.Extensions.DependencyInjection;
using Server;

namespace Tests;

/// <summary>Compares the world before and after every refused call of every test; no test has to think of it.</summary>
sealed class RefusalsChangeNothing : IHubFilter
{
    readonly List<string> lies = [];

    public bool IsAwake { get; set; } = true;

    public void Watch(IServiceCollection server) => server.Configure<HubOptions>(hub => hub.AddFilter(this));

    /// <summary>Rules never wait: when the call returns, all has been done that will be.</summary>
    public ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next)
    {
        if (!IsAwake) return next(call);
        var world = call.ServiceProvider.GetRequiredService<World>();
        lock (world.Gate)
        {
            var before = JsonSerializer.Serialize(world);
            try
            {
                return new(next(call).AsTask().GetAwaiter().GetResult());
            }
            catch (Refusal) when (JsonSerializer.Serialize(world) is var after && after != before)
            {
                lies.Add($"{call.HubMethodName} was refused and has changed something all the same:\n{before}\n{after}");
                throw;
            }
        }
    }

    public void Testify() => Assert.Empty(lies);
}
