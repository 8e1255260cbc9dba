namespace Game;

/// <summary>Shows one child of its object at a time, selected by tabs or by <see cref="Show"/>.</summary>
/// <param name="pageOf">The page of each tab, if several tabs share one.</param>
public sealed class Pages(Choice? choice = null, params IReadOnlyList<int> pageOf) : Component
{
    const float FadeTime = 0.15f;

    /// <summary>Zero-based index of the visible page, or of its tab if tabs share pages.</summary>
    public int Open { get; private set; } = choice?.Selected ?? 0;

    public void Show(int page)
    {
        Open = page;
        choice?.SetQuietly(page);
        for (var i = 0; i < Owner.Children.Count; i++) Owner.Children[i].Hidden = i != ChildOf(page);
    }

    protected override void Created()
    {
        choice?.Changed.AddListener(Turn);
        Show(choice?.Selected ?? Open);
    }

    void Turn(int page)
    {
        Show(page);
        if (ChildOf(page) >= Owner.Children.Count) return;
        Owner.Children[ChildOf(page)].Opacity = 0;
        Owner.Children[ChildOf(page)].FadeTo(1, FadeTime);
    }

    int ChildOf(int page) => pageOf.Count > 0 ? pageOf[page] : page;
}
