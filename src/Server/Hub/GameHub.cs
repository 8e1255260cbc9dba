using Microsoft.AspNetCore.SignalR;

namespace Server;

/// <summary>
/// Where the calls of the clients arrive. The other half is generated: for each call of <see cref="IServer"/> a method
/// that hands it to the rule of the same name, one call at a time.
/// </summary>
public sealed partial class GameHub(World world, IServiceProvider services) : Hub<IClient>
{
    public override Task OnDisconnectedAsync(Exception? fault)
    {
        lock (world.Gate) Rules<Registration>().Forget(Session);
        return Task.CompletedTask;
    }

    Session Session => (Session)(Context.Items[nameof(Session)] ??= new Session(Context.ConnectionId));

    /// <summary>The refusal makes the client connect and log in again.</summary>
    Player Player => Session.Player ?? throw new Refusal(ServerError.P_InvalidConnectionLK);

    T Rules<T>() where T : IRules => services.GetRequiredService<T>();

    T WithoutRule<T>(string call, T nothing) => services.GetRequiredService<CallsToCome>().Answer(call, nothing);
}
