namespace Game;

/// <summary>A window of help pages, which opens with the first one. A logout closes it.</summary>
/// <param name="flipOn">Hears which page to turn to, counted from 1.</param>
public abstract class HelpWindow<TEvents>(
    Action<TEvents, EVEvent> openOn, Action<TEvents, EVEvent> closeOn, Action<TEvents, EVEvent<int>> flipOn)
    : EventWindow<TEvents>(openOn, closeOn) where TEvents : class, IEventProvider, new()
{
    public required Pages helpPages { get; init; }

    protected override void Created()
    {
        base.Created();
        flipOn(Events<TEvents>(), OnContextHelpFlipPage);
        Events<GameContextEvents>().ActivateGameContext += (_, _) => Close(); // a notice can lead away from what it explains
        Events<SystemEvents>().AccountDataUnavailable += Close;
    }

    protected override void Open()
    {
        if (element.IsVisible) return;
        base.Open();
        OnContextHelpFlipPage(1);
    }

    void OnContextHelpFlipPage(int page)
    {
        if (page < 1 || page > helpPages.Owner.Children.Count) return;
        Debug.Log(this, $"Displaying page {page} ({helpPages.Owner.Children[page - 1].Name})", "DisplayHelpPage");
        helpPages.Show(page - 1);
    }
}
