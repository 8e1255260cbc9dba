using Connection;
using DisconnectFight;
using Server;

const string Usage = """
    Connection [players] [seconds]   load test of the server: 100 players chat for 60 seconds, or up to 500 for up to 600
    Connection watch                 one connection in a window, to see it drop and return
    Connection watch <address>       the same with another server, such as http://127.0.0.1:23233/api

    DisconnectTesterSettings.json says which account the watched connection uses, and how it calls.
    """;

var folder = Directory.CreateTempSubdirectory("connection");
try
{
    return args switch
    {
        [] => Talk(players: 100, seconds: 60),
        [var players] when int.TryParse(players, out var count) => Talk(count, seconds: 60),
        [var players, var seconds] when int.TryParse(players, out var count) && int.TryParse(seconds, out var time) => Talk(count, time),
        ["watch"] => WithOwnServer(Watch),
        ["watch", var server] when Uri.TryCreate(server, UriKind.Absolute, out var address) && address.Scheme is "http" or "https" => Watch(address),
        _ => ShowUsage()
    };
}
finally
{
    folder.Delete(recursive: true);
}

int Talk(int players, int seconds) => WithOwnServer(address =>
{
    Log.ConsoleLevel = LogLevel.Warning; // every client logs every chat line that it receives
    using var crowd = new Crowd(new NetworkSettings().UseServer(address), Math.Clamp(players, 1, 500));
    return crowd.Talk(Math.Clamp(seconds, 1, 600)) ? 0 : 1;
});

int Watch(Uri address)
{
    try
    {
        using var window = new GameWindow("Connection", Painter.Processor);
        window.Run(() => new Scene(new Display()).Load(Kit.Box("Harness")
        [
            GameScene.Services(new(new NetworkSettings().UseServer(address), folder.FullName)),
            Kit.Box("Connection")[new Reconnector()],
            DisconnectTesterView.Build()
        ]));
        return 0;
    }
    catch (NoWindowException fault)
    {
        Console.Error.WriteLine(fault.Message);
        return 1;
    }
}

int WithOwnServer(Func<Uri, int> run)
{
    var world = Path.Combine(folder.FullName, "world.json");
    var server = Task.Run(() => GameServer.StartAsync(world, new() { SkipsTutorial = true })).Result;
    try { return run(server.Address); }
    finally { Task.Run(async () => await server.DisposeAsync()).Wait(); }
}

static int ShowUsage()
{
    Console.Error.WriteLine(Usage);
    return 2;
}
