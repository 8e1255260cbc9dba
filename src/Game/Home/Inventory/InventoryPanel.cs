namespace Game;

/// <summary>
/// Base of the potion and modifier panels, whose entries are dragged into the room. A panel slides in from the side, and out when the other one
/// opens. <see cref="InventoryPanelView"/> builds it.
/// </summary>
public abstract class InventoryPanel(Action<RoomEvents> raiseExpanded, Action<RoomEvents> raiseShrinked) : GameComponent
{
    internal PanelMover panel = null!;
    internal SceneObject addCellButton = null!;
    internal SceneObject closeButton = null!;
    internal SceneObject dragText = null!;

    /// <summary>The hint shown while the panel is empty.</summary>
    internal SceneObject emptyText = null!;

    bool isExpanded;

    protected override void Created()
    {
        closeButton.Get<Button>().Click.Bind(Shrink);
        Events<SystemEvents>().AccountDataAvailable += _ => Refresh();
        Events<GameContextEvents>().GameContextActivated += (name, _) =>
        {
            if (name == nameof(HomeRoomGameContext)) UpdateContextHelp();
            if (name == nameof(LogoutScreenGameContext)) Refresh();
        };
    }

    /// <summary>Fills the list from the account.</summary>
    /// <returns>Whether any cell is occupied.</returns>
    protected abstract bool Fill();

    protected void Refresh() => emptyText.Active = !(dragText.Active = Fill());

    protected void ChangeAndRefresh(Action<AccountData> change)
    {
        if (Service<HomeAccountDataProvider>().Change(change)) Refresh();
    }

    protected void Toggle()
    {
        Scene.Display.Pointer.ChangeMeaning(); // the next press on the button takes this back
        if (isExpanded) Shrink();
        else
        {
            isExpanded = true;
            raiseExpanded(Events<RoomEvents>());
            Slide();
        }
    }

    protected void Shrink()
    {
        if (!isExpanded) return;
        isExpanded = false;
        raiseShrinked(Events<RoomEvents>());
        Slide();
    }

    /// <summary>A toggle during the animation takes effect when the animation ends.</summary>
    void Slide()
    {
        if (isExpanded) panel.ShowAnimated(OnSlideEnded);
        else panel.HideAnimated(OnSlideEnded);
    }

    void OnSlideEnded()
    {
        UpdateContextHelp();
        if (panel.IsVisible != isExpanded) Slide();
    }

    /// <summary>Context help is available while either panel is visible.</summary>
    void UpdateContextHelp() =>
        Events<GlobalUIEvents>().ContextHelpButtonAvailable?.Invoke(Owner.Parent!.All<PanelMover>().Exists(panel => panel.IsVisible));
}
