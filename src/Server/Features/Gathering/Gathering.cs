namespace Server;

/// <summary>Gives each unlocked game level its free attempts at gathering materials.</summary>
public sealed class Gathering(GatheringTable table, PlaceTable places, Push push) : IGreeting, ILevelUp
{
    Greeting IGreeting.Order => Greeting.Attempts;

    void IGreeting.Greet(Player player, IClient client) => PushAttempts(player, client);

    void ILevelUp.Reached(Player player, byte level) => PushAttempts(player, push.To(player));

    void PushAttempts(Player player, IClient client)
    {
        foreach (var place in places)
            if (place.Level <= player.Data.Level && !player.Attempts.Exists(attempt => attempt.GameLevel == place.Level)) AddAttempts(player, place);
        client.OnCraftAttemptsChanged(player.Attempts);
    }

    void AddAttempts(Player player, PlaceRow place) => player.Attempts.Add(new()
    {
        GameType = place.Game,
        GameLevel = place.Level,
        Attempts = table.FreeAttempts,
        AddedAttemptsLeft = table.AddedAttempts,
    });
}

[Table("minigames")]
public sealed record GatheringTable(ushort FreeAttempts, ushort AddedAttempts);

[Table("places")]
public sealed class PlaceTable : List<PlaceRow>;

/// <param name="Game">The minigame of the game level: 1 wood, 2 metal, 3 cotton.</param>
public sealed record PlaceRow(byte Level, byte Game);
