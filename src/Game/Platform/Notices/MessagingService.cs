using System.Text.Json.Serialization;
using System.Threading.Channels;

namespace Game;

/// <summary>
/// Stands in for a phone's messaging service. Messages of the own server become cards in the window while the player is away; a card that is
/// pressed delivers its message to the game.
/// </summary>
public sealed class MessagingService : ServiceProvider<MessagingService>, IPauseListener
{
    const string tokenKey = "DeviceToken", permittedKey = "PushNotifications";

    readonly CancellationTokenSource destroyed = new();
    bool isAway;

    /// <summary>Raised when a message has become a card.</summary>
    public event Action<PushMessage>? Arrived;

    /// <summary>Raised when the player has pressed a message's card.</summary>
    public event Action<PushMessage>? MessageReceived;

    /// <summary>False when another server is played on: it cannot reach this device.</summary>
    public bool IsAvailable => Incoming is not null;

    /// <summary>Whether the player wants to see messages.</summary>
    public bool IsPermitted
    {
        get => Preferences.GetInt(permittedKey, 1) != 0;
        set
        {
            Preferences.SetInt(permittedKey, value ? 1 : 0);
            Preferences.Save();
        }
    }

    /// <summary>Identifies this device to the server. It is random.</summary>
    public string Token
    {
        get
        {
            if (Preferences.GetString(tokenKey) is { Length: > 0 } token) return token;
            Preferences.SetString(tokenKey, token = $"{Guid.NewGuid():N}");
            Preferences.Save();
            return token;
        }
    }

    static Preferences Preferences => Service<Preferences>();
    static ChannelReader<PushMessage>? Incoming => Service<ConfigurationManager>().Get<MessagingSettings>().Incoming;

    public void Press(PushMessage message) => MessageReceived?.Invoke(message);

    void IPauseListener.OnApplicationPause(bool paused) => isAway = paused;

    protected override void Created() => Listen().Forget("Receiving messages");

    protected override void Destroyed() => destroyed.Cancel();

    async Task Listen()
    {
        if (Incoming is not { } incoming) return;
        try
        {
            await foreach (var message in incoming.ReadAllAsync(destroyed.Token))
                if (isAway && IsPermitted && message.Token == Token) Arrived?.Invoke(message);
        }
        catch (OperationCanceledException) { } // the game closes
    }
}

/// <param name="Token">Identifies the device.</param>
/// <param name="Data">What the message is about, as pairs of texts.</param>
public sealed record PushMessage(string Token, IReadOnlyDictionary<string, string> Data);

public sealed class MessagingSettings : StartSettings
{
    /// <summary>The messages of the own server; null when another server is played on.</summary>
    [JsonIgnore]
    public ChannelReader<PushMessage>? Incoming { get; init; }
}
