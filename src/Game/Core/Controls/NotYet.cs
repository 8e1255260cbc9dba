namespace Game;

/// <summary>
/// Marks an unfinished screen or window: each of its buttons that has no click listener shows a "still being built" message. Buttons that have
/// a listener are left alone.
/// </summary>
public sealed class NotYet : GameComponent, IFirstStep
{
    public static void ShowMessage() =>
        EVGlobal.Events<GlobalUIEvents>().ShowMessage(Terms.Screens.General_NotYetText);

    void IFirstStep.FirstStep()
    {
        var window = Owner.FindUpwards<WindowElement>();
        foreach (var button in Owner.All<Button>())
            if (!button.Click.HasListeners && button.Owner.FindUpwards<WindowElement>() == window) button.Click.AddListener(ShowMessage);
    }
}
