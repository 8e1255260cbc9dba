using Engine;
using Xunit;

namespace Tests;

/// <summary>A test that draws with OpenGL, but needs neither a screen nor a card. Skipped where there is no driver.</summary>
public sealed class CardTheoryAttribute : TheoryAttribute
{
    public CardTheoryAttribute() => Skip = OpenGl.WhyMissing;
}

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
