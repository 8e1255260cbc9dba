namespace Game;

/// <summary>
/// A tab. A click raises <see cref="RoomEvents.WindowPanelSwitched"/>, and the tab selects itself whenever that event names its page. An
/// inactive tab ignores the event. <see cref="Kit.Tab"/> builds its object.
/// </summary>
public class PanelSwitchButton(Term caption) : UIButtonActor
{
    readonly (string Category, string Name) panel = PanelSwitching.PanelOf(caption);
    bool isSelected;

    public Term Caption => caption;
    public Picture selectedSprite { get; init; } = Art.Ui.Kit.TabActive;
    public Picture unselectedSprite { get; init; } = Art.Ui.Kit.Tab;

    protected virtual Picture? SelectedSprite => selectedSprite;
    protected virtual Picture? UnselectedSprite => unselectedSprite;

    Frame buttonImage => field ??= Owner.All<Frame>().First();
    TextColorChanger fontColorChanger => field ??= Owner.Get<TextColorChanger>();

    public void SwitchPanel() => Events<RoomEvents>().WindowPanelSwitched?.Invoke(panel.Category, panel.Name);

    /// <summary>Selects this tab if the event names its page; the tab bar then deselects the others and turns the page.</summary>
    public void OnPanelSwitched(string category, string name)
    {
        if (!Owner.ActiveInHierarchy || (category, name) != panel) return;
        var tabs = Owner.FindUpwards<Choice>()!;
        tabs.Set(tabs.Options.TakeWhile(tab => tab.Button != button).Count());
    }

    /// <summary>Called by the tab bar, also while the view is still being built.</summary>
    public void SetSelected(bool selected)
    {
        isSelected = selected;
        if (IsCreated) SetPresentation(selected);
    }

    protected override void Created()
    {
        base.Created();
        Events<RoomEvents>().WindowPanelSwitched += OnPanelSwitched;
        SetPresentation(isSelected);
    }

    protected override void OnClick() => SwitchPanel();

    /// <summary>Shows the tab again after its pictures have changed.</summary>
    protected void Refresh() => SetPresentation(isSelected);

    /// <summary>Shows the tab as selected or not. A selected tab is taller and covers the line below the tab bar.</summary>
    protected virtual void SetPresentation(bool active)
    {
        buttonImage.Look = active ? SelectedSprite : UnselectedSprite;
        buttonImage.Owner.Fill(0, active ? 0 : 8, 0, active ? 3 : 5);
        if (active) fontColorChanger.SetActiveColor();
        else fontColorChanger.SetInactiveColor();
    }
}

/// <summary>
/// Identifies a window's pages by their tab captions: <c>Events&lt;RoomEvents&gt;().SwitchPanel(Terms.Screens.ShopWindow_SeasonedTab)</c>
/// </summary>
public static class PanelSwitching
{
    extension(RoomEvents room)
    {
        /// <summary>Opens this tab's page, as a click on the tab does.</summary>
        public void SwitchPanel(Term tab)
        {
            var (category, name) = PanelOf(tab);
            room.WindowPanelSwitched?.Invoke(category, name);
        }

        /// <summary>Calls <paramref name="opened"/> whenever this tab's page is requested, even if it is already open.</summary>
        public void WhenSwitched(Term tab, Action opened)
        {
            var panel = PanelOf(tab);
            room.WindowPanelSwitched += (category, name) =>
            {
                if ((category, name) == panel) opened();
            };
        }
    }

    /// <summary>Splits a caption key such as "ShopWindow_ItemsTab" into the window and the tab name.</summary>
    public static (string Category, string Name) PanelOf(Term tab) =>
        tab.Name.LastIndexOf('_') is >= 0 and var end ? (tab.Name[..end], tab.Name[(end + 1)..]) : ("", tab.Name);
}
