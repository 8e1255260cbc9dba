/*
 * Picks one of several connection tests by the arguments and returns its exit code: 0 for success,
 * 1 for a failed test or a missing window, 2 for wrong usage. Talk, BeBusy and a watch without an
 * address run inside WithOwnServer, which starts a server and stops it afterwards. Watch can also
 * join a server that runs elsewhere. All share one temporary folder, which is deleted at the very
 * end, after such a server has been stopped.
 */
using System.Diagnostics;
using Connection;
using DisconnectFight;
using Server;
using Tests;

const string Usage = """
    Connection [players] [seconds]        load test of the server: 100 players chat for 60 seconds, or up to 500 for up to 600
    Connection busy [players] [minutes]   12 players, each on two devices, make calls of all kinds for 10 minutes, beside a hostile stranger
    Connection wrong [how]                the game visits every screen after each extreme push and answer: Empty, Nothing, Lowest, Highest,
                                          NoNumber, Many or Long. It ends in an exception if a frame hangs
    Connection watch                      one connection in a window, to see it drop and return
    Connection watch <address>            the same with another server, such as http://127.0.0.1:23233/api

    DisconnectTesterSettings.json says which account the watched connection uses, and how it calls.
    """;

var folder = Directory.CreateTempSubdirectory("connection");
try
{
    // The first matching pattern wins. A single word such as "busy" fails the number test of the
    // second line and falls through to its own.
    return args switch
    {
        [] => Talk(players: 100, seconds: 60),
        [var players] when int.TryParse(players, out var count) => Talk(count, seconds: 60),
        [var players, var seconds] when int.TryParse(players, out var count) && int.TryParse(seconds, out var time) => Talk(count, time),
        ["busy"] => BeBusy(players: 12, minutes: 10),
        ["busy", var players, var minutes] when int.TryParse(players, out var count) && int.TryParse(minutes, out var time) => BeBusy(count, time),
        ["wrong"] => PlayOnWrongServer(Enum.GetValues<Extreme>()),
        ["wrong", var name] when Enum.TryParse<Extreme>(name, ignoreCase: true, out var extreme) => PlayOnWrongServer([extreme]),
        ["watch"] => WithOwnServer(server => Watch(server.Address)),
        ["watch", var server] when Uri.TryCreate(server, UriKind.Absolute, out var address) && address.Scheme is "http" or "https" => Watch(address),
        _ => ShowUsage()
    };
}
finally
{
    folder.Delete(recursive: true);
}

int Talk(int players, int seconds) => WithOwnServer(server =>
{
    Log.ConsoleLevel = LogLevel.Warning; // every client logs every chat line that it receives
    using var crowd = new Crowd(new NetworkSettings().UseServer(server.Address), Math.Clamp(players, 1, 500));
    // Values out of range are moved to the nearest limit instead of refused: 0 seconds become 1.
    return crowd.Talk(Math.Clamp(seconds, 1, 600)) ? 0 : 1;
});

int BeBusy(int players, int minutes) => WithOwnServer(server =>
{
    using var crowd = new BusyCrowd(server, Math.Clamp(players, 1, 250), seed: 1);
    using var stranger = new Stranger(server);
    // The time is checked only between rounds, so a round that has begun is finished. Counting
    // from 1 puts the reports after rounds 10, 20 and so on.
    for (var (begin, round) = (Stopwatch.GetTimestamp(), 1); Stopwatch.GetElapsedTime(begin).TotalMinutes < minutes; round++)
    {
        crowd.Play(calls: 500);
        if (round % 10 == 0) Report();
    }
    return Report() ? 0 : 1;

    bool Report()
    {
        List<string> faults = [.. crowd.Faults, .. stranger.Faults, .. BusyCrowd.FaultsOf(server.World)];
        // Collects garbage first, so that the second figure leaves out objects no longer in use
        // and a steady rise points to a leak.
        Console.WriteLine($"{crowd.Answered} calls answered, {crowd.Refused} of them with a refusal, {Environment.WorkingSet >> 20} MB in use, "
            + $"{GC.GetTotalMemory(forceFullCollection: true) >> 20} MB of them objects, {faults.Count} faults");
        Console.WriteLine(stranger);
        faults.ForEach(Console.WriteLine);
        return faults.Count == 0;
    }
});

int PlayOnWrongServer(Extreme[] extremes)
{
    Log.ConsoleLevel = LogLevel.Error + 1; // what cannot be shown is logged
    using var wrong = new WrongServer(letters: 10_000_000);
    foreach (var extreme in extremes)
    {
        Try($"all answers, {extreme}", () => wrong.Answer(extreme));
        foreach (var push in WrongServer.Pushes) Try($"{push.Name}, {extreme}", () => wrong.Push(push, extreme));
    }
    // Reached only if no case threw; trouble shows as an exception, not as another exit code.
    return 0;

    // Runs one case under the guard. The first time printed is that of sending alone, the second
    // that of visiting screens and pressing buttons. Recover comes last, before the next case is
    // sent.
    void Try(string name, Action send) => HangGuard.Watch(name, () =>
    {
        var begin = Stopwatch.GetTimestamp();
        send();
        var sent = Stopwatch.GetElapsedTime(begin);
        wrong.VisitScreens();
        wrong.PressButtons();
        Console.WriteLine($"{sent.TotalSeconds:F1} s, {(Stopwatch.GetElapsedTime(begin) - sent).TotalSeconds:F1} s: {name}");
        wrong.Recover();
    });
}

int Watch(Uri address)
{
    try
    {
        using var window = new GameWindow("Connection", Painter.Processor);
        // The scene is passed as a function, so the window decides when to build it.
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
        // Without a window there is nothing to watch, so this ends with a message and code 1
        // instead of a crash.
        Console.Error.WriteLine(fault.Message);
        return 1;
    }
}

int WithOwnServer(Func<GameServer, int> run)
{
    var world = Path.Combine(folder.FullName, "world.json");
    // Starts on a pool thread, while this one blocks until the server is up. The world file lies
    // in the new temporary folder, so no earlier run's world is loaded.
    var server = Task.Run(() => GameServer.StartAsync(world, new() { SkipsTutorial = true })).Result;
    try { return run(server); }
    finally { Task.Run(async () => await server.DisposeAsync()).Wait(); }
}

static int ShowUsage()
{
    // Goes to the error stream, which keeps it out of redirected results.
    Console.Error.WriteLine(Usage);
    return 2;
}
