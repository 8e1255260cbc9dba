namespace Engine;

/// <summary>
/// Routes keys to the focused control or, if there is none, to an uncovered form or button. Escape leaves the control and reaches the button too.
/// </summary>
public sealed class Keyboard(Display display)
{
    /// <summary>Seconds after which a press has nothing to do with the one before.</summary>
    const double Pause = 1;

    readonly Attention attention = new(display);

    /// <summary>The button that Enter has found last. Escape leaves it as it is, since each of its presses may find another button.</summary>
    SceneObject? entered;

    /// <summary>The mouse or a finger has pressed something since the last key. Who changes the hand does not hammer.</summary>
    internal bool IsInterrupted { private get; set; }

    /// <param name="isRepeat">The key is auto-repeating. Repeats edit text, but press nothing.</param>
    public void Press(EditKey key, KeyModifiers modifiers = KeyModifiers.None, bool isRepeat = false)
    {
        display.NoteInput();
        if (isRepeat && key == EditKey.Enter) return;
        var receiver = display.Focus;
        receiver?.Press(key, modifiers);
        var hasEndedInput = key == EditKey.Escape && display.Focus is null;
        if (!isRepeat && (receiver is null || hasEndedInput)) PressInFront(key);
    }

    /// <summary>
    /// Presses the button that a key has found, unless its window has just come up after another press. Two presses of Escape may leave two
    /// windows, but Enter, pressed twice on a message, does not send the form beneath it again.
    /// </summary>
    internal void Press(Button button, EditKey key)
    {
        if (attention.Idle > Pause || IsInterrupted) attention.Turn();
        IsInterrupted = false;
        if (key == EditKey.Enter) entered = button.Owner;
        if (attention.TakesPress(Sight.Of(button.Owner) with { Control = entered })) button.Press();
    }

    void PressInFront(EditKey key)
    {
        if (display.Owner.All<Form>().Any(form => form.TryPress(key))) return;
        _ = display.Owner.All<Button>().Any(button => button.TryPress(key));
    }
}
