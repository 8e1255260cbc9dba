/*
 * Links two messengers, owl and raven, through client calls and real HTTP requests to the page
 * whose address the server generates. The constructor records status changes and reward pushes;
 * each test registers its own account, because the reward depends on a confirmed address. Statuses
 * asks for the current state as one line, Visit requests the page, and server.LetPass moves time
 * on for pages that complete by themselves.
 */
using System.Net;

namespace Tests;

/// <summary>Linking messengers, on the server's page or without it, and the reward for the first link.</summary>
public sealed class MessengerTests : ServerTest
{
    readonly List<(string, MessengerStatus)> changes = [];
    readonly List<BotReward> announced = [], claimed = [];

    public MessengerTests()
    {
        hub.EvtOnMessengerStatusChanged += (name, status) => changes.Add((name, status));
        hub.EvtOnBotRewardAvailable += announced.Add;
        hub.EvtOnBotRewardClaimed += claimed.Add;
    }

    /// <summary>
    /// Asks the server on each use and keeps its order, so one string compares both messengers at
    /// once.
    /// </summary>
    string Statuses => string.Join(' ', game.Wait(hub.GetMessengers()).Select(messenger => $"{messenger.Name}:{messenger.Status}"));

    [Fact]
    public void The_page_links_the_owl_at_once_and_lets_the_raven_ask_and_works_once()
    {
        game.RegisterGuest(hub);
        // The upper-case name is deliberate: it must lead to the same messenger as "owl".
        var owl = game.Wait(hub.GenerateUrlByType("OWL"));
        Assert.Equal((HttpStatusCode.OK, true), Visit(HttpMethod.Get, owl, "class=\"owl question\""));
        // Opening the page keeps it from completing by itself. After 60 seconds the owl still
        // waits, while an unvisited page is done after 21.
        server.LetPass(seconds: 60);
        Assert.Equal("owl:AwaitReceive raven:Empty", Statuses);
        // A post naming another origin is refused and doesn't use the page up, since the post from
        // the page's own origin still succeeds afterwards.
        Assert.Equal((HttpStatusCode.Forbidden, false), Visit(HttpMethod.Post, owl, "done", origin: "http://evil.example"));
        var ownOrigin = new Uri(owl).GetLeftPart(UriPartial.Authority);
        Assert.Equal((HttpStatusCode.OK, true), Visit(HttpMethod.Post, owl, "class=\"owl done\"", ownOrigin));
        Assert.Equal((HttpStatusCode.NotFound, true), Visit(HttpMethod.Post, owl, "class=\"gone\""));

        // The result is ignored, and every text contains the empty string. What counts is the
        // status: the raven's page leads only to AwaitApprove, and the player has to accept it in
        // the game.
        Visit(HttpMethod.Post, game.Wait(hub.GenerateUrlByType("raven")), "");
        Assert.Equal("owl:Approved raven:AwaitApprove", Statuses);
        game.Wait(hub.AcceptByType("raven"));
        game.Wait(hub.CancelByType("owl"));
        Assert.Equal("owl:Empty raven:Approved", Statuses);
        Assert.Equal(("owl", MessengerStatus.Empty), changes[^1]);
        // Two messengers were linked, but the reward is announced for the first alone.
        Assert.Single(announced);
    }

    [Fact]
    public void An_unvisited_page_completes_by_itself_and_nonsense_changes_nothing()
    {
        game.RegisterGuest(hub);
        // An unknown name gives an empty address and no error, and none of these three calls may
        // cause a status push.
        Assert.Equal("", game.Wait(hub.GenerateUrlByType("pigeon")));
        Assert.False(game.Wait(hub.AcceptByType("raven")));
        Assert.False(game.Wait(hub.CancelByType("pigeon")));
        Assert.Empty(changes);

        game.Wait(hub.GenerateUrlByType("owl"));
        // 19 seconds are too few and 19 + 2 = 21 are enough, which pins the automatic completion
        // between the two.
        server.LetPass(seconds: 19);
        Assert.Equal("owl:AwaitReceive raven:Empty", Statuses);
        server.LetPass(seconds: 2);
        Assert.Equal("owl:Approved raven:Empty", Statuses);
        // A linked messenger gets no new address, and asking for one doesn't undo the link.
        Assert.Equal("", game.Wait(hub.GenerateUrlByType("owl")));
        Assert.Equal("owl:Approved raven:Empty", Statuses);
    }

    [Fact]
    public void The_reward_is_announced_at_each_login_and_paid_once_to_a_confirmed_address()
    {
        game.Wait(hub.RegisterUser("Hazel", "hazel@example.com", "nettle42", ""));
        // Without a linked messenger there is nothing to claim; once one is linked, the
        // unconfirmed address is what holds the reward back.
        Assert.Equal(TelegramRewardStatus.None, game.Wait(hub.ClaimBotReward()));
        game.Wait(hub.GenerateUrlByType("owl"));
        server.LetPass(seconds: 21);
        game.WaitUntil(() => announced.Count == 1);
        Assert.Equal(TelegramRewardStatus.EmailNotConfirmed, game.Wait(hub.ClaimBotReward()));

        server.Do("confirm hazel@example.com");
        game.Wait(hub.Authorize("hazel@example.com", "nettle42"));
        Assert.Equal(2, announced.Count);
        server.Change(world => world.Players[0].Data.MaxStoreroomStorage = 0);
        // A refused claim must leave the reward open, so that it can be claimed as soon as there
        // is room.
        Refuses(ServerError.P_LetterItemsDeniedLK, hub.ClaimBotReward());
        server.Change(world => world.Players[0].Data.MaxStoreroomStorage = 5);
        Assert.Equal(TelegramRewardStatus.Claimed, game.Wait(hub.ClaimBotReward()));
        Assert.Equal(TelegramRewardStatus.AlreadyClaimed, game.Wait(hub.ClaimBotReward()));

        var reward = Assert.Single(claimed);
        Assert.Equal((200, 1, 3), (reward.Coins.Ingame, reward.Items.Count, reward.Materials.Count));
        server.Change(world => Assert.Equal(40 + 200, world.Players[0].Data.Balance.Ingame));
        game.Wait(hub.Authorize("hazel@example.com", "nettle42"));
        // The count stays at 2, from the link and the login before the claim: a login after it
        // announces nothing.
        Assert.Equal(2, announced.Count);
    }

    (HttpStatusCode, bool Contains) Visit(HttpMethod method, string address, string expected, string? origin = null) => game.Wait(Task.Run(async () =>
    {
        // Runs as a task of its own while game.Wait waits for it. SendAsync doesn't throw for 403
        // or 404, so refusals come back as ordinary status codes.
        using var browser = new HttpClient();
        using var request = new HttpRequestMessage(method, address);
        if (origin is not null) request.Headers.Add("Origin", origin);
        using var answer = await browser.SendAsync(request);
        return (answer.StatusCode, (await answer.Content.ReadAsStringAsync()).Contains(expected));
    }));
}
