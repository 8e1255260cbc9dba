namespace Game;

/// <summary>Refreshes the rating whenever its screen opens, and leads from any rating to the rooms of its players.</summary>
public sealed class RatingScreenStarter : GameComponent
{
    public required RatingScreen ratingScreen { get; init; }

    protected override void Created()
    {
        Events<GameContextEvents>().GameContextActivated += (name, _) =>
        {
            if (name == nameof(RatingScreenGameContext)) ratingScreen.Setup();
        };
        Events<RatingScreenEvents>().ExplorePlayerRoom += OnExplorePlayerRoom;
    }

    static void OnExplorePlayerRoom(long userId)
    {
        if (Account is not { } account || userId == account.Id) return;
        Events<GlobalUIEvents>().Ask(Terms.UI.ExploreAccount_ViewRoomMessage,
            () => Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(ExploreAccountGameContext), userId));
    }
}

public sealed class RatingButton() : ContextButton<RatingScreenGameContext>;

public sealed class CloseRatingScreenButton : BackButton<HomeRoomGameContext>;
