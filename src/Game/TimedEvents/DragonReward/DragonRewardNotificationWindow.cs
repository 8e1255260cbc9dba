namespace Game;

/// <summary>Shows the player's share of the prizes after a party, and collects it.</summary>
public sealed class DragonRewardNotificationWindow() : EventWindow<DragonRewardEvents>(
    (dragon, open) => dragon.OpenDragonRewardNotificationWindow += open, (dragon, close) => dragon.CloseDragonRewardNotificationWindow += close)
{
    bool isDue;

    public required UIGenericDataControlBlock prizeShareSumDisplay { get; init; }

    /// <summary>Shown in the home room. Over the dragon's screen, the help would explain that.</summary>
    public required SceneObject helpLeaf { get; init; }

    /// <summary>Fewer gems than this are not shown.</summary>
    public float consolationThreshold { get; init; } = 1;

    protected override void Created()
    {
        base.Created();
        LocalHub.EvtOnPrizeShareAvailable += OnPrizeShareAvailable;
        new GameContextCheck<HomeRoomGameContext>().OnActivate(_ => helpLeaf.Active = true).OnDeactivate(_ => helpLeaf.Active = false);
        Events<DragonRewardEvents>().GetPrizeShare += () => OnGetPrizeShare().Forget("Collecting the prize share");
        Events<SystemEvents>().AccountDataUnavailable += () =>
        {
            isDue = false;
            if (element.IsVisible) Events<DragonRewardEvents>().CloseDragonRewardNotificationWindow?.Invoke();
        };
        News.ShowAtHome(
            () => isDue, () => Events<DragonRewardEvents>().OpenDragonRewardNotificationWindow?.Invoke(),
            alsoAt: new GameContextCheck<DragonRewardGameContext>());
    }

    protected override void Open()
    {
        isDue = false;
        base.Open();
        Events<RayAnimatorEvents>().Start?.Invoke();
    }

    void OnPrizeShareAvailable(MultiCurrency value)
    {
        isDue = !element.IsVisible;
        if (value.Premium < consolationThreshold) value.Premium = 0;
        prizeShareSumDisplay.Setup(Rows(value));
    }

    protected override void Close()
    {
        if (!element.IsVisible) return;
        Events<RayAnimatorEvents>().Stop?.Invoke();
        base.Close();
    }

    static async Task OnGetPrizeShare()
    {
        Events<DragonRewardEvents>().CloseDragonRewardNotificationWindow?.Invoke();
        await BusyServerCall.GetAsync(LocalHub.ClaimPrizeShare());
    }

    /// <summary>Gives gems and coins a row each, since a sum shows only one currency. Shares of several parties can hold both.</summary>
    static string Rows(MultiCurrency value) => value is { Premium: > 0, Ingame: > 0 }
        ? new MultiCurrency { Premium = value.Premium }.ControlFormat() + new MultiCurrency { Ingame = value.Ingame }.ControlFormat()
        : value.ControlFormat();
}

public sealed class PrizeShareGetButton() : EventButton<DragonRewardEvents>(dragon => dragon.GetPrizeShare?.Invoke());

/// <summary>Tracks whether the player reads about the prize fund or is shown a share of it.</summary>
public sealed class PrizeFundWindowContextCheck() : WindowContextCheck<DragonRewardEvents>(
    (dragon, open) =>
    {
        dragon.OpenPrizeFundWindow += open;
        dragon.OpenDragonRewardNotificationWindow += open;
    },
    (dragon, close) => dragon.CloseDragonRewardNotificationWindow += close);
