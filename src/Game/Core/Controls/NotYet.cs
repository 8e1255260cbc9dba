namespace Game;

/// <summary>
/// Stands on a screen or window that is not finished: each of its buttons that does nothing yet says so. A feature that
/// gives the button something to do changes nothing here.
/// </summary>
public sealed class NotYet : GameComponent, IFirstStep
{
    public static void Tell() =>
        EVGlobal.Events<GlobalUIEvents>().ShowMessage(Terms.Screens.General_NotYetText);

    void IFirstStep.FirstStep()
    {
        var window = Owner.FindUpwards<WindowElement>();
        foreach (var button in Owner.All<Button>())
            if (!button.Click.HasListeners && button.Owner.FindUpwards<WindowElement>() == window) button.Click.AddListener(Tell);
    }
}
