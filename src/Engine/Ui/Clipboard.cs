namespace Engine;

/// <summary>The text that programs hand to each other. The window connects it to the system; without a window it stays in the game.</summary>
public static class Clipboard
{
    static string kept = "";

    public static Func<string> Get { get; set; } = static () => kept;
    public static Action<string> Set { get; set; } = static text => kept = text;
}
