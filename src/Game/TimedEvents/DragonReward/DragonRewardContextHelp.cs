namespace Game;

/// <summary>Explains the prize party on several pages.</summary>
public sealed class DragonRewardContextHelp() : EventWindow<DragonRewardEvents>(
    (dragon, open) => dragon.OpenContextHelp += open, (dragon, close) => dragon.CloseContextHelp += close)
{
    public required Pages helpPages { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<DragonRewardEvents>().ContextHelpFlipPage += OnContextHelpFlipPage;
        Events<SystemEvents>().AccountDataUnavailable += Close;
    }

    protected override void Open()
    {
        if (Element.IsVisible) return;
        base.Open();
        OnContextHelpFlipPage(1);
    }

    /// <param name="page">Counts from 1.</param>
    void OnContextHelpFlipPage(int page)
    {
        if (page < 1 || page > helpPages.Owner.Children.Count) return;
        Debug.Log(this, $"Displaying page {page} ({helpPages.Owner.Children[page - 1].Name})", "DisplayHelpPage");
        helpPages.Show(page - 1);
    }
}

public sealed class DragonRewardOpenContextHelpButton() : EventButton<DragonRewardEvents>(dragon => dragon.OpenContextHelp?.Invoke());

public sealed class DragonRewardCloseContextHelpButton() : EventButton<DragonRewardEvents>(dragon => dragon.CloseContextHelp?.Invoke());

public sealed class DragonRewardContextHelpFlipPageButton : UIButtonActor
{
    /// <summary>Counts from 1.</summary>
    public required int pageIndex { get; init; }

    protected override void OnClick() => Events<DragonRewardEvents>().ContextHelpFlipPage?.Invoke(pageIndex);
}
