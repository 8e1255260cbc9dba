using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.SignalR;
using Microsoft.Extensions.DependencyInjection;
using Server;

namespace Tests;

/// <summary>Clients that read late or never. What waits for them must neither hold the server up nor change meanwhile.</summary>
public sealed class SlowReaderTests : IDisposable
{
    /// <summary>Long pushes fill the machine's buffers soon, so that the later ones wait in the server.</summary>
    const int Length = 1 << 16, MostWaiting = PushDelivery.MostWaiting / Length;

    readonly LastAnswer lastAnswer = new();
    readonly TestServer server;
    readonly GameClient game;
    readonly (string Login, string Key) account;

    public SlowReaderTests()
    {
        server = new(services => services
            .Configure<KestrelServerOptions>(kestrel => kestrel.Limits.MinResponseDataRate = null) // would end a silent connection after some seconds
            .Configure<HubOptions>(hub => hub.AddFilter(new LateAnswers()))
            .Configure<HubOptions>(hub => hub.AddFilter(lastAnswer)));
        game = new(server.Address);
        account = game.RegisterGuest(game.Hub);
    }

    [Fact]
    public void A_push_reaches_slow_readers_while_a_rule_is_at_work_and_tells_the_state_of_its_own_time()
    {
        using RawClient first = LogInAgain(), second = LogInAgain();
        ApplyRule(world =>
        {
            var player = world.Players[0];
            for (var i = 2; i < MostWaiting; i++) PushMuch(player);
            player.Data.Balance.Ingame = 123;
            server.Service<Push>().To(player).OnMoneyBalanceChanged(player.Data.Balance);
            player.Data.Balance.Ingame = 456;

            Assert.Contains("\"Ingame\":123", ReadUntil("\"Ingame\":", first));
            Assert.Contains("\"Ingame\":123", ReadUntil("\"Ingame\":", second));
        });
    }

    [Fact]
    public void An_answer_tells_the_state_at_the_end_of_its_rule()
    {
        var me = game.Wait(game.Hub.WhoAmI());
        Assert.Equal((byte)1, game.Wait(game.Hub.GetAccountsData([me]))[0].Level);
    }

    [Fact]
    public void Who_reads_nothing_is_disconnected_and_the_others_play_on()
    {
        var (neighbour, heard) = (game.ConnectAnother(), 0);
        neighbour.EvtOnNicknameChanged += (_, _) => heard++;
        game.RegisterGuest(neighbour);
        using var silent = LogInAgain();
        game.Wait(game.Hub.Logout());

        for (var i = 0; i < 5 * MostWaiting; i++)
        {
            ApplyRule(world => world.Players.ToList().ForEach(PushMuch));
            game.Wait(neighbour.WhoAmI());
        }
        game.WaitUntil(() => !IsOnline());
        Assert.Equal(5 * MostWaiting, heard);

        using var again = LogInAgain();
        Assert.True(IsOnline());
    }

    [Fact]
    public void What_a_client_has_still_asked_for_when_its_connection_breaks_is_not_computed()
    {
        game.Wait(game.Hub.Logout());
        using var silent = LogInAgain();
        game.Wait(Task.Run(() => silent.FloodAsync(nameof(IServer.GetLastPublicChatMessages), times: 20)));
        game.WaitUntil(() => !IsOnline());
        Assert.Equal(1, lastAnswer.Calls);
    }

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    /// <summary>A further connection of the player's, which reads only when the test says so.</summary>
    RawClient LogInAgain() => Task.Run(async () =>
    {
        var client = await RawClient.ConnectAsync(server.Address);
        await client.AskAsync<ReasonCode>(nameof(IServer.AuthorizeKey), account.Login, "device", account.Key);
        return client;
    }).GetAwaiter().GetResult();

    static string ReadUntil(string text, RawClient client) => Task.Run(() => client.ReadUntilAsync(text)).GetAwaiter().GetResult();

    bool IsOnline()
    {
        var isOnline = false;
        server.Change(world => isOnline = server.Service<Push>().IsOnline(world.Players[0]));
        return isOnline;
    }

    /// <summary>Runs on the thread pool, as rules do: what the server sends later must not wait for the test's thread.</summary>
    void ApplyRule(Action<World> rule) => Task.Run(() => server.Change(rule)).GetAwaiter().GetResult();

    void PushMuch(Player player) => server.Service<Push>().To(player).OnNicknameChanged(player.Data.Id, new('x', Length));

    /// <summary>Lets the world change between the end of a rule and the sending of its answer.</summary>
    sealed class LateAnswers : IHubFilter
    {
        public async ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next)
        {
            var answer = await next(call);
            var world = call.ServiceProvider.GetRequiredService<World>();
            if (call.HubMethodName == nameof(IServer.GetAccountsData))
                lock (world.Lock) world.Players[0].Data.Level = 9;
            return answer;
        }
    }

    /// <summary>Breaks the connection of whoever asks for the chat.</summary>
    sealed class LastAnswer : IHubFilter
    {
        public int Calls { get; private set; }

        public async ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next)
        {
            if (call.HubMethodName != nameof(IServer.GetLastPublicChatMessages)) return await next(call);
            Calls++;
            var http = call.Context.GetHttpContext()!;
            http.Abort();
            await Task.Delay(Timeout.Infinite, http.RequestAborted).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            return null;
        }
    }
}
