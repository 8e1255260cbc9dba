/*
 * Starts the game as a separate process on a virtual screen and checks it by pictures, log text,
 * console answers and exit codes. Each test owns a temporary data folder, which StartGame hands to
 * every program it launches, so that two of them meet in the same files. Tests wait for a window
 * or a log line before they act, and AssertEnds then waits for the exit and compares the code.
 * Pictures are compared with Difference and stored with Keep for a person to look at.
 */
using System.Diagnostics;
using SkiaSharp;

namespace Tests;

/// <summary>
/// Plays the real program with the mouse, in its window. A playtester without a window (the twin) takes the same steps and
/// supplies the positions to click and the expected pictures.
/// </summary>
public sealed class WindowTests : IDisposable
{
    /// <summary>
    /// FindWindow matches the whole title, so a search for this one does not find the editor's
    /// window, whose title is longer.
    /// </summary>
    const string Title = "Thornwick";
    /// <summary>
    /// The size must be that of the program's window, because Difference counts pictures of unequal
    /// size as wholly different. The last two are the exit codes expected from the program.
    /// </summary>
    const int WindowWidth = 1280, WindowHeight = 720, AlreadyOpen = 3, NotSaved = 5;

    /// <summary>Mean colour difference, from 0 to 1. Not zero, because smoke and candles are animated.</summary>
    const double LargestDifference = 0.03;

    /// <summary>
    /// Two levels above the tests' own build folder: from bin/Journeys.Tests/debug/ this gives bin,
    /// where GameCommand looks for the program.
    /// </summary>
    static readonly string Programs = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../.."));
    static readonly string Pictures = Path.Combine(Programs, "../window");

    readonly string folder = Directory.CreateTempSubdirectory("window").FullName;

    [ScreenFact]
    public void A_guest_comes_home_by_mouse_and_closes_the_window()
    {
        using var screen = new VirtualScreen();
        using var program = StartGame(screen, "--gpu");
        using var twin = new Playtester(playsTutorial: true);
        var display = twin.The<Display>();
        // The twin needs the window's size, or else its buttons would lie at other places than
        // those to be clicked.
        display.Resize(WindowWidth, WindowHeight);
        var window = screen.FindWindow(Title);

        twin.WaitUntil(() => twin.Sees(Terms.Screens.PrivacyPolicyForm_Title));
        twin.Wait(1);
        Compare("policy");
        Press<PrivacyPolicyAcceptToggle>();
        Press<PrivacyPolicyFormCloseButton>();
        Compare("start");
        Press<StartAsGuestButton>();
        // Only the twin is led home here. The program gets no further clicks, and Compare waits
        // until its picture has caught up.
        twin.ComeHome();
        Compare("home");

        AssertEnds(program, screen, end: () => screen.Press("alt+F4"));

        void Press<T>() where T : Component
        {
            // The place is taken from the twin before it presses the button itself, since that
            // press may remove the button.
            screen.Click(window, display.Owner.Scene!.MiddleOf(twin.The<T>().Owner));
            twin.Press<T>();
        }

        // Draws the twin and captures the window every 200 milliseconds until they agree, as the
        // program runs in real time and may lag behind.
        void Compare(string name)
        {
            using var expected = new SKBitmap(new SKImageInfo(WindowWidth, WindowHeight, SKColorType.Bgra8888, SKAlphaType.Opaque));
            using var canvas = new SKCanvas(expected);
            for (var begin = Stopwatch.GetTimestamp(); ; Thread.Sleep(200))
            {
                display.Draw(canvas);
                using var seen = screen.Screenshot(window);
                var difference = Difference(expected, seen);
                // Past the time limit the loop falls through with the difference still too large,
                // so that both pictures are kept before the assertion fails.
                if (difference > LargestDifference && Stopwatch.GetElapsedTime(begin) < HangGuard.Limit) continue;
                Keep(seen, name);
                if (difference > LargestDifference) Keep(expected, name + "-expected");
                Assert.InRange(difference, 0, LargestDifference);
                return;
            }
        }
    }

