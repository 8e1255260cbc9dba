using SkiaSharp;

namespace Engine;

/// <summary>The keys that edit text. The letters count together with <see cref="KeyModifiers.Control"/>: all, copy, paste, cut, undo.</summary>
public enum EditKey { Left, Right, Home, End, Backspace, Delete, Enter, Tab, Escape, A, C, V, X, Z }

/// <summary>What is held down. Control stands for whatever the system uses for its shortcuts.</summary>
[Flags]
public enum KeyModifiers { None = 0, Shift = 1, Control = 2, Alt = 4 }

/// <summary>Takes what is typed while it has the focus.</summary>
public interface ITextReceiver
{
    void Type(string text);
    void Press(EditKey key, KeyModifiers modifiers);

    /// <summary>What an input method has put together so far; an empty text ends it. The caret counts in characters of that text.</summary>
    void Compose(string text, int caret);

    /// <summary>Where the next letter will stand, in the object's own space (y down). Input methods show their suggestions there.</summary>
    SKRect CaretArea { get; }

    /// <summary>It has got the focus, or lost it.</summary>
    void FocusChanged() { }
}
