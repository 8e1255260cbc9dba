namespace Tests;

/// <summary>Which guest accounts are removed after an interrupted first login, and above all which are not.</summary>
public sealed class AbandonedGuestTests : ServerTest
{
    const string Platform = "first device";

    [Theory]
    [InlineData("nothing", false)]
    [InlineData("plays", true)]
    [InlineData("logs in with the key", true)]
    [InlineData("has a second key", true)]
    public void A_withdrawn_key_removes_only_a_guest_who_has_never_been_used(string guestDoes, bool stays)
    {
        var login = game.Wait(hub.RegisterGuestAccount(""));
        var key = game.Wait(hub.RegisterKey(Platform));
        game.Wait(guestDoes switch
        {
            "plays" => hub.BrewPotion(gameLevel: 1, weeds: [1]),
            "logs in with the key" => hub.AuthorizeKey(login, Platform, key),
            "has a second key" => hub.RegisterKey("second device"),
            _ => (Task)hub.WhoAmI(),
        });
        server.Restart();

        var other = game.ConnectAnother();
        game.RegisterGuest(other);
        game.Wait(other.DeleteKey("another device"));
        Assert.True(Exists(login));
        game.Wait(other.DeleteKey(Platform));
        Assert.Equal(stays, game.Wait(other.AuthorizeKey(login, Platform, key)) == ReasonCode.Ok);
        Assert.Equal(stays, Exists(login));
    }

    [Fact]
    public void A_guest_without_a_key_stays_while_connected_and_for_good_after_playing()
    {
        var login = game.Wait(hub.RegisterGuestAccount(""));
        game.RegisterGuest(game.ConnectAnother());
        Assert.True(Exists(login));

        game.Wait(hub.BrewPotion(gameLevel: 1, weeds: [1]));
        server.Restart();
        game.RegisterGuest(game.ConnectAnother());
        Assert.True(Exists(login));
    }

    [Fact]
    public void A_guest_without_a_key_is_removed_after_a_crash_or_when_the_connection_registers_another()
    {
        server.Change(world => world.Players.Add(new()
        {
            Data = new() { Id = world.NewId(), Level = 1, Email = "saved@.", Guest = true }, Login = new() { IsUnused = true },
        }));
        server.Restart();
        var other = game.ConnectAnother();
        var first = game.Wait(other.RegisterGuestAccount(""));
        var second = game.Wait(other.RegisterGuestAccount(""));
        Assert.Equal((false, false, true), (Exists("saved@."), Exists(first), Exists(second)));
    }

    bool Exists(string login)
    {
        var exists = false;
        server.Change(world => exists = world.Player(login) is not null);
        return exists;
    }
}
