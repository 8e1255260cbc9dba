namespace Game;

/// <summary>
/// A panel with small things to drag into the room. It slides in from the side, and away when another one comes. What it
/// consists of is described by <see cref="InventoryPanelView"/>.
/// </summary>
public abstract class InventoryPanel(Action<RoomEvents> tellExpanded, Action<RoomEvents> tellShrinked) : GameComponent
{
    internal PanelMover panel = null!;
    internal SceneObject addCellButton = null!;
    internal SceneObject closeButton = null!;
    internal SceneObject dragText = null!;

    /// <summary>Said while there is nothing to drag.</summary>
    internal SceneObject emptyText = null!;

    bool isOut;

    protected static AccountData? Account => Service<HomeAccountDataProvider>().Data;
    protected static ILocalHub Server => Service<ILocalHub>();

    protected override void Created()
    {
        closeButton.Get<Button>().Click.Bind(Shrink);
        Events<SystemEvents>().AccountDataAvailable += _ => Refresh();
        Events<GameContextEvents>().GameContextActivated += (name, _) =>
        {
            if (name == nameof(HomeRoomGameContext)) TellContextHelp();
            if (name == nameof(LogoutScreenGameContext)) Refresh();
        };
    }

    /// <summary>Shows what is there now.</summary>
    /// <returns>Whether there is anything.</returns>
    protected abstract bool Fill();

    protected void Refresh() => emptyText.Active = !(dragText.Active = Fill());

    protected void ChangeAndRefresh(Action<AccountData> change)
    {
        if (Service<HomeAccountDataProvider>().Change(change)) Refresh();
    }

    protected void Toggle()
    {
        if (isOut) Shrink();
        else
        {
            isOut = true;
            tellExpanded(Events<RoomEvents>());
            Slide();
        }
    }

    protected void Shrink()
    {
        if (!isOut) return;
        isOut = false;
        tellShrinked(Events<RoomEvents>());
        Slide();
    }

    /// <summary>Who changes his mind on the way is heard at its end.</summary>
    void Slide()
    {
        if (isOut) panel.ShowAnimated(Arrived);
        else panel.HideAnimated(Arrived);
    }

    void Arrived()
    {
        TellContextHelp();
        if (panel.IsVisible != isOut) Slide();
    }

    /// <summary>There is something to explain while one of the panels is out.</summary>
    void TellContextHelp() =>
        Events<GlobalUIEvents>().ContextHelpButtonAvailable?.Invoke(Owner.Parent!.All<PanelMover>().Exists(panel => panel.IsVisible));
}
