namespace Game;

/// <summary>Toggles the clear view, which hides the interface over the room.</summary>
public sealed class ClearViewButton : UIButtonActor
{
    bool hiddenState;

    public required Image buttonImage { get; init; }
    public Picture openSprite { get; init; } = Art.Ui.Icons.EyeOpen;
    public Picture closedSprite { get; init; } = Art.Ui.Icons.EyeClosed;

    protected override void Created()
    {
        base.Created();
        buttonImage.Picture = openSprite;
        Events<GameContextEvents>().ActivateGameContext += (_, _) =>
        {
            if (hiddenState) SetHidden(false); // changing screens ends the clear view
        };
    }

    protected override void OnClick()
    {
        SetHidden(!hiddenState);
        Scene.Display.Pointer.ChangeMeaning(); // the next press takes this back
    }

    void SetHidden(bool hidden)
    {
        hiddenState = hidden;
        buttonImage.Picture = hidden ? closedSprite : openSprite;
        Debug.Log(this, $"ClearView state set to {hidden}");
        Events<RoomEvents>().ClearView?.Invoke(hidden);
    }
}

/// <summary>Hides its owner during the clear view.</summary>
public sealed class ClearViewActivator : GameComponent
{
    protected override void Created() => Events<RoomEvents>().ClearView += on =>
    {
        var element = Owner.Get<WindowElement>();
        if (on) element.Hide();
        else element.Show();
    };
}

/// <summary>Hides the clear view button during the tutorial.</summary>
public sealed class ClearViewInterfaceActivator() : EventHider<RoomEvents>((room, show) => room.SetClearViewInterfaceActive += show);