    /// <summary>The program goes on where a player without a window has begun, and is sent to each screen by its console.</summary>
    [ScreenFact]
    public void Every_screen_can_be_seen_in_the_window()
    {
        // Must come before the start of the program, which finds the copied world and preferences
        // in its folder.
        var monster = BeginWithoutWindow();
        using var screen = new VirtualScreen();
        using var program = StartGame(screen);
        var window = screen.FindWindow(Title);
        // The first command has to wait for the login.
        HangGuard.RepeatUntil(() => LogText.Contains("Successfully authorized with key"), () => Thread.Sleep(100));
        string[] last = [nameof(LogoutScreenGameContext), nameof(AuthorizationScreenGameContext)];
        // Moves the logout and login screens to the end, so that the others are visited while the
        // player is still logged in.
        foreach (var name in Registry.Contexts.Except(last).Concat(last))
        {
            // The monster's id is known only at run time, so this screen is missing from
            // ArgumentOf.
            var argument = name == nameof(TeamMonsterHuntGameContext) ? monster : ArgumentOf(name);
            Assert.Equal(name, Ask($"screen {name} {argument}"));
            using var seen = Settled();
            Keep(seen, name.Replace("GameContext", ""));
        }
        // In multiline mode the pattern finds any log line that has two groups of digits with
        // dashes and colons, followed by an error.
        Assert.DoesNotMatch(@"(?m)^[-\d]+ [:\d]+ Error: ", LogText);
        screen.Start("kill", "-TERM", $"{program.Id}").Dispose();
        AssertEnds(program, screen);

        // Sends one line and returns the first answer that is neither a warning nor indented. The
        // end of the output means that the program has exited, which is reported with its log.
        string Ask(string command)
        {
            program.StandardInput.WriteLine(command);
            string? answer;
            do answer = program.StandardOutput.ReadLine();
            while (answer is not null && (answer.StartsWith("Warning: ") || answer.StartsWith(' '))); // the log, and the stack of a fault in it
            return answer ?? throw new InvalidOperationException($"The program has ended: {LogText}");
        }

        // Waits until two pictures taken 200 milliseconds apart hardly differ, which means that
        // the transition is over. The caller disposes the returned picture.
        SKBitmap Settled()
        {
            for (var before = screen.Screenshot(window); ;)
            {
                Thread.Sleep(200);
                var now = screen.Screenshot(window);
                var difference = Difference(before, now);
                before.Dispose();
                if (difference < LargestDifference) return now;
                before = now;
            }
        }
    }

    static long ArgumentOf(string context) => context switch
    {
        nameof(GatherWeedsGameContext) or nameof(CollectMetalGameContext) or nameof(MonsterHuntGameContext) => 1,
        nameof(ElementalBattleGameContext) => (long)ElementalBattleStage.OpponentChoice,
        nameof(CollectWoodGameContext) => 2,
        nameof(CollectCottonGameContext) => 3,
        nameof(ExploreAccountGameContext) => 201,
        _ => 0
    };

    /// <summary>Leaves a grown player, who is logged in at the next start, in the program's folder.</summary>
    /// <returns>The id of a monster for a team.</returns>
    long BeginWithoutWindow()
    {
        var monster = 0L;
        using var player = new Playtester();
        player.EnterAsGuest();
        player.Do("level me 8");
        player.Do("team me 3");
        player.Do("give me 0 100 0");
        player.Do("phase me SHAFT Round");
        player.Change(world =>
        {
            world.Players[0].Data.MyKeeper = null; // whose greeting would stand in front of every screen
            monster = world.Players[0].Monsters.Find(owned => owned.IsTeam)!.Monster.Id;
        });
        // Nothing is played after the restart. It serves only to copy the preferences and the
        // world meanwhile, under the names that the program reads.
        player.AfterRestart(() => { }, meanwhile: () =>
        {
            File.Copy(Path.Combine(player.Folder, "preferences.json"), Path.Combine(folder, "preferences.json"));
            player.SaveWorld(Path.Combine(folder, "world.json"));
        });
        return monster;
    }

