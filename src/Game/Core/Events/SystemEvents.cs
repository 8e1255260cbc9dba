namespace Game;

/// <summary>The player's login, the connection and the season.</summary>
public sealed class SystemEvents : IEventProvider
{
    /// <summary>The own account has arrived or is another one now.</summary>
    public EVEvent<AccountData>? AccountDataAvailable;
    public EVEvent? AccountDataUnavailable;

    /// <summary>Something in the record of the own account is different now, or all of it.</summary>
    public EVEvent? AccountDataChanged;
    public EVEvent<byte>? LevelChanged;

    /// <summary>The device has a new key to log in with.</summary>
    public EVEvent? AuthKeyGenerated;

    /// <summary>Builds the connection anew at once, and logs in again.</summary>
    public EVEvent? Disconnect;

    /// <summary>The first probe after a reconnection went well.</summary>
    public EVEvent? CleanReconnect;

    /// <summary>Makes the server module of this class the active one.</summary>
    public EVEvent<Type>? SwitchHub;

    public EVEvent<string>? SystemLanguageChanged;

    /// <summary>Whatever looks different in a season is to be shown anew.</summary>
    public EVEvent? RebuildPresentation;
    public EVEvent<string>? SpecialSeasonedEventActive;
    public EVEvent<string>? SpecialSeasonedEventFinished;
    public EVEvent<string, SeasonedEventPhase, long>? SpecialSeasonedEventPhase;
}
