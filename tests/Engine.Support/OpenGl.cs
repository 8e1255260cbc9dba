using Engine;

namespace Tests;

public static class OpenGl
{
    /// <summary>Why this machine cannot draw with OpenGL; null if it can, be it with a card or without.</summary>
    public static string? WhyMissing { get; } = Try();

    static string? Try()
    {
        try
        {
            new CardPicture(new(8, 8)).Dispose();
            return null;
        }
        catch (NoWindowException fault) { return $"there is no OpenGL: {fault.Message}"; }
    }
}
