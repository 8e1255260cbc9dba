namespace Game;

/// <summary>Shows the land behind the dragon's screen, and gets the activity rating for every screen that asks for it.</summary>
public sealed class DragonRewardController : GameComponent
{
    public required DragonRewardEntityPresentation dragonRewardEntityPresentation { get; init; }

    protected override void Created()
    {
        Events<GameContextEvents>().GameContextActivated += (name, _) => OnGameContextActivated(name == nameof(DragonRewardGameContext));
        Events<DragonRewardEvents>().UpdateActivityRating += () => OnUpdateActivityRating().Forget("Getting the activity rating");
    }

    /// <summary>Builds the land anew with every change of screen, and lets it move only on its own.</summary>
    void OnGameContextActivated(bool dragonRewardContextActivated)
    {
        if (dragonRewardContextActivated) dragonRewardEntityPresentation.PositionCamera();
        dragonRewardEntityPresentation.Create(0);
        dragonRewardEntityPresentation.SetAnimation(dragonRewardContextActivated);
    }

    static async Task OnUpdateActivityRating()
    {
        if (await BusyServerCall.GetAsync(LocalHub.GetActivityRatingInfo()) is { } rating)
            Events<DragonRewardEvents>().ActivityRatingUpdated?.Invoke(rating);
    }
}
