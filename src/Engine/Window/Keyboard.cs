namespace Engine;

/// <summary>Brings keys to whoever is being written in, else to the form or button in front.</summary>
public sealed class Keyboard(Display display)
{
    /// <param name="isRepeat">The key is being held. It writes on, but presses nothing a second time.</param>
    public void Press(EditKey key, KeyModifiers modifiers = KeyModifiers.None, bool isRepeat = false)
    {
        if (display.Focus is { } receiver) receiver.Press(key, modifiers);
        else if (!isRepeat) PressInFront(key);
    }

    void PressInFront(EditKey key)
    {
        if (display.Owner.All<Form>().Any(form => form.TryPress(key))) return;
        _ = display.Owner.All<Button>().Any(button => button.TryPress(key));
    }
}
