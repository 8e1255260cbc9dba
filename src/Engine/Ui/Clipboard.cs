namespace Engine;

/// <summary>The text clipboard. The game window connects it to the system's; without a window it is local to the process.</summary>
public static class Clipboard
{
    static string kept = "";

    public static Func<string> Get { get; set; } = static () => kept;
    public static Action<string> Set { get; set; } = static text => kept = text;
}
