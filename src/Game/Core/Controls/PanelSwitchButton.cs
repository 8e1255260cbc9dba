namespace Game;

/// <summary>
/// A tab. A click raises <see cref="RoomEvents.WindowPanelSwitched"/>, and the tab selects itself whenever that event names its page. An
/// inactive tab ignores the event.
/// </summary>
public sealed class PanelSwitchButton(Term caption) : UIButtonActor
{
    protected override void Created()
    {
        base.Created();
        Events<RoomEvents>().WhenSwitched(caption, Open);
    }

    protected override void OnClick() => Events<RoomEvents>().SwitchPanel(caption);

    void Open()
    {
        if (!Owner.ActiveInHierarchy) return;
        var tabs = Owner.FindUpwards<Choice>()!;
        tabs.Set(tabs.Options.TakeWhile(tab => tab.Button != button).Count());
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
    static (string Category, string Name) PanelOf(Term tab) =>
        tab.Name.LastIndexOf('_') is >= 0 and var end ? (tab.Name[..end], tab.Name[(end + 1)..]) : ("", tab.Name);
}
