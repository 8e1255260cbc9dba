using System.Collections.Concurrent;
using System.Diagnostics;
using Server;
using Tests;

namespace Connection;

/// <summary>
/// Does what anybody can do to a server that is open to all: guesses a password from many addresses, asks for the chat without reading it,
/// registers guests in masses, and builds a family tree thousands deep. Meanwhile the owner of that password logs in again and again.
/// </summary>
sealed class Stranger : IDisposable
{
    const string Email = "owner@example.org", Password = "odd socks 2", Home = "192.0.2.1";
    const int Guessers = 50, Readers = 50, Crowd = 100, Depth = 3000;

    readonly GameServer server;
    readonly CancellationTokenSource end = new();
    readonly ConcurrentQueue<string> faults = [];
    readonly Task[] doings;
    int addresses, depth, guesses, logins;
    double slowestLogin;

    public Stranger(GameServer server)
    {
        this.server = server;
        Task.Run(SignUpOwnerAsync).Wait();
        doings =
        [
            Repeat(LogOwnerInAsync), Repeat(DeepenTreeAsync), Repeat(RegisterCrowdAsync),
            .. Enumerable.Range(0, Guessers).Select(_ => Repeat(GuessAsync)), .. Enumerable.Range(0, Readers).Select(_ => Repeat(LeaveUnreadAsync))
        ];
    }

    public IEnumerable<string> Faults => faults;

    public override string ToString() =>
        $"{addresses} strangers, {guesses} guesses, a tree {depth} deep; the owner logged in {logins} times, after {slowestLogin:F0} ms at most";

    public void Dispose()
    {
        end.Cancel();
        Task.WaitAll(doings);
        end.Dispose();
    }

    /// <summary>The server may close a stranger's connection at any time.</summary>
    Task Repeat(Func<Task> doing) => Task.Run(async () =>
    {
        while (!end.IsCancellationRequested)
        {
            try { await doing(); }
            catch (Exception) when (doing != LogOwnerInAsync) { }
            catch (Exception fault) { faults.Enqueue($"The owner could not log in: {fault.Message}"); }
            await Task.Delay(100);
        }
    });

    /// <summary>Connects from an address that nobody has used before.</summary>
    Task<RawClient> ConnectAsync()
    {
        var number = Interlocked.Increment(ref addresses);
        return RawClient.ConnectAsync(server.Address, $"10.{number >> 16}.{(number >> 8) & 255}.{number & 255}");
    }

    async Task SignUpOwnerAsync()
    {
        using var owner = await RawClient.ConnectAsync(server.Address, Home);
        await owner.AskAsync<ReasonCode>(nameof(IServer.RegisterUser), "Owner", Email, Password, "");
    }

    async Task LogOwnerInAsync()
    {
        using var owner = await RawClient.ConnectAsync(server.Address, Home);
        var begin = Stopwatch.GetTimestamp();
        var answer = await owner.AskAsync<ReasonCode>(nameof(IServer.Authorize), Email, Password);
        slowestLogin = Math.Max(slowestLogin, Stopwatch.GetElapsedTime(begin).TotalMilliseconds);
        logins++;
        if (answer != ReasonCode.Ok) faults.Enqueue($"The owner is refused: {answer}");
    }

    async Task GuessAsync()
    {
        using var client = await ConnectAsync();
        for (var i = 0; i < 10; i++)
            if (await client.AskAsync<ReasonCode>(nameof(IServer.Authorize), Email, $"guess {Interlocked.Increment(ref guesses)}") == ReasonCode.Ok)
                faults.Enqueue("A guess was right");
    }

    async Task LeaveUnreadAsync()
    {
        using var client = await ConnectAsync();
        await client.AskAsync<string>(nameof(IServer.RegisterGuestAccount), "");
        await client.FloodAsync(nameof(IServer.GetLastPublicChatMessages), times: 200);
        await Task.Delay(TimeSpan.FromSeconds(20), end.Token);
    }

    async Task RegisterCrowdAsync() => await Task.WhenAll(Enumerable.Range(0, Crowd).Select(async _ =>
    {
        using var client = await ConnectAsync();
        for (var i = 0; i < 10; i++) await client.AskAsync<string>(nameof(IServer.RegisterGuestAccount), "");
    }));

    /// <summary>Each guest is invited by the one before, and does something, as only then it stays.</summary>
    async Task DeepenTreeAsync()
    {
        var code = "";
        while (depth < Depth && !end.IsCancellationRequested)
        {
            using var client = await ConnectAsync();
            await client.AskAsync<string>(nameof(IServer.RegisterGuestAccount), code);
            await client.AskAsync<string>(nameof(IServer.RegisterKey), "device");
            await client.AskAsync<bool>(nameof(IServer.ChangeNickname), $"Branch {depth}");
            code = $"T{await client.AskAsync<long>(nameof(IServer.WhoAmI))}";
            if (++depth % 50 == 0) await client.CallAsync(nameof(IServer.GetSuitableNodesToLink), 10);
        }
    }
}
