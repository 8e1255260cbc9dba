namespace Game;

/// <summary>Events of the screen that shows another player's room.</summary>
public sealed class ExploreAccountEvents : IEventProvider
{
    /// <summary>The level of the player whose room is shown.</summary>
    public EVEvent<byte>? ShowUserLevel;
    public EVEvent? AlienStarButtonPressed;
    [AudioBinding] public EVEvent<AccountData?>? OpenAlienAccountInfoWindow;

    /// <summary>Asks whether the own keeper is in this room.</summary>
    public EVEvent? SeekKeeper;
    public EVEvent? MakeParentButtonClicked;

    // Unused.
    public EVEvent<long>? ShowUserAccount;
}

public sealed class AlienStarButton() : EventButton<ExploreAccountEvents>(visit => visit.AlienStarButtonPressed?.Invoke());
public sealed class AlienAccountInfoWindowButton() : EventButton<ExploreAccountEvents>(visit => visit.AlienStarButtonPressed?.Invoke());
public sealed class AlienAccountInfoCloseButton() : EventButton<AccountInfoWindowEvents>(info => info.CloseAlienAccountInfoWindow?.Invoke());
public sealed class AlienCloseButton() : EventButton<GameContextEvents>(contexts => contexts.RestoreGameContext?.Invoke());
public sealed class SeekKeeperButton() : EventButton<ExploreAccountEvents>(visit => visit.SeekKeeper?.Invoke());
public sealed class MakeParentButton() : EventButton<ExploreAccountEvents>(visit => visit.MakeParentButtonClicked?.Invoke());
