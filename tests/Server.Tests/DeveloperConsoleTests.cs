using System.Text.Json;
using Server;

namespace Tests;

public sealed class DeveloperConsoleTests : ServerTest
{
    [Fact]
    public void A_wrong_command_answers_with_its_usage_and_changes_nothing()
    {
        game.RegisterGuest(hub);
        server.Do("level me 3");
        string[] wrong =
        [
            "give me 1 1", "give me 1 1 1 1", "give me 1 1 -5", "give me -1 1 1", "give me NaN 1 1", "give me 1 Infinity 1", "give me 1e308 1 1",
            "give me 1,5 1 1", "give me 1 1 1.5", "give me 1 1 18446744073709551615", "give 999999 1 1 1", "give you 1 1 1",
            "supply me 99 1", "send me 1 0 99", "send me 70000 0 1", "confirm nobody@example.com", "players all",
            "level me", "level me 2", "level me 11", "level me five", "calendar", "calendar me now",
            "phase me EASTER next", "phase me WINTER Night", "phase me PARTY None", "phase me WINTER 2", "phase me WINTER next week",
            "watched GetWeedPad locationid=1", "watched GetWeedPad userid=me locationid=one", "watched Everything userid=me",
            "push me OnNothing", "push me OnLevelChanged", "push me OnLevelChanged [", "push 999999 OnLevelChanged 3",
        ];

        server.Change(world =>
        {
            var before = JsonSerializer.Serialize(world);
            Assert.All(wrong, line => Assert.Contains($"\nUsage: {line.Split(' ')[0]}", server.Do(line)));
            Assert.Equal(before, JsonSerializer.Serialize(world));
        });
    }

    [Fact]
    public void Me_is_the_one_player_who_is_logged_in()
    {
        Assert.StartsWith("Nobody is logged in", server.Do("level me 2"));
        var (login, key) = game.RegisterGuest(hub);
        var other = game.ConnectAnother();
        game.RegisterGuest(other);
        Assert.StartsWith("Several players", server.Do("level me 2"));

        game.Wait(other.AuthorizeKey(login, "device", key));
        game.Wait(hub.Logout());
        List<int> levels = [];
        other.EvtOnLevelChanged += level => levels.Add(level);
        server.Do("level me 4");
        game.WaitUntil(() => levels.Count == 3);
        Assert.Equal([2, 3, 4], levels);
        Assert.Equal("rewarded", server.Do("watched GetWeedPad userid=me locationid=1"));

        ((IDisposable)other).Dispose();
        game.WaitUntil(() => server.Do("calendar me").StartsWith("Nobody is logged in"));
    }

    [Fact]
    public void A_removed_guest_whose_connection_is_still_open_is_not_me()
    {
        var cut = game.ConnectAnother();
        game.Wait(cut.RegisterGuestAccount(""));
        game.Wait(cut.RegisterKey("lost answer"));
        game.RegisterGuest(hub);
        game.Wait(hub.DeleteKey("lost answer"));
        Assert.EndsWith("has level 2", server.Do("level me 2"));
    }

    /// <summary>A connection can end while the server still checks its password.</summary>
    [Fact]
    public void A_login_that_ends_after_its_connection_leaves_nobody_logged_in()
    {
        var (login, key) = game.RegisterGuest(hub);
        game.Wait(hub.Logout());
        server.Change(_ => server.Service<Logins>().AuthorizeKey(new("gone") { IsClosed = true }, login, "device", key));
        Assert.StartsWith("Nobody is logged in", server.Do("level me 2"));
    }
}
