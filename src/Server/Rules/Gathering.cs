namespace Server;

/// <summary>Every place has something to gather: wood, metal or cotton, a few times for nothing.</summary>
public sealed class Gathering(Tables tables, Push push) : IGreeting, ILevelUp
{
    Greeting IGreeting.Turn => Greeting.Attempts;

    void IGreeting.Greet(Player player, IClient client) => Tell(player, client);

    void ILevelUp.Reached(Player player, byte level) => Tell(player, push.To(player));

    void Tell(Player player, IClient client)
    {
        foreach (var place in tables.Places)
            if (place.Level <= player.Data.Level && !player.Attempts.Exists(attempt => attempt.GameLevel == place.Level)) Open(player, place);
        client.OnCraftAttemptsChanged(player.Attempts);
    }

    void Open(Player player, PlaceRow place) => player.Attempts.Add(new()
    {
        GameType = place.Game,
        GameLevel = place.Level,
        Attempts = tables.Gathering.FreeAttempts,
        AddedAttemptsLeft = tables.Gathering.AddedAttempts,
    });
}
