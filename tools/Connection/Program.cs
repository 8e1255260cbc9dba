using Connection;
using DisconnectFight;
using Server;

// Load test of the server:              dotnet run -c Release --project tools/Connection -- [players] [seconds]
// Watch one connection drop and return: dotnet run --project tools/Connection -- watch [address of a server]
//                                       Its account and driver are set in DisconnectTesterSettings.json.
var folder = Directory.CreateTempSubdirectory("connection");
var server = args.Length < 2 || args[0] != "watch" ? Start() : null;
var address = server?.Address ?? new Uri(args[1]);

if (args is ["watch", ..]) Watch();
else Talk();

if (server is not null) Task.Run(async () => await server.DisposeAsync()).Wait();
folder.Delete(recursive: true);

GameServer Start() => Task.Run(() => GameServer.StartAsync(Path.Combine(folder.FullName, "world.json"), new() { SkipsTutorial = true })).Result;

void Talk()
{
    var players = Math.Clamp(int.Parse(args.ElementAtOrDefault(0) ?? "100"), 1, 500);
    var seconds = Math.Clamp(int.Parse(args.ElementAtOrDefault(1) ?? "60"), 1, 600);
    Log.ConsoleLevel = LogLevel.Warning; // every client logs every chat line that it receives
    using var crowd = new Crowd(new NetworkSettings().UseServer(address), players);
    if (!crowd.Talk(seconds)) Environment.ExitCode = 1;
}

void Watch()
{
    using var window = new GameWindow("Connection", Painter.Processor);
    window.Run(() => new Scene(new Display()).Load(Kit.Box("Harness")
    [
        GameScene.Services(new(new NetworkSettings().UseServer(address), folder.FullName)),
        Kit.Box("Connection")[new Reconnector()],
        DisconnectTesterView.Build()
    ]));
}
