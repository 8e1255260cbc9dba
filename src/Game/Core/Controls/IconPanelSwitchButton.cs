namespace Game;

/// <summary>A tab with an icon that changes when the tab is selected. <see cref="Kit.IconTab"/> builds its object.</summary>
public class IconPanelSwitchButton(Term caption) : PanelSwitchButton(caption)
{
    public required PanelSwitchTabIconChanger tabIconChanger { get; init; }

    protected override void SetPresentation(bool active)
    {
        base.SetPresentation(active);
        if (active) tabIconChanger.SetActiveIcon();
        else tabIconChanger.SetInactiveIcon();
    }
}

/// <summary>Switches the icon of the tab on its object between a selected and an unselected picture.</summary>
public class PanelSwitchTabIconChanger : GameComponent
{
    public required Image icon { get; init; }
    public required Picture activeIcon { get; init; }
    public required Picture inactiveIcon { get; init; }

    protected virtual Picture ActiveIcon => activeIcon;
    protected virtual Picture InactiveIcon => inactiveIcon;

    Button button => field ??= Owner.Get<Button>();

    public void SetActiveIcon() => icon.Picture = ActiveIcon;

    /// <summary>Does nothing while the button is disabled.</summary>
    public void SetInactiveIcon()
    {
        if (button.Interactable) icon.Picture = InactiveIcon;
    }
}
