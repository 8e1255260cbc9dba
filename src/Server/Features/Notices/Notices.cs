namespace Server;

/// <summary>Sends messages to the device on which a player logged in last.</summary>
public sealed class Notices(World world, ServerSetup setup) : IRules
{
    const int MaxTokenLength = 200;

    /// <param name="locale">The language in which neighbours talk to the player. The device words the messages.</param>
    public bool RegisterPushNotificationToken(Player player, string token, string locale)
    {
        if (token.Length is 0 or > MaxTokenLength) return false;
        foreach (var other in world.Players.Where(other => other.DeviceToken == token)) other.DeviceToken = "";
        player.DeviceToken = token;
        player.Language = Session.Shorten(locale);
        return true;
    }

    /// <param name="id">The object that the message is about.</param>
    internal void Send(Player player, PushNotificationLocalization kind, long id)
    {
        if (player.DeviceToken != "") setup.SendNotice(player.DeviceToken, new Dictionary<string, string> { ["lk"] = $"{kind}", ["id"] = $"{id}" });
    }
}
