namespace Game;

/// <summary>Shows one child of its object at a time, selected by tabs or by <see cref="Show"/>.</summary>
/// <param name="pageOfTab">The zero-based page of each tab, for tabs that share one. By default each tab has its own.</param>
public sealed class Pages(Choice? choice = null, params int[] pageOfTab) : Component
{
    const float FadeTime = 0.15f;

    /// <summary>Zero-based index of the visible page.</summary>
    public int Open { get; private set; }

    public void Show(int page)
    {
        Open = page;
        if (choice is not null && PageOf(choice.Selected) != page) choice.SetQuietly(pageOfTab is [] ? page : Array.IndexOf(pageOfTab, page));
        for (var i = 0; i < Owner.Children.Count; i++)
        {
            Owner.Children[i].Hidden = i != page;
            Owner.Children[i].StopTweens();
            Owner.Children[i].Opacity = 1;
        }
    }

    protected override void Created()
    {
        choice?.Changed.AddListener(tab => Turn(PageOf(tab)));
        Show(choice is null ? Open : PageOf(choice.Selected));
    }

    void Turn(int page)
    {
        Show(page);
        if (page >= Owner.Children.Count) return;
        Owner.Children[page].Opacity = 0;
        Owner.Children[page].FadeTo(1, FadeTime);
    }

    int PageOf(int tab) => pageOfTab is [] ? tab : pageOfTab[tab];
}
