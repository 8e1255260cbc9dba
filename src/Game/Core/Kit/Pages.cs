namespace Game;

/// <summary>Shows one of its object's children at a time: the one whose tab is chosen, or the one that code asks for.</summary>
public sealed class Pages(Choice? choice = null) : Component
{
    const float FadeTime = 0.15f;

    /// <summary>Counted from 0.</summary>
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
