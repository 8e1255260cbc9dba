namespace Game;

/// <summary>Shows one child of its object at a time, selected by tabs or by <see cref="Show"/>.</summary>
public sealed class Pages(Choice? choice = null) : Component
{
    const float FadeTime = 0.15f;

    /// <summary>Zero-based index of the visible page.</summary>
    public int Open { get; private set; } = choice?.Selected ?? 0;

    public void Show(int page)
    {
        Open = page;
        choice?.SetQuietly(page);
        for (var i = 0; i < Owner.Children.Count; i++) Owner.Children[i].Hidden = i != page;
    }

    protected override void Created()
    {
        choice?.Changed.AddListener(Turn);
        Show(choice?.Selected ?? Open);
    }

    void Turn(int page)
    {
        Show(page);
        if (page >= Owner.Children.Count) return;
        Owner.Children[page].Opacity = 0;
        Owner.Children[page].FadeTo(1, FadeTime);
    }
}
