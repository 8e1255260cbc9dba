using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>A native error dialog, for when the game cannot show anything itself.</summary>
public static unsafe class MessageBox
{
    /// <summary>Logs the message and shows it, blocking until it is dismissed. Without a screen it is only logged.</summary>
    public static void Show(string title, string message)
    {
        Log.Error(message);
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, message, null);
    }
}
