using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

public static unsafe class SystemLanguage
{
    /// <summary>Returns the first of the system's preferred languages into which the whole game is translated, else English.</summary>
    public static string Choose()
    {
        int count;
        var locales = SDL_GetPreferredLocales(&count);
        var wanted = new string?[count];
        for (var i = 0; i < count; i++) wanted[i] = Marshal.PtrToStringUTF8((nint)locales[i]->language);
        SDL_free(locales);
        return ChooseFrom(wanted);
    }

    internal static string ChooseFrom(IEnumerable<string?> wanted) =>
        wanted.FirstOrDefault(language => language is not null && Language.IsComplete(language)) ?? Language.Fallback;
}
