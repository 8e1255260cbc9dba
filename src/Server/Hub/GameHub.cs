using System.Runtime.CompilerServices;
using System.Text.Json;
using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Protocol;
using Microsoft.Extensions.Options;

namespace Server;

/// <summary>
/// Receives the clients' calls. The generated half has one method for each call of <see cref="IServer"/>, which takes the world's
/// lock and invokes the rule of the same name.
/// </summary>
public sealed partial class GameHub(World world, IServiceProvider services, IOptions<JsonHubProtocolOptions> json) : Hub<IClient>
{
    static readonly ConditionalWeakTable<PublicChatMessage[], RawResult> WrittenChats = [];

    public override Task OnDisconnectedAsync(Exception? fault)
    {
        lock (world.Lock)
        {
            Session.IsClosed = true;
            Rules<AbandonedGuests>().OnDisconnected(Session);
            services.GetRequiredService<Push>().LogOut(Session);
        }
        return Task.CompletedTask;
    }

    internal Session Session => (Session)(Context.Items[nameof(Session)] ??= Session.Of(Context));

    /// <summary>The logged-in player. Without one the call is refused, which makes the client reconnect and log in again.</summary>
    Player Player => Session.Player ?? throw new Refusal(ServerError.P_InvalidConnectionLK);

    T Rules<T>() where T : IRules => services.GetRequiredService<T>();

    /// <summary>Writes a rule's result down while the world is still locked, because the result may refer to live state.</summary>
    RawResult Written(object? result) => new(new(JsonSerializer.SerializeToUtf8Bytes(result, json.Value.PayloadSerializerOptions)));

    /// <summary>The public chat is long, and strangers may ask for it all the time: the same messages are written down only once.</summary>
    RawResult Written(PublicChatMessage[] chat) => WrittenChats.GetValue(chat, messages => Written((object)messages));
}
