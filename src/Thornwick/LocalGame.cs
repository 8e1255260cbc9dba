using System.Reflection.Metadata;
using Game;
using Server;

namespace Thornwick;

/// <summary>The game and the server that it plays with, which do not know each other.</summary>
sealed class LocalGame : IDisposable
{
    readonly string folder;

    /// <summary>
    /// Under <c>dotnet watch</c> a saved change plays the session again: from the same saved world, or whoever has bought
    /// something would buy it twice.
    /// </summary>
    readonly Dictionary<string, byte[]>? beginning;

    /// <summary>Null when the settings lead the game to another one.</summary>
    Task<GameServer>? server;
    NetworkSettings network;
    bool isBuilt;

    public LocalGame(string folder)
    {
        this.folder = folder;
        if (MetadataUpdater.IsSupported) beginning = SavedFiles.ToDictionary(file => file, File.ReadAllBytes);
        network = NetworkSettings.For(StartServer);
    }

    /// <summary>There is no server to play with. <see cref="Dispose"/> tells why.</summary>
    public event Action? Failed;

    string[] SavedFiles => Directory.GetFiles(folder, "*.json");

    /// <summary>The server gets ready meanwhile.</summary>
    public Scene Build()
    {
        if (isBuilt) BeginAgain();
        isBuilt = true;
        var scene = GameScene.Build(new(network, folder) { Ads = new() { ReportWatched = server is null ? null : ReportWatched } });
        if (server is not null) ListenTo(server, scene.MainThread).Forget("The server");
        return scene;
    }

    Uri StartServer()
    {
        var setup = ServerSetup.WithBoundSocket(out var address) with { AutoConfirmEmailAfter = TimeSpan.FromSeconds(20) };
        server = Task.Run(() => GameServer.StartAsync(Path.Combine(folder, "world.json"), setup));
        return address;
    }

    void BeginAgain()
    {
        Dispose();
        foreach (var (file, content) in beginning!) File.WriteAllBytes(file, content);
        foreach (var file in SavedFiles.Except(beginning.Keys)) File.Delete(file);
        server = null;
        network = NetworkSettings.For(StartServer);
    }

    /// <summary>What it has to say about the saved world concerns the player.</summary>
    async Task ListenTo(Task<GameServer> starting, MainThread game)
    {
        GameServer running;
        try { running = await starting; }
        catch
        {
            Failed?.Invoke(); // and Dispose will throw it again
            return;
        }
        foreach (var damage in running.LoadProblems) Log.Warning(damage);
        if (running.LoadProblems.Count > 0) Say(Terms.Screens.Program_WorldDamaged);
        running.SaveErrorChanged += () => game.Post(_ =>
        {
            if (running.SaveError is { } trouble) Say(Terms.Screens.Program_NotSaved.With(trouble));
        }, null);
    }

    /// <summary>A real network of videos would tell the server by itself.</summary>
    string ReportWatched(string view) => server!.Result.Do($"watched {view}");

    static void Say(Term message) => EVGlobal.Events<GlobalUIEvents>().ShowMessage(message);

    public void Dispose()
    {
        if (server is not null) Task.Run(async () => await (await server).DisposeAsync()).GetAwaiter().GetResult();
    }
}
