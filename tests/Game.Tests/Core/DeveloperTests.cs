/*
 * Checks the developer tools: the log on the screen, the log file and the test button. The screen
 * tests build a scene with StartWith, feed it through Raise and read the panel after a frame. The
 * file tests write into a temporary folder and read log.txt only after the log is disposed, so
 * that a pending repeat count is in it. Dispose removes the folder.
 */
using System.Collections.Concurrent;
using static Game.Kit;

namespace Tests;

public sealed class DeveloperTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("thornwick").FullName;

    [Fact]
    public void The_screen_shows_the_latest_lines_when_the_settings_allow_it()
    {
        using var scene = StartWith(new() { debugLog = true, maximumLogLines = 3, maximumLogLineLength = 8 });
        foreach (var line in (string[])["one", "two", "a long line"]) Raise(line);
        OnOtherThread(() => Raise("four"));
        scene.Frame(0.1);
        // Four lines came in and three are kept, so "one" is gone, and "a long line" is cut to its
        // first 8 characters.
        Assert.Equal("two\na long l\nfour", Shown(scene));

        scene.Root.All<ToggleDebugButton>().First().Owner.Get<Button>().Press();
        // A line raised while the panel is hidden is still kept, and it pushes out "two".
        Raise("five");
        scene.Frame(0.1);
        Assert.False(Log(scene).panel.IsShown);
        scene.Root.All<ToggleDebugButton>().First().Owner.Get<Button>().Press();
        scene.Frame(0.1);
        Assert.Equal("a long l\nfour\nfive", Shown(scene));
    }

    [Fact]
    public void What_any_thread_logs_is_raised_and_kept_with_its_origin()
    {
        // The handler may run on the other thread, hence a queue that allows concurrent writes.
        var raised = new ConcurrentQueue<string>();
        using (new Scene().Load(Box("Global")[new EVGlobal(), new UniversalEventManagerComponent(), new DebugLogComponent()]))
        using (new LogFile(folder).Listen())
        {
            EVGlobal.Events<DebugLogEvents>().Write += raised.Enqueue;
            OnOtherThread(() => Debug.LogWarning(this, "No item 12", "Buy"));
        }
        Assert.Contains("[DeveloperTests.Buy] No item 12", raised);
        Assert.Contains("Warning: [DeveloperTests.Buy] No item 12", File.ReadAllText(Path.Combine(folder, "log.txt")));
    }

    /// <summary>
    /// Toggle is invoked as well, because with debugLog off not even that event may open the panel.
    /// </summary>
    [Fact]
    public void Players_see_nothing_of_it()
    {
        using var scene = StartWith(new() { debugLog = false });
        Raise("one");
        EVGlobal.Events<DebugLogEvents>().Toggle?.Invoke();
        scene.Frame(0.1);
        Assert.Equal(
            (false, false, false),
            (Log(scene).panel.Active, Log(scene).debugButton.Active, scene.Root.All<TestButton>().First().Owner.Active));
    }

    [Fact]
    public void The_test_button_shows_a_battle_that_nobody_has_fought()
    {
        using var scene = StartWith(new() { testButton = true });
        var health = 0L;
        EVGlobal.Events<MonsterHuntEvents>().OpenDefeatWindow += (monster, _) => health = monster.CurrentHP;
        var button = scene.Root.All<TestButton>().First();
        // Until an emitter is assigned below, a press opens the defeat window with a monster that
        // has 250 health.
        scene.Press(button.Owner);
        Assert.Equal(250, health);

        var light = scene.Root.All<UIIndicator>().First().Owner;
        Assert.True(light.Hidden);
        // The emitter finds its event by the names of class and member, so nameof keeps them valid
        // when either is renamed. The same button now raises UIStarted, which brings out the
        // light.
        button.EventEmitter = new(nameof(DebugEvents), nameof(DebugEvents.UIStarted));
        scene.Press(button.Owner);
        Assert.False(light.Hidden);
    }

    [Fact]
    public void The_test_button_builds_new_records_from_the_data_it_was_given()
    {
        var button = new TestButton
        {
            messageText = @"Soup\nand\tbread",
            personalMonster = new() { Id = 7, OwnerName = "Tansy", Published = true, Reward = new() { Premium = 5 } },
            escapeStat = new() { Me = new() { Id = 2 }, Top = [new() { Id = 3 }, new() { Id = 2 }] }
        };
        // The strict comparison is with a Monster that has no Reward set, so the 5 Premium given
        // above must not arrive in the converted record.
        Assert.Equivalent(new Monster { Id = 7, OwnerName = "Tansy", Published = true }, button.personalMonster.Convert(), strict: true);
        Assert.Equal([3, 2], button.escapeStat.Convert().Top.Select(fighter => fighter.Id));
        // In the verbatim string \n is two characters. It becomes a real line break, while \t
        // stays as it was typed.
        Assert.Equal("Soup\nand\\tbread", LocalizationParser.GetPostSystemMessageText(button.TestPostSystemMessage()));
    }

    [Fact]
    public void The_log_file_stays_small_and_keeps_no_secrets()
    {
        var path = Path.Combine(folder, "log.txt");
        using (var log = new LogFile(folder))
        {
            // The first message is written and the other 59 are only counted. The count comes out
            // when a different message follows, or when the log is disposed, as with the errors
            // below.
            for (var i = 0; i < 60; i++) log.Write(LogLevel.Warning, "Always the same");
            log.Write(LogLevel.Info, $"nettle@village.example logs in with 1.{Guid.NewGuid()}");
            for (var i = 0; i < 3; i++) log.Write(LogLevel.Error, "To the very end");
        }
        var text = File.ReadAllText(path);
        Assert.Contains("Always the same", text);
        Assert.Contains("59 times more", text);
        Assert.Contains("(secret) logs in with 1.(secret)", text);
        Assert.EndsWith("2 times more", text.Trim());

        // The number at the end makes each line different, so none is folded into a repeat count.
        // Over 900,000 characters are written, yet at most 520 KB remain in the folder, with the
        // newest line in log.txt.
        using (var log = new LogFile(folder))
            for (var i = 0; i < 900; i++) log.Write(LogLevel.Info, new string('x', 1000) + i);
        Assert.InRange(Directory.EnumerateFiles(folder).Sum(file => new FileInfo(file).Length), 256 * 1024, 520 * 1024);
        Assert.EndsWith("x899", File.ReadAllText(path).Trim());
    }

    /// <summary>The rotation fails because a directory occupies the path of the previous file.</summary>
    [Fact]
    public void The_log_file_goes_on_after_a_failed_write()
    {
        var path = Path.Combine(folder, "log.txt");
        Directory.CreateDirectory(path + ".previous");
        using (var log = new LogFile(folder))
        {
            // This line alone is large enough for a rotation, which the directory blocks. Once
            // that is deleted the rotation succeeds, so log.txt ends up with nothing but the last
            // line.
            log.Write(LogLevel.Info, new string(' ', 300 * 1024));
            Directory.Delete(path + ".previous");
            log.Write(LogLevel.Info, "Rotates");
            log.Write(LogLevel.Info, "Goes on");
        }
        Assert.EndsWith("Goes on", Assert.Single(File.ReadAllLines(path)));
    }

    /// <summary>The log is static and other threads write to it at any time, so this screen receives only <see cref="Raise"/>.</summary>
    static Scene StartWith(DebugSettings settings) =>
        new Scene(new Display())
            .Load(Box("Global")
            [
                new EVGlobal(),
                new UniversalEventManagerComponent(),
                new ConfigurationManager(settings)
            ])
            .Load(Canvas(Layer.Cover)[DebugLogScreenView.Build()]);

    /// <summary>
    /// Goes straight to the event and past the static log. Without a listener the line is dropped
    /// silently.
    /// </summary>
    static void Raise(string line) => EVGlobal.Events<DebugLogEvents>().Write?.Invoke(line);

    /// <summary>
    /// Waits for the thread to end, so the work is complete before the caller's next step and the
    /// order of the lines is fixed.
    /// </summary>
    static void OnOtherThread(ThreadStart work)
    {
        var other = new Thread(work);
        other.Start();
        other.Join();
    }

    static DebugLogScreen Log(Scene scene) => scene.Root.All<DebugLogScreen>().First();

    static string Shown(Scene scene) => Log(scene).text.Content.ToString();

    /// <summary>
    /// xUnit creates an instance for each test, so this deletes only the folder of the test that
    /// has just ended.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, recursive: true);
}
