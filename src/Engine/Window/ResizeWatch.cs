using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// Keeps the window alive while the player moves or resizes it: on Windows and macOS the main loop stands still as long as the mouse button is
/// held, but the system asks for new pictures meanwhile.
/// </summary>
sealed unsafe class ResizeWatch : IDisposable
{
    readonly Action showFrame;
    GCHandle handle;

    /// <param name="showFrame">Runs on the thread of the main loop.</param>
    public ResizeWatch(Action showFrame)
    {
        this.showFrame = showFrame;
        handle = GCHandle.Alloc(this);
        SDL_AddEventWatch(&Hear, GCHandle.ToIntPtr(handle));
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool Hear(nint watch, SDL_Event* sdlEvent)
    {
        var isResizing = sdlEvent->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && sdlEvent->window.data1 != 0;
        if (isResizing) ((ResizeWatch)GCHandle.FromIntPtr(watch).Target!).Show();
        return true;
    }

    void Show()
    {
        try { showFrame(); }
        catch (Exception fault) { Log.Error("Resizing the window", fault); } // it cannot pass through SDL
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&Hear, GCHandle.ToIntPtr(handle));
        handle.Free();
    }
}
