using System.Text.Json;
using Microsoft.AspNetCore.SignalR;
using Microsoft.Extensions.DependencyInjection;
using Server;

namespace Tests;

/// <summary>Fails any test in which a refused call has changed the world.</summary>
sealed class RefusalsChangeNothing : IHubFilter
{
    readonly List<string> violations = [];

    public void Watch(IServiceCollection server) => server.Configure<HubOptions>(hub => hub.AddFilter(this));

    /// <summary>Rules are synchronous, so the world can be compared as soon as the call returns.</summary>
    public ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next)
    {
        if (call.HubMethodName == nameof(IServer.WhoAmI)) return next(call); // the playtester's echo, twice a second
        var world = call.ServiceProvider.GetRequiredService<World>();
        lock (world.Lock)
        {
            var before = JsonSerializer.Serialize(world);
            try
            {
                return new(next(call).AsTask().GetAwaiter().GetResult());
            }
            catch (Refusal) when (JsonSerializer.Serialize(world) is var after && after != before)
            {
                violations.Add($"{call.HubMethodName} was refused and has changed something all the same:\n{before}\n{after}");
                throw;
            }
        }
    }

    public void AssertNoViolations() => Assert.Empty(violations);
}
