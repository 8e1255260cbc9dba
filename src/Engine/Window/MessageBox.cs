using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>A message of the system, for when the game itself can show nothing.</summary>
public static unsafe class MessageBox
{
    /// <summary>Waits until the player has read it. Where there is no screen it stands only in the log.</summary>
    public static void Show(string title, string message)
    {
        Log.Error(message);
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, message, null);
    }
}
