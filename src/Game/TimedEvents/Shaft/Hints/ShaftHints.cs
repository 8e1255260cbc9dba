namespace Game;

/// <summary>The controls of one page of advice. The flip buttons are used only where all pages are shown.</summary>
public sealed record HintPageControls(
    ShaftHintPageContent hintPageContent, Button actionButton,
    ShaftEventHintFlipPageButton previousPageFlipButton, ShaftEventHintFlipPageButton nextPageFlipButton);

/// <summary>Shows the server's advice about the shaft, fetched at each opening. Does not open if none applies.</summary>
public abstract class ShaftHintPresentation(
    Action<ShaftEventInterfaceEvents, EVEvent> openOn, Action<ShaftEventInterfaceEvents, EVEvent> closeOn,
    Func<ShaftEventInterfaceEvents, EVEvent?> closing) : EventWindow<ShaftEventInterfaceEvents>(openOn, closeOn)
{
    /// <summary>Counts the openings and closings, so that late advice does not open a window after a logout.</summary>
    int request;

    public required HintPageControls[] hintPageControls { get; init; }

    /// <summary>The index of the page shown; -1 while none applies.</summary>
    protected int currentHintIndex { get; set; } = -1;

    protected override void Created()
    {
        base.Created();
        Events<GameContextEvents>().ActivateGameContext += (_, _) => Close();
        Events<SystemEvents>().AccountDataUnavailable += Close;
    }

    protected override void Open()
    {
        if (!element.IsVisible) OpenAsync(++request).Forget("Getting advice about the shaft");
    }

    protected override void Close()
    {
        request++;
        base.Close();
    }

    /// <summary>Chooses the page to open with.</summary>
    /// <param name="viewable">The indices of the pages that apply; at least one.</param>
    protected abstract int Choose(IReadOnlyList<int> viewable);

    /// <summary>Called instead of opening while no page applies.</summary>
    protected virtual void TellNone() { }

    protected void DisplayHelpPage()
    {
        Debug.Log(this, $"Displaying page {currentHintIndex} ({hintPageControls[currentHintIndex].hintPageContent.GetType().Name})");
        Owner.All<Pages>().First().Show(currentHintIndex);
    }

    async Task OpenAsync(int current)
    {
        var hints = await BusyServerCall.GetAsync(LocalHub.GetShaftEventUserHints());
        if (current != request || hints is null) return;
        SetupRules(hints);
        if (currentHintIndex < 0)
        {
            TellNone();
            return;
        }
        DisplayHelpPage();
        base.Open();
    }

    void SetupRules(ShaftEventUserHints hints)
    {
        List<int> viewable = [];
        for (var i = 0; i < hintPageControls.Length; i++)
        {
            var (content, action) = (hintPageControls[i].hintPageContent, hintPageControls[i].actionButton);
            action.Click.RemoveAllListeners();
            if (!content.CanBeViewed(hints))
            {
                Debug.Log(this, $"Hint page {i + 1} cannot be viewed");
                continue;
            }
            content.Setup(hints);
            action.Click.AddListener(() => OnActionButton(content.PerformAction));
            viewable.Add(i);
        }
        currentHintIndex = viewable.Count > 0 ? Choose(viewable) : -1;
        Debug.Log(this, $"viewablePages={viewable.Count}, currentHintIndex={currentHintIndex}");
    }

    void OnActionButton(Action action)
    {
        closing(Events<ShaftEventInterfaceEvents>())?.Invoke();
        action();
    }
}

/// <summary>Shows one piece of advice, chosen at random, after a round.</summary>
public sealed class ShaftEventHintWindow() : ShaftHintPresentation(
    (shaft, open) => shaft.OpenHintWindow += open, (shaft, close) => shaft.CloseHintWindow += close, shaft => shaft.CloseHintWindow)
{
    protected override int Choose(IReadOnlyList<int> viewable) => viewable[Random.Shared.Next(viewable.Count)];
}

/// <summary>Shows all advice that applies, with buttons from page to page.</summary>
public sealed class ShaftEventHints() : ShaftHintPresentation(
    (shaft, open) => shaft.OpenHint += open, (shaft, close) => shaft.CloseHint += close, shaft => shaft.CloseHint)
{
    protected override void Created()
    {
        base.Created();
        Events<ShaftEventInterfaceEvents>().HintFlipPage += OnHintFlipPage;
    }

    protected override int Choose(IReadOnlyList<int> viewable)
    {
        for (var i = 0; i < viewable.Count; i++)
        {
            var page = hintPageControls[viewable[i]];
            Lead(page.previousPageFlipButton, i > 0 ? viewable[i - 1] : null);
            Lead(page.nextPageFlipButton, i + 1 < viewable.Count ? viewable[i + 1] : null);
        }
        return viewable[0];
    }

    /// <summary>Answers the press on the shaft's button, for example during the whole last round.</summary>
    protected override void TellNone() => Events<GlobalUIEvents>().ShowMessage(Terms.Screens.ShaftEventHints_NoneText);

    static void Lead(ShaftEventHintFlipPageButton button, int? page)
    {
        button.Owner.Active = page is not null;
        button.PageIndex = page + 1 ?? -1;
    }

    void OnHintFlipPage(int pageIndex)
    {
        if (pageIndex < 1 || pageIndex > hintPageControls.Length) return;
        currentHintIndex = pageIndex - 1;
        DisplayHelpPage();
    }
}

public sealed class ShaftEventHintFlipPageButton : UIButtonActor
{
    /// <summary>Counts from 1.</summary>
    public int PageIndex { get; set; }

    protected override void OnClick() => Events<ShaftEventInterfaceEvents>().HintFlipPage?.Invoke(PageIndex);
}

public sealed class ShaftEventCloseHintButton() : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.CloseHint?.Invoke());
public sealed class ShaftEventCloseHintWindowButton() : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.CloseHintWindow?.Invoke());
