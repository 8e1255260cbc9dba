namespace Game;

/// <summary>Shows the account's full or intrinsic power; pressing the label toggles between them.</summary>
public sealed class PowerLabelController : AccountDisplay
{
    bool isPowerIntrinsic;

    public required Text accountIntrinsicPower { get; init; }

    /// <summary>Names the kind of power that is shown.</summary>
    public required Text caption { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<RoomEvents>().ChangePowerDisplay += () =>
        {
            isPowerIntrinsic = !isPowerIntrinsic;
            Refresh();
        };
    }

    protected override void Show(AccountData account)
    {
        accountIntrinsicPower.Content = (isPowerIntrinsic ? account.IntrinsicPower : account.FullPower).Grouped();
        caption.Content = isPowerIntrinsic ? Terms.Screens.HomeRoom_IntrinsicPowerLabel : Terms.Screens.HomeRoom_FullPowerLabel;
    }
}

public sealed class InterfacePowerButton() : EventButton<RoomEvents>(room => room.ChangePowerDisplay?.Invoke());
