namespace Game;

/// <summary>Events about the player's account, the connection, the language and the season.</summary>
public sealed class SystemEvents : IEventProvider
{
    /// <summary>The player's account was loaded, or replaced by another account.</summary>
    public EVEvent<AccountData>? AccountDataAvailable;
    public EVEvent? AccountDataUnavailable;

    /// <summary>The player's account data has changed, in part or as a whole.</summary>
    public EVEvent? AccountDataChanged;
    public EVEvent<byte>? LevelChanged;

    /// <summary>Raised after an attempt to register a login key for this device, and after each successful login with the key.</summary>
    public EVEvent? AuthKeyGenerated;

    /// <summary>Requests an immediate reconnect and a new login.</summary>
    public EVEvent? Disconnect;

    /// <summary>The connection check after the game returned from the background has succeeded.</summary>
    public EVEvent? CleanReconnect;

    /// <summary>Activates the hub module of this type.</summary>
    public EVEvent<Type>? SwitchHub;

    public EVEvent<string>? SystemLanguageChanged;

    /// <summary>Builds the player's room and the world map anew, for example when it begins to snow there.</summary>
    public EVEvent? RebuildPresentation;

    // What the server says about a special event, such as the red envelopes, which runs beside the season.
    public EVEvent<string>? SpecialSeasonedEventActive;
    public EVEvent<string>? SpecialSeasonedEventFinished;
    public EVEvent<string, SeasonedEventPhase, long>? SpecialSeasonedEventPhase;
}
