namespace Game;

/// <summary>Hides the popups at the start.</summary>
public sealed class EditorMenubar : GameComponent, IFirstStep
{
    void IFirstStep.FirstStep() => Events<MenubarEvents>().MenuSelected?.Invoke();
}

/// <summary>Moves the menu bar to the other edge of the window. There is one bar at each edge, of which one is shown.</summary>
public sealed class MenubarSideToggle : UIButtonActor, IFirstStep
{
    public enum MenubarSide { Top, Bottom }

    public required MenubarSide menubarSide { get; init; }
    public required WindowElement menubar { get; init; }

    public void TurnThisMenubarOn() => menubar.Show(instant: true);
    public void TurnThisMenubarOff() => menubar.Hide(instant: true);

    protected override void Created()
    {
        base.Created();
        var isTop = menubarSide is MenubarSide.Top;
        Events<MenubarEvents>().SwitchToTopMenubar += isTop ? TurnThisMenubarOn : TurnThisMenubarOff;
        Events<MenubarEvents>().SwitchToBottomMenubar += isTop ? TurnThisMenubarOff : TurnThisMenubarOn;
    }

    protected override void OnClick()
    {
        if (menubarSide is MenubarSide.Top) Events<MenubarEvents>().SwitchToBottomMenubar?.Invoke();
        else Events<MenubarEvents>().SwitchToTopMenubar?.Invoke();
    }

    void IFirstStep.FirstStep() => Events<MenubarEvents>().SwitchToTopMenubar?.Invoke();
}

/// <summary>The name of what is being edited.</summary>
public sealed class EditedEntityName : GameComponent
{
    public required Text entityTitle { get; init; }

    protected override void Created() => Events<MenubarEvents>().EditedEntityName += OnEditedEntityName;

    void OnEditedEntityName(Term name) => entityTitle.Content = name;
}

/// <summary>A summary of what is being edited.</summary>
public sealed class EditedEntityInfo : GameComponent
{
    public required Text entityInfo { get; init; }

    protected override void Created() => Events<MenubarEvents>().EditedEntityInfo += OnEditedEntityInfo;

    void OnEditedEntityInfo(Term info) => entityInfo.Content = info;
}
