using System.Runtime;
using Game;
using Server;
using Storage;
using MessageBox = Engine.MessageBox;

namespace Thornwick;

static class Program
{
    const string Title = "Thornwick";

    static int Main(string[] arguments)
    {
        NativeHeap.SharePools();
        if (Options.Read(arguments) is not { } options)
        {
            Console.Error.WriteLine(Options.Usage);
            return (int)ExitCode.WrongOptions;
        }
        if (options.Help)
        {
            Console.WriteLine(Options.Usage);
            return (int)ExitCode.Success;
        }
        Log.ConsoleLevel = LogLevel.Warning; // log.txt has the rest
        try
        {
            var folder = options.Data ?? DataFolder.Create(Title);
            return (int)(options.Editor ? EditLayouts(folder, options.Painter) : Play(folder, options));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return (int)ShowError(ExitCode.Fault, Terms.Screens.Program_NoFolder.With(fault.Message));
        }
    }

    static ExitCode Play(string folder, Options options)
    {
        using var folderLock = FolderLock.TryTake(Path.Combine(folder, "open"));
        if (folderLock is null) return ShowError(ExitCode.AlreadyOpen, Terms.Screens.Program_AlreadyOpen);
        CompileAhead(folder);
        using var log = new LogFile(folder).Listen();
        try
        {
            var saveError = PlayInWindow(folder, options);
            return saveError is null ? ExitCode.Success : ShowError(ExitCode.NotSaved, Terms.Screens.Program_LastSaveFailed.With(saveError));
        }
        catch (WorldInUseException)
        {
            return ShowError(ExitCode.AlreadyOpen, Terms.Screens.Program_WorldInUse.With(folder));
        }
        catch (BrokenSettingsException fault)
        {
            return ShowError(ExitCode.Fault, Terms.Screens.Program_BrokenSettings.With(fault.Path, fault.Mistake));
        }
        catch (BrokenTableException fault)
        {
            return ShowError(ExitCode.Fault, Terms.Screens.Program_BrokenTable.With(fault.Message));
        }
        catch (NoWindowException fault)
        {
            return ShowError(ExitCode.NoWindow, Terms.Screens.Program_NoWindow.With(fault.Message));
        }
        catch (Exception fault)
        {
            Log.Error("The game ends", fault);
            return ShowError(ExitCode.Fault, Terms.Screens.Program_Fault.With(folder));
        }
    }

    /// <returns>Why the last save failed, or null.</returns>
    static string? PlayInWindow(string folder, Options options)
    {
        GameWindow? window = null;
        var game = new LocalGame(folder, options.Link) { HasConsole = true };
        try
        {
            using (game)
            {
                window = OpenWindow(options.Painter);
                window.Icon = Art.Ui.App.Icon;
                game.Failed += window.Close;
                window.Run(game.Build);
            }
        }
        finally
        {
            window?.Dispose(); // not before the last save, which a signal from the system could interrupt without the window's handlers
        }
        return game.SaveError;
    }

    /// <summary>Opens the layout editor, which may run beside the game: it neither takes the folder's lock nor writes the game's log.</summary>
    static ExitCode EditLayouts(string folder, Painter painter)
    {
        try
        {
            using var window = new GameWindow($"{Title} layouts", painter)
            {
                Icon = Art.Ui.App.Icon,
                CloseRequested = LayoutEditorScene.AskToQuit
            };
            window.Run(() => LayoutEditorScene.Build(folder, window.Close));
            return ExitCode.Success;
        }
        catch (NoWindowException fault)
        {
            return ShowError(ExitCode.NoWindow, Terms.Screens.Program_NoWindow.With(fault.Message));
        }
    }

    /// <summary>
    /// JIT compilation dominates start-up. The runtime records the methods it compiles, and at the next start compiles them on another core.
    /// </summary>
    static void CompileAhead(string folder)
    {
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile("start.profile");
    }

    /// <summary>
    /// Opens the window with the start screen's background, so that the switch to the start screen is invisible, and starts loading what that
    /// screen shows in its first frame.
    /// </summary>
    internal static GameWindow OpenWindow(Painter painter)
    {
        var picture = new OpeningPicture("Ui/Start/background");
        FontFace.Prepare();
        var window = new GameWindow(Title, painter);
        window.Show(picture);
        foreach (var next in (Picture[])[Art.Ui.Start.Background, Art.Ui.Start.Title, Art.Ui.Common.Rays, Art.Ui.Creatures.Keeper, Art.Ui.Kit.Panel])
            next.Prepare();
        return window;
    }

    static ExitCode ShowError(ExitCode code, Term message)
    {
        if (Language.Current == "") Language.Use(Language.OfSystem);
        MessageBox.Show(Title, message.ToString());
        return code;
    }
}
