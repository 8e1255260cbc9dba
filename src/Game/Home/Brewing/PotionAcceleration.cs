namespace Game;

/// <summary>Speeds up the potion of the open field: for money, for a video, or for free when it is nearly ready.</summary>
public sealed class PotionAcceleration : GameComponent
{
    TemporaryPotion? currentPotion;

    /// <summary>The potion whose fee was last shown to the player.</summary>
    long offeredPotionId;

    public required CauldronDropField cauldron { get; init; }

    protected override void Created()
    {
        var field = Events<GatherWeedEvents>();
        field.AcceleratePotionBrewing += () => OnAcceleratePotionBrewing().Forget("Loading the acceleration fee");
        field.PotionUpdated += potion =>
        {
            currentPotion = potion;
            var isBrewing = potion is { ReadyAfter: > 0 };
            field.SetAccelerateBrewButtonActive?.Invoke(isBrewing);
            if (isBrewing) return;
            field.CloseAcceleratePotionBrewingWindow?.Invoke();
            Events<GlobalUIEvents>().WithdrawQuestion?.Invoke(Pay);
        };
    }

    async Task OnAcceleratePotionBrewing()
    {
        if (currentPotion is not { ReadyAfter: > 0 } potion)
        {
            Debug.Log(this, cauldron.CurrentCauldron switch
            {
                null => "No current cauldron",
                { state.busy: true } when currentPotion is null => $"No brewed potion at level {cauldron.gameLevel}",
                _ => $"Cauldron for level {cauldron.gameLevel} is not brewing"
            });
            return;
        }
        var videos = Service<ISManager>();
        var fee = await BusyServerCall.GetAsync(LocalHub.GetPotionBrewingAccelerationFee(potion.Id));
        Debug.Log(this, $"Acceleration fee={fee}");
        if (fee is null || currentPotion is not { ReadyAfter: > 0 } || currentPotion.Id != potion.Id) return;

        offeredPotionId = potion.Id;
        if (fee.IsEmpty()) Events<GlobalUIEvents>().Ask(Terms.UI.GatherWeeds_AccelerateBrewQueryFree, Pay);
        else Events<GatherWeedEvents>().OpenAcceleratePotionBrewingWindow?.Invoke(
            fee, videos.IsRewardedVideoAvailable(AdActionType.AcceleratePotion),
            Pay, () => videos.ShowRewardedVideo(AdActionType.AcceleratePotion, ("potionid", potion.Id)));
    }

    void Pay() => BusyServerCall.GetAsync(LocalHub.AcceleratePotionBrewing(offeredPotionId)).Forget("Accelerating a potion");
}
