namespace Engine;

/// <summary>
/// Routes keys to the focused control or, if there is none, to an uncovered form or button. Escape leaves the control and reaches the button too.
/// </summary>
public sealed class Keyboard(Display display)
{
    /// <param name="isRepeat">The key is auto-repeating. Repeats reach only the focused control, not forms or buttons.</param>
    public void Press(EditKey key, KeyModifiers modifiers = KeyModifiers.None, bool isRepeat = false)
    {
        display.NoteInput();
        var receiver = display.Focus;
        receiver?.Press(key, modifiers);
        var hasEndedInput = key == EditKey.Escape && display.Focus is null;
        if (!isRepeat && (receiver is null || hasEndedInput)) PressInFront(key);
    }

    void PressInFront(EditKey key)
    {
        if (display.Owner.All<Form>().Any(form => form.TryPress(key))) return;
        _ = display.Owner.All<Button>().Any(button => button.TryPress(key));
    }
}
