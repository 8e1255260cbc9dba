namespace Game;

/// <summary>Sends everything away that lies over the room, and calls it back.</summary>
public sealed class ClearViewButton : UIButtonActor
{
    bool hiddenState;

    public required Image buttonImage { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<GameContextEvents>().ActivateGameContext += (_, _) => SetHidden(false); // the next screen brings its own interface
    }

    protected override void OnClick()
    {
        SetHidden(!hiddenState);
        Debug.Log(this, $"ClearView state set to {hiddenState}");
        Events<RoomEvents>().ClearView?.Invoke(hiddenState);
    }

    void SetHidden(bool hidden)
    {
        hiddenState = hidden;
        buttonImage.Picture = hidden ? Art.Ui.Icons.EyeClosed : Art.Ui.Icons.EyeOpen;
    }
}

/// <summary>A piece of interface that goes away for a clear view.</summary>
public sealed class ClearViewActivator : GameComponent
{
    protected override void Created() => Events<RoomEvents>().ClearView += on =>
    {
        var element = Owner.Get<WindowElement>();
        if (on) element.Hide();
        else element.Show();
    };
}

/// <summary>Takes the eye itself away while the first steps are taught.</summary>
public sealed class ClearViewInterfaceActivator() : EventHider<RoomEvents>((room, show) => room.SetClearViewInterfaceActive += show);
