using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

public static unsafe class SystemLanguage
{
    /// <summary>Returns the first of the system's preferred languages that the game supports, else English.</summary>
    public static string Choose()
    {
        int count;
        var wanted = SDL_GetPreferredLocales(&count);
        var spoken = Language.All;
        var choice = "en";
        for (var i = count - 1; i >= 0; i--)
            if (Marshal.PtrToStringUTF8((nint)wanted[i]->language) is { } language && spoken.Contains(language)) choice = language;
        SDL_free(wanted);
        return choice;
    }
}
