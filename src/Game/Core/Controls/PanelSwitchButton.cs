namespace Game;

/// <summary>A tab. It tells everybody which page it opens, and whoever names that page opens it. A tab that is not there does not answer.</summary>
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

/// <summary>Pages of windows are known by their tabs: <c>Events&lt;RoomEvents&gt;().SwitchPanel(Terms.Screens.ShopWindow_SeasonedTab)</c></summary>
public static class PanelSwitching
{
    extension(RoomEvents room)
    {
        /// <summary>Opens the page behind this tab, as a press on it does.</summary>
        public void SwitchPanel(Term tab)
        {
            var (category, name) = PanelOf(tab);
            room.WindowPanelSwitched?.Invoke(category, name);
        }

        /// <summary>Calls each time that somebody opens the page behind this tab, also when it is open already.</summary>
        public void WhenSwitched(Term tab, Action opened)
        {
            var panel = PanelOf(tab);
            room.WindowPanelSwitched += (category, name) =>
            {
                if ((category, name) == panel) opened();
            };
        }
    }

    /// <summary>The tabs of a window are called "Window_OneTab" and "Window_AnotherTab".</summary>
    static (string Category, string Name) PanelOf(Term tab) =>
        tab.Name.LastIndexOf('_') is >= 0 and var end ? (tab.Name[..end], tab.Name[(end + 1)..]) : ("", tab.Name);
}
