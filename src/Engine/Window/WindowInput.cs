using System.Numerics;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Passes SDL mouse and keyboard events to the scene.</summary>
sealed unsafe class WindowInput(SDL_Window* window)
{
    /// <summary>
    /// In nanoseconds: a press that follows a release this soon, in the same place, is the same click again. Window managers on X11 that raise
    /// a window by clicking pass on very short clicks twice, as touchpads and remote desktops send them. The place counts because X11's events
    /// have the time at which the frame finds them: after a long one, all presses seem to come at once.
    /// </summary>
    const ulong EchoTime = 40_000_000;

    ITextReceiver? focus;
    SDL_Rect textInputArea;
    SDL_MouseButtonEvent lastRelease;

    public void Handle(SDL_Event sdlEvent, LiveEditing game)
    {
        switch (sdlEvent.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                game.Do(PlaceOf(sdlEvent.motion.x, sdlEvent.motion.y), static (scene, place) => scene.Display.Pointer.Move(place));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when IsEcho(sdlEvent.button):
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when IdOf(sdlEvent.button.Button) is { } id:
                var pressed = (Place: PlaceOf(sdlEvent.button.x, sdlEvent.button.y), Id: id);
                game.Do(pressed, static (scene, button) => scene.Display.Pointer.Down(button.Place, button.Id));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when IdOf(sdlEvent.button.Button) is { } id:
                lastRelease = sdlEvent.button;
                var released = (Place: PlaceOf(sdlEvent.button.x, sdlEvent.button.y), Id: id);
                game.Do(released, static (scene, button) => scene.Display.Pointer.Up(button.Place, button.Id));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                game.Do(0, static (scene, _) => scene.Display.Pointer.Leave());
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                game.Do(0, static (scene, _) => scene.Display.Pointer.Cancel());
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL when sdlEvent.wheel.y != 0: // a touchpad also sends swipes to the side
                var wheel = (Place: PlaceOf(sdlEvent.wheel.mouse_x, sdlEvent.wheel.mouse_y), Notches: sdlEvent.wheel.y);
                game.Do(wheel, static (scene, wheel) => scene.Display.Pointer.Wheel(wheel.Place, wheel.Notches));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT when sdlEvent.text.GetText() is { } text:
                game.Do(text, static (scene, text) => scene.Display.Focus?.Type(text));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                var unfinished = (Text: sdlEvent.edit.GetText() ?? "", Caret: sdlEvent.edit.start);
                game.Do(unfinished, static (scene, unfinished) => scene.Display.Focus?.Compose(unfinished.Text, unfinished.Caret));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when KeyOf(sdlEvent.key.key) is { } key:
                var press = (Key: key, Modifiers: ModifiersOf(sdlEvent.key.mod), IsRepeat: (bool)sdlEvent.key.repeat);
                game.Do(press, static (scene, press) => scene.Display.Keyboard.Press(press.Key, press.Modifiers, press.IsRepeat));
                break;
        }
    }

    /// <summary>Enables text input while a control has the focus, and positions the input method's suggestions at the caret.</summary>
    public void Follow(Display display)
    {
        if (display.Focus != focus)
        {
            if (focus is not null) SDL_StopTextInput(window);
            focus = display.Focus;
            if (focus is not null) SDL_StartTextInput(window);
        }
        if (focus is not Component { IsDestroyed: false, Owner: { Canvas: { } canvas } field }) return;
        var place = PlaceOf(focus.CaretArea, field, canvas);
        if (place.Equals(textInputArea)) return;
        textInputArea = place;
        SDL_SetTextInputArea(window, &place, 0);
    }

    /// <summary>Converts a local rectangle of an object to window coordinates.</summary>
    SDL_Rect PlaceOf(SKRect area, SceneObject item, UiCanvas canvas)
    {
        var (toWorld, density) = (item.Transform.WorldMatrix, SDL_GetWindowPixelDensity(window));
        var lowerLeft = canvas.ToScreen(Vector2.Transform(new(area.Left, -area.Bottom), toWorld)) / density;
        var upperRight = canvas.ToScreen(Vector2.Transform(new(area.Right, -area.Top), toWorld)) / density;
        var size = upperRight - lowerLeft;
        return new() { x = (int)lowerLeft.X, y = (int)(PixelHeight / density - upperRight.Y), w = (int)size.X, h = (int)size.Y };
    }

    bool IsEcho(SDL_MouseButtonEvent press) =>
        (press.Button, press.x, press.y) == (lastRelease.Button, lastRelease.x, lastRelease.y) && press.timestamp - lastRelease.timestamp < EchoTime;

    static int? IdOf(SDLButton button) => button switch
    {
        SDLButton.SDL_BUTTON_LEFT => PointerId.Left,
        SDLButton.SDL_BUTTON_RIGHT => PointerId.Right,
        SDLButton.SDL_BUTTON_MIDDLE => PointerId.Middle,
        _ => null,
    };

    static EditKey? KeyOf(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_LEFT => EditKey.Left,
        SDL_Keycode.SDLK_RIGHT => EditKey.Right,
        SDL_Keycode.SDLK_HOME => EditKey.Home,
        SDL_Keycode.SDLK_END => EditKey.End,
        SDL_Keycode.SDLK_BACKSPACE => EditKey.Backspace,
        SDL_Keycode.SDLK_DELETE => EditKey.Delete,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => EditKey.Enter,
        SDL_Keycode.SDLK_TAB => EditKey.Tab,
        SDL_Keycode.SDLK_ESCAPE => EditKey.Escape,
        SDL_Keycode.SDLK_SPACE => EditKey.Space,
        SDL_Keycode.SDLK_A => EditKey.A,
        SDL_Keycode.SDLK_C => EditKey.C,
        SDL_Keycode.SDLK_V => EditKey.V,
        SDL_Keycode.SDLK_X => EditKey.X,
        SDL_Keycode.SDLK_Z => EditKey.Z,
        _ => null,
    };

    /// <summary>Converts the modifiers. Control is ignored while Alt is held, because many keyboards type letters with both (AltGr).</summary>
    static KeyModifiers ModifiersOf(SDL_Keymod held)
    {
        var modifiers = (held & SDL_Keymod.SDL_KMOD_SHIFT) != 0 ? KeyModifiers.Shift : KeyModifiers.None;
        if ((held & SDL_Keymod.SDL_KMOD_ALT) != 0) return modifiers | KeyModifiers.Alt;
        var shortcut = OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL;
        return (held & shortcut) != 0 ? modifiers | KeyModifiers.Control : modifiers;
    }

    /// <summary>Converts window coordinates (y down) to pixels from the lower left corner.</summary>
    Vector2 PlaceOf(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(window);
        return new(x * density, PixelHeight - y * density);
    }

    int PixelHeight
    {
        get
        {
            int height;
            SDL_GetWindowSizeInPixels(window, null, &height);
            return height;
        }
    }
}