    [ScreenFact]
    public void A_second_game_says_that_the_first_is_open_and_the_system_may_end_them()
    {
        using var screen = new VirtualScreen();
        using var first = StartGame(screen);
        // The first game has to be running before the second starts, or it would be open which of
        // them is turned away.
        screen.FindWindow(Title);
        using var second = StartGame(screen);
        // Return closes the second game's message, and only then does it exit with its code.
        AssertEnds(second, screen, AlreadyOpen, () => screen.Press("Return"));
        screen.Start("kill", "-TERM", $"{first.Id}").Dispose(); // only once: a second signal could arrive after the handler is removed
        AssertEnds(first, screen);
    }

    /// <summary>Saving fails because a directory occupies the path of the temporary file.</summary>
    [ScreenFact]
    public void A_world_that_cannot_be_saved_is_reported_at_the_start_and_at_the_end()
    {
        Directory.CreateDirectory(Path.Combine(folder, "world.json.new"));
        using var screen = new VirtualScreen();
        using var program = StartGame(screen);
        screen.FindWindow(Title);
        // Ending the program earlier would leave out the report at the start.
        HangGuard.RepeatUntil(() => LogText.Contains("Saving fails"), () => Thread.Sleep(100));

        screen.Start("kill", "-TERM", $"{program.Id}").Dispose();
        AssertEnds(program, screen, NotSaved, () => screen.Press("Return"));
    }

    [ScreenFact]
    public void A_world_that_another_server_holds_is_named_as_the_reason()
    {
        // The test itself plays the other server: it holds the lock until the method ends, so the
        // program cannot take it.
        using var otherServer = Storage.FolderLock.TryTake(Path.Combine(folder, "world.json.lock"));
        using var screen = new VirtualScreen();
        using var program = StartGame(screen);
        AssertEnds(program, screen, AlreadyOpen, () => screen.Press("Return"));
    }

    [ScreenFact]
    public void The_layout_editor_opens_beside_the_game_and_leaves_its_files_alone()
    {
        using var screen = new VirtualScreen();
        using var game = StartGame(screen);
        screen.FindWindow(Title);
        using var editor = StartGame(screen, "--editor");
        var window = screen.FindWindow($"{Title} layouts");
        // Looks for at most 50 shots, at least ten seconds, and then goes on in any case.
        using (var first = screen.Screenshot(window))
        {
            for (var shots = 0; shots < 50; shots++)
            {
                Thread.Sleep(200);
                using var seen = screen.Screenshot(window);
                Keep(seen, "editor");
                if (Difference(first, seen) > LargestDifference) break; // the editor has replaced the opening picture
            }
        }
        // Asks the editor to close until the picture changes, which shows that it answers with a
        // question instead of exiting.
        using (var before = screen.Screenshot(window))
        {
            HangGuard.RepeatUntil(
                () =>
                {
                    using var question = screen.Screenshot(window);
                    Keep(question, "editor-question");
                    return Difference(before, question) > LargestDifference;
                },
                () => screen.Press("alt+F4"));
        }
        // The signal ends the editor although its question is still open, and with exit code 0.
        screen.Start("kill", "-TERM", $"{editor.Id}").Dispose();
        AssertEnds(editor, screen);
        // The editor shares the data folder with the running game, which must survive it and find
        // no extra folder there.
        Assert.False(game.HasExited);
        Assert.False(Directory.Exists(Path.Combine(folder, "Testing")));
        screen.Start("kill", "-TERM", $"{game.Id}").Dispose();
        AssertEnds(game, screen);
    }

