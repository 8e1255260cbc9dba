using System.Net.WebSockets;
using System.Text;

namespace Tests;

/// <summary>Protection against other clients on this machine: web pages, other users, other programs.</summary>
public sealed class AccessTests : ServerTest
{
    [Theory]
    [InlineData("", "https://evil.example", "403")]
    [InlineData("", "http://127.0.0.1:8080", "403")]
    [InlineData("/..", null, "404")]
    public void Nobody_but_the_own_game_gets_a_connection(string elsewhere, string? origin, string answer)
    {
        using var socket = new ClientWebSocket();
        if (origin is not null) socket.Options.SetRequestHeader("Origin", origin);
        var refused = Assert.Throws<WebSocketException>(() => game.Wait(Task.Run(() => socket.ConnectAsync(Address(elsewhere), default))));
        Assert.Contains(answer, refused.Message);
    }

    [Theory, InlineData("en", "What Thornwick knows"), InlineData("de", "Was Thornwick"), InlineData("..%2fstart.json", "What Thornwick knows")]
    public void Everybody_can_read_what_the_server_knows_about_its_players(string language, string words)
    {
        using var browser = new HttpClient();
        Assert.Contains(words, game.Wait(Task.Run(() => browser.GetStringAsync(new Uri(server.Address, $"/privacy/{language}")))));
    }

    /// <summary>The connection harness repeats these calls with an account that need not exist.</summary>
    [Fact]
    public void Offers_and_the_public_chat_can_be_read_without_a_login()
    {
        var stranger = game.ConnectAnother();
        Assert.NotEmpty(game.Wait(stranger.GetPurchaseableItems()));
        Assert.NotEmpty(game.Wait(stranger.GetPurchaseableModifiers()));
        Assert.NotNull(game.Wait(stranger.GetLastPublicChatMessages()));
        Refuses(ServerError.P_InvalidConnectionLK, stranger.PurchaseItem(1));
    }

    [Fact]
    public void Nonsense_ends_at_most_the_connection_that_talks_it()
    {
        var chance = new Random(7);
        string[] beginnings = ["", "{}\u001e", "{\"protocol\":\"json\",\"version\":1}\u001e"];
        string[] pieces =
            ["{\"type\":1,", "\"target\":\"BrewPotion\",", "\"arguments\":[1,[-1]]", "\"invocationId\":\"1\",", "}", "\u001e", "null", "[[[[", "\0"];
        game.RegisterGuest(hub);
        for (var i = 0; i < 60; i++)
        {
            var text = beginnings[i % 3] + string.Concat(Enumerable.Range(0, 30).Select(_ => pieces[chance.Next(pieces.Length)]));
            game.Wait(Task.Run(() => Talk(text)));
        }
        Assert.NotEqual(-1, game.Wait(hub.WhoAmI()));
    }

    [Fact]
    public void Only_the_owner_can_read_the_saved_world()
    {
        if (OperatingSystem.IsWindows()) return;
        var (_, key) = game.RegisterGuest(hub);
        game.WaitUntil(() => File.Exists(server.SavedWorld) && File.ReadAllText(server.SavedWorld).Contains("guest-"));
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(server.SavedWorld));
        Assert.DoesNotContain(key, File.ReadAllText(server.SavedWorld));
    }

    async Task Talk(string text)
    {
        using var socket = new ClientWebSocket();
        await socket.ConnectAsync(Address(), default);
        await socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, endOfMessage: true, default);
    }

    Uri Address(string elsewhere = "") => new UriBuilder(server.Address + elsewhere) { Scheme = "ws" }.Uri;
}
