using Microsoft.AspNetCore.SignalR;
using Microsoft.Extensions.DependencyInjection;
using Server;

namespace Tests;

public sealed class SlowCallTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("server").FullName;
    readonly Hashing hashing = new();
    readonly GameServer server;

    public SlowCallTests()
    {
        var setup = new ServerSetup
        {
            SendEmail = _ => { },
            ConfigureServices = services => services.Configure<HubOptions>(hub => hub.AddFilter(hashing))
        };
        server = Task.Run(() => GameServer.StartAsync(Path.Combine(folder, "world.json"), setup)).GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        hashing.End.Set();
        Task.Run(() => server.DisposeAsync().AsTask()).GetAwaiter().GetResult();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void However_many_register_at_once_few_are_hashed_and_the_threads_of_other_calls_stay_free()
    {
        using var game = new GameClient(server.Address);
        var crowd = Enumerable.Range(0, SlowCalls.AtOnce + 12).Select(_ => game.ConnectAnother()).ToList();

        var answers = crowd.Select((hub, i) => hub.RegisterUser("Fennel", $"fennel{i}@example.org", "third bubble 3", "")).ToList();
        game.WaitUntil(() => hashing.Count == SlowCalls.AtOnce);
        game.Wait(game.Hub.WhoAmI());
        Assert.DoesNotContain(answers, answer => answer.IsCompleted);

        hashing.End.Set();
        Assert.All(answers, answer => Assert.Equal(ReasonCode.Ok, game.Wait(answer)));
        Assert.Equal((SlowCalls.AtOnce, false), (hashing.MostAtOnce, hashing.TookPoolThread));
    }

    /// <summary>Stands for hashing that takes until the test ends it.</summary>
    sealed class Hashing : IHubFilter
    {
        readonly Lock counting = new();

        public ManualResetEventSlim End { get; } = new();
        public int Count { get; private set; }
        public int MostAtOnce { get; private set; }
        public bool TookPoolThread { get; private set; }

        public async ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next)
        {
            if (call.HubMethodName != nameof(IServer.RegisterUser)) return await next(call);
            lock (counting) (MostAtOnce, TookPoolThread) = (Math.Max(MostAtOnce, ++Count), TookPoolThread || Thread.CurrentThread.IsThreadPoolThread);
            End.Wait();
            try { return await next(call); }
            finally { lock (counting) Count--; }
        }
    }
}