    [ScreenFact("pulseaudio", "pactl")]
    public void The_game_plays_silently_when_the_sound_server_has_no_output()
    {
        using var screen = new VirtualScreen();
        var socket = Path.Combine(folder, "sound");
        using var server = screen.Start("env", $"HOME={folder}", "pulseaudio", "-n", "--daemonize=no", "--use-pid-file=no", "--exit-idle-time=60",
            "--load", $"module-native-protocol-unix auth-anonymous=1 socket={socket}");
        // The socket's file appears when the sound server is ready for the game to connect.
        HangGuard.RepeatUntil(() => File.Exists(socket), () => Thread.Sleep(20));
        // VirtualScreen sets a dummy sound driver for all its programs. Removing the variable
        // makes the game turn to the sound server.
        using var program = screen.Start("env", ["-u", "SDL_AUDIO_DRIVER", $"HOME={folder}", $"PULSE_SERVER=unix:{socket}", .. GameCommand()]);
        // Also stops when the program has exited, so that AssertEnds can show its output. The log
        // is read only once it exists.
        HangGuard.RepeatUntil(() => program.HasExited || HasLog && LogText.Contains("No sound: "), () => Thread.Sleep(100));
        screen.Start("kill", "-TERM", $"{program.Id}").Dispose();
        AssertEnds(program, screen);
        // Disposing a Process only releases the handle, so the server has to be ended explicitly.
        server.Kill();
        server.WaitForExit();
    }

    bool HasLog => File.Exists(Path.Combine(folder, "log.txt"));

    string LogText => File.ReadAllText(Path.Combine(folder, "log.txt"));

    Process StartGame(VirtualScreen screen, params string[] options)
    {
        var command = GameCommand(options);
        return screen.Start(command[0], command[1..]);
    }

    /// <summary>Runs the program that THORNWICK names, such as the published one, or else the one built beside these tests.</summary>
    string[] GameCommand(params string[] options)
    {
        options = ["--data", folder, .. options];
        if (Environment.GetEnvironmentVariable("THORNWICK") is { } program) return [program, .. options];
        // Takes the build's name from the tests' own folder, so that debug tests run the debug
        // program.
        var build = Path.GetFileName(AppContext.BaseDirectory.TrimEnd('/'));
        return ["dotnet", Path.Combine(Programs, "Thornwick", build, "Thornwick.dll"), .. options];
    }

    /// <summary>
    /// Waits for the program to exit and repeats <paramref name="end"/> each second: a new window manager drops early keys. With an unexpected exit
    /// code it tells what the program has written.
    /// </summary>
    void AssertEnds(Process program, VirtualScreen screen, int exitCode = 0, Action? end = null)
    {
        // The action runs only after a whole second without an exit, so a program that ends by
        // itself gets no key.
        HangGuard.RepeatUntil(() => program.WaitForExit(1000), () => end?.Invoke());
        Assert.True(program.ExitCode == exitCode, $"Exit code {program.ExitCode}\n{screen.Errors}\n{(HasLog ? LogText : "")}");
    }

    /// <summary>
    /// Averages the byte differences over all four channels. Alpha counts too, so opaque black
    /// against opaque white gives 0.75, and a single pixel that differs by 51 in one channel gives
    /// 51 / 255 / 4 = 0.05.
    /// </summary>
    static double Difference(SKBitmap one, SKBitmap other)
    {
        var a = one.GetPixelSpan();
        var b = other.GetPixelSpan();
        if (a.Length != b.Length) return 1;
        long sum = 0;
        for (var i = 0; i < a.Length; i++) sum += Math.Abs(a[i] - b[i]);
        return sum / 255.0 / a.Length;
    }

    /// <summary>
    /// Overwrites an earlier picture of the same name. The folder lies outside the test's data
    /// folder and therefore outlasts the test.
    /// </summary>
    static void Keep(SKBitmap picture, string name)
    {
        Directory.CreateDirectory(Pictures);
        using var file = File.Create(Path.Combine(Pictures, name + ".png"));
        picture.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>
    /// Runs after the test method, whose using declarations have by then shut down the screen.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, recursive: true);
}
