using System.Globalization;
using System.Reflection.Metadata;
using System.Threading.Channels;
using Game;
using Server;

namespace Thornwick;

/// <summary>Starts the game and its local server in one process. Neither project references the other.</summary>
sealed class LocalGame : IDisposable
{
    readonly string folder, link;
    readonly ScreenCommand screens = new();

    /// <summary>Carries the server's messages to the game.</summary>
    readonly Channel<PushMessage> messages = System.Threading.Channels.Channel.CreateUnbounded<PushMessage>();

    /// <summary>
    /// The saved files as they were at start-up; null without hot reload. Under <c>dotnet watch</c> a code change replays the session, which
    /// must start from these files or purchases would be made twice.
    /// </summary>
    readonly Dictionary<string, byte[]>? initialFiles;

    readonly Task<Scene> firstScene;

    /// <summary>Null when the network settings name another server.</summary>
    Task<GameServer>? server;
    Preferences? preferences;
    bool isBuilt;

    /// <summary>Starts the server and builds the game's scene in the background, so that the window can open meanwhile.</summary>
    /// <param name="link">The link with which the game was opened; empty without one.</param>
    public LocalGame(string folder, string link = "")
    {
        (this.folder, this.link) = (folder, link);
        if (MetadataUpdater.IsSupported) initialFiles = SavedFiles.ToDictionary(file => file, File.ReadAllBytes);
        firstScene = Task.Run(BuildScene);
    }

    /// <summary>Raised when the local server fails to start. <see cref="Dispose"/> throws the exception.</summary>
    public event Action? Failed;

    /// <summary>Lets whoever started the game in a terminal, or with a pipe, give the local server's commands there, and show any screen.</summary>
    public bool HasConsole { get; init; }

    /// <summary>Why the latest save failed, or null. After <see cref="Dispose"/> this is the result of the last save.</summary>
    public string? SaveError => WorldSaveError() ?? preferences?.SaveError;

    string[] SavedFiles => [.. Directory.GetFiles(folder, "*.json"), .. Directory.GetFiles(folder, "*.json.previous")];

    /// <summary>Hands the game's scene to the calling thread. Its server may still be starting.</summary>
    public Scene Build()
    {
        if (isBuilt) RestartFromInitialFiles();
        var scene = isBuilt ? BuildScene() : firstScene.GetAwaiter().GetResult();
        if (!EVGlobal.Instance.Initialized)
        {
            scene.Dispose();
            throw new InvalidOperationException("A service could not start"); // the log has the cause
        }
        // What the scene has set on the thread that built it:
        CultureInfo.CurrentCulture = Language.Culture;
        SynchronizationContext.SetSynchronizationContext(scene.MainThread);
        screens.Game = scene.MainThread;
        preferences = EVGlobal.Instance.Get<Preferences>();
        EVGlobal.Instance.Get<SaveWatcher>().WorldSaveError = WorldSaveError;
        if (server is not null) WatchServerAsync(server).Forget("The server");
        if (HasConsole && !isBuilt) OpenConsole();
        isBuilt = true;
        return scene;
    }

    Scene BuildScene()
    {
        var network = NetworkSettings.For(StartServer);
        return GameScene.Build(new(network, folder)
        {
            Ads = new() { reportWatched = server is null ? null : ReportWatched },
            Links = new() { openedAddress = link },
            Messaging = new() { incoming = server is null ? null : messages.Reader },
            PracticeStore = new() { ask = server is null ? null : command => server.Result.Do(command) }
        });
    }

    void OpenConsole()
    {
        if (server is not null && !Console.IsInputRedirected)
            Console.WriteLine("Type the server's commands here; \"help\" lists them, and \"screen NAME\" shows a screen of the game");
        var isElsewhere = server is null;
        ConsoleReader.Start(line => screens.Answer(line) ?? server?.Result.Do(line) ?? (isElsewhere
            ? "The server runs elsewhere, as NetworkSettings.json says, and takes its commands there. \"screen NAME\" shows a screen of the game"
            : "The server is restarting"));
    }

    Uri StartServer()
    {
        var setup = ServerSetup.WithBoundSocket(out var address) with
        {
            AutoConfirmEmailAfter = TimeSpan.FromSeconds(20),
            SendNotice = (token, data) => messages.Writer.TryWrite(new(token, data))
        };
        server = Task.Run(() => GameServer.StartAsync(Path.Combine(folder, "world.json"), setup));
        return address;
    }

    void RestartFromInitialFiles()
    {
        Dispose();
        foreach (var (file, content) in initialFiles!) File.WriteAllBytes(file, content);
        foreach (var file in SavedFiles.Except(initialFiles.Keys)) File.Delete(file);
        server = null;
    }

    /// <summary>Waits for the server to start, then shows the player what was wrong with the saved world.</summary>
    async Task WatchServerAsync(Task<GameServer> starting)
    {
        GameServer running;
        try { running = await starting; }
        catch
        {
            Failed?.Invoke(); // Dispose rethrows the exception
            return;
        }
        foreach (var damage in running.LoadProblems) Log.Warning(damage);
        if (running.IsWorldLost) ShowMessage(Terms.Screens.Program_WorldLost);
        else if (running.LacksPlayers) ShowMessage(Terms.Screens.Program_PlayerDamaged);
        else if (running.IsWorldNewer) ShowMessage(Terms.Screens.Program_NewerVersion);
        else if (running.LoadProblems.Count > 0) ShowMessage(Terms.Screens.Program_WorldDamaged);
    }

    string? WorldSaveError() => server is { IsCompletedSuccessfully: true } ? server.Result.SaveError : null;

    /// <summary>Reports a watched ad video to the server, as a real ad network would.</summary>
    string ReportWatched(string view) => server!.Result.Do($"watched {view}");

    static void ShowMessage(Term message) => EVGlobal.Events<GlobalUIEvents>().ShowMessage(message);

    public void Dispose()
    {
        Task.WaitAny(firstScene); // until then, building the scene may still start the server
        if (server is not null) Task.Run(async () => await (await server).DisposeAsync()).GetAwaiter().GetResult();
    }
}
