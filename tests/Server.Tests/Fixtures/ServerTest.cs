namespace Tests;

/// <summary>Base of tests that connect the real client to the real server over a socket.</summary>
public abstract class ServerTest : IDisposable
{
    private protected readonly TestServer server = new();
    private protected readonly GameClient game;

    protected ServerTest() => game = new GameClient(server.Address);

    protected ILocalHub hub => game.Hub;

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    /// <summary>Waits for a call that the server has to refuse with this reason.</summary>
    protected void Refuses(ServerError reason, Task call)
    {
        game.WaitUntil(() => call.IsCompleted);
        Assert.Contains($"$REASON:ServerError/{reason}$", call.Exception?.InnerException?.Message);
    }
}
