using System.Runtime;
using Game;
using Storage;

namespace Thornwick;

static class Program
{
    const string Title = "Thornwick";

    static int Main(string[] arguments)
    {
        if (Options.Read(arguments) is not { } options)
        {
            Console.Error.WriteLine(Options.Usage);
            return (int)ExitCode.WrongOptions;
        }
        if (options.Help)
        {
            Console.WriteLine(Options.Usage);
            return (int)ExitCode.Played;
        }
        try
        {
            return (int)Play(options.Data ?? DataFolder.Create(Title), options.Painter);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return (int)Tell(ExitCode.Fault, Terms.Screens.Program_NoFolder.With(fault.Message));
        }
    }

    static ExitCode Play(string folder, Painter painter)
    {
        using var isMine = FolderLock.TryTake(Path.Combine(folder, "open"));
        if (isMine is null) return Tell(ExitCode.AlreadyOpen, Terms.Screens.Program_AlreadyOpen);
        CompileAhead(folder);
        using var log = new LogFile(folder).Listen();
        try
        {
            using var window = OpenWindow(painter);
            using var game = new LocalGame(folder);
            Prepare();
            window.Icon = Art.Ui.App.Icon;
            game.Failed += window.Close;
            window.Run(game.Build);
            return ExitCode.Played;
        }
        catch (NoWindowException fault)
        {
            return Tell(ExitCode.NoWindow, Terms.Screens.Program_NoWindow.With(fault.Message));
        }
        catch (Exception fault)
        {
            Log.Error("The game ends", fault);
            return Tell(ExitCode.Fault, Terms.Screens.Program_Fault.With(folder));
        }
    }

    /// <summary>Most of a start is compiling. The runtime notes what it has needed, and the next time does that on another core.</summary>
    static void CompileAhead(string folder)
    {
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile("start.profile");
    }

    /// <summary>The start screen has the same picture, so that nobody sees when it takes over.</summary>
    internal static GameWindow OpenWindow(Painter painter)
    {
        var picture = new OpeningPicture("Ui/Start/background");
        var window = new GameWindow(Title, painter);
        window.Show(picture);
        return window;
    }

    /// <summary>Fetches beside other work what the first picture needs.</summary>
    internal static void Prepare()
    {
        FontFace.Prepare();
        Art.Ui.Start.Background.Prepare();
        Art.Ui.Kit.Panel.Prepare();
    }

    static ExitCode Tell(ExitCode code, Term message)
    {
        if (Language.Current == "") Language.Use(Language.OfSystem);
        MessageBox.Show(Title, message.ToString());
        return code;
    }
}
