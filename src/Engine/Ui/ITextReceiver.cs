using SkiaSharp;

namespace Engine;

/// <summary>The editing keys. The letters are shortcuts with <see cref="KeyModifiers.Control"/>: select all, copy, paste, cut, undo.</summary>
public enum EditKey { Left, Right, Home, End, Backspace, Delete, Enter, Tab, Escape, Space, A, C, V, X, Z }

/// <summary>The modifier keys that are held. Control is the system's shortcut key, which is Command on macOS.</summary>
[Flags]
public enum KeyModifiers { None = 0, Shift = 1, Control = 2, Alt = 4 }

/// <summary>Receives keyboard input while it has the focus.</summary>
public interface ITextReceiver
{
    void Type(string text);
    void Press(EditKey key, KeyModifiers modifiers);

    /// <summary>Sets the text that an input method is composing; empty text ends the composition. The caret is an index into that text.</summary>
    void Compose(string text, int caret);

    /// <summary>The caret's rectangle in local space (y down), where input methods show their suggestions.</summary>
    SKRect CaretArea { get; }

    /// <summary>Called when the receiver gains or loses the focus.</summary>
    void FocusChanged() { }
}
