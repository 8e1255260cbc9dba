namespace Thornwick;

/// <summary>The command-line options.</summary>
sealed record Options
{
    public const string Usage = """
        Thornwick                 plays the game
            --data <folder>       keeps settings and the saved world there instead of in the user's own data
            --link <address>      opens the game with an invitation link
            --cpu                 draws without the graphics card
            --gpu                 draws with OpenGL even if no graphics card is behind it
            --editor              opens the layout editor for developers instead of the game
            --help                shows this text
        """;

    public string? Data { get; private set; }
    public string Link { get; private set; } = "";
    public Painter Painter { get; private set; }
    public bool Editor { get; private set; }
    public bool Help { get; private set; }

    /// <summary>Null if an argument is unknown or incomplete.</summary>
    public static Options? Read(string[] arguments)
    {
        var options = new Options();
        for (var i = 0; i < arguments.Length; i++)
        {
            switch (arguments[i])
            {
                case "--data" when i + 1 < arguments.Length:
                    options.Data = Path.GetFullPath(arguments[++i]);
                    break;
                case "--link" when i + 1 < arguments.Length:
                    options.Link = arguments[++i];
                    break;
                case "--cpu":
                    options.Painter = Painter.Processor;
                    break;
                case "--gpu":
                    options.Painter = Painter.Card;
                    break;
                case "--editor":
                    options.Editor = true;
                    break;
                case "--help":
                    options.Help = true;
                    break;
                default:
                    return null;
            }
        }
        return options;
    }
}

enum ExitCode { Success = 0, Fault = 1, WrongOptions = 2, AlreadyOpen = 3, NoWindow = 4, NotSaved = 5 }
