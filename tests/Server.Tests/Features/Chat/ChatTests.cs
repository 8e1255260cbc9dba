/*
 * Covers the public chat: how messages are cut and cleaned, when the neighbours talk, which
 * language each client reads, and how floods are held back. Most tests send through the hub and
 * compare either the lines fetched from the server or those its events deliver. Lines of
 * neighbours are told from those of players by the reserved range of user ids. Two tests call the
 * chat service on the server itself, where they can choose the speaker or the session.
 */
using Server;

namespace Tests;

public sealed class ChatTests : ServerTest
{
    /// <summary>
    /// One visible character made of 2 + 1 + 2 = 5 UTF-16 units, so a cut by length alone could
    /// split it.
    /// </summary>
    const string Cook = "\U0001F469\u200D\U0001F373";

    /// <summary>
    /// Fetches the lines anew at each use.
    /// </summary>
    PublicChatMessage[] Lines => game.Wait(hub.GetLastPublicChatMessages());

    [Fact]
    public void A_long_message_is_cut_between_whole_characters_and_none_is_unbounded()
    {
        game.RegisterGuest(hub);
        var accents = new string('\u0301', 600);
        // The limit is 500 units: 495 letters and the cook fit exactly, while from 496 on the cook
        // is dropped whole and the letters stay.
        for (var letters = 495; letters <= 500; letters++) game.Wait(hub.SendMessageToPublicChat(Letters(letters) + Cook));
        game.Wait(hub.SendMessageToPublicChat($"Tea{accents}"));
        game.Wait(hub.SendMessageToPublicChat($"a{accents}"));

        // The last "a" of "Tea" and its 600 accents are one character too long to fit, so "Te"
        // remains. The message that consists of such a character alone leaves nothing and is not
        // posted.
        Assert.Equal(
            [Letters(495) + Cook, .. Enumerable.Range(496, 5).Select(Letters), "Te"],
            Lines.Where(line => line.UserId > World.LastReservedId).Select(line => line.MessageText));

        static string Letters(int count) => new('a', count);
    }

    [Fact]
    public void A_line_of_the_chat_is_one_line_and_says_something()
    {
        game.RegisterGuest(hub);
        // The line breaks become a single space; the second message holds only blank and invisible
        // characters and is not posted.
        foreach (var message in (string[])["Tea\n\n\nis ready", " \u200B\u3164"]) game.Wait(hub.SendMessageToPublicChat(message));
        Assert.Equal(["Tea is ready"], Lines.Where(line => line.UserId > World.LastReservedId).Select(line => line.MessageText));
    }

    [Fact]
    public void Neighbours_talk_to_those_who_are_logged_in_and_repeat_nothing_soon()
    {
        var stranger = game.ConnectAnother();
        var (heard, strangerHeard) = (new List<string>(), 0);
        hub.EvtOnUserPostedMessageToPublicChat += line => heard.Add(line.MessageText);
        stranger.EvtOnUserPostedMessageToPublicChat += _ => strangerHeard++;
        server.LetPass(seconds: 3600);
        // An hour with connections but no login leaves the chat empty.
        Assert.Empty(Lines);

        game.RegisterGuest(hub);
        heard.AddRange(Lines.Select(line => line.MessageText));
        Assert.NotEmpty(heard);
        for (var i = 0; i < 60; i++)
        {
            server.LetPass(seconds: 60);
            // A round trip in each minute lets the lines sent so far reach the listener before the
            // clock moves on.
            game.Wait(hub.WhoAmI());
        }

        Assert.InRange(heard.Count, 30, 60);
        // No line may come again among the 12 that follow it.
        for (var i = 0; i < heard.Count; i++) Assert.DoesNotContain(heard[i], heard.Skip(i + 1).Take(12));
        // Without this round trip a line still on its way to the stranger would escape the count.
        game.Wait(stranger.WhoAmI());
        Assert.Equal(0, strangerHeard);
    }

    [Fact]
    public void Each_player_hears_the_neighbours_in_the_own_language_and_people_in_theirs()
    {
        game.RegisterGuest(hub);
        // The language in use while a client connects and registers becomes that player's, so it
        // is set back only after the second one.
        Language.Use("de");
        var other = game.ConnectAnother();
        game.RegisterGuest(other);
        Language.Use("en");
        server.Change(world => Assert.Equal(["Guest", "Gast"], world.Players.Select(player => player.Data.Name.Split(' ')[0])));
        var (here, there) = (new List<string>(), new List<string>());
        hub.EvtOnUserPostedMessageToPublicChat += line => here.Add(line.MessageText);
        other.EvtOnUserPostedMessageToPublicChat += line => there.Add(line.MessageText);

        game.Wait(hub.SendMessageToPublicChat("Public22"));
        // The first text names a phrase that is translated for each reader. The other fills it and
        // must arrive untouched, braces and tag included, rather than be formatted again.
        server.Change(world => server.Service<Chat>().Say(server.Service<Neighbours>().All[0], "Answer09", "{0} <b>Wick"));
        game.WaitUntil(() => here.Count == 2 && there.Count == 2);

        Assert.Equal(["Public22", "{0} <b>Wick for mayor!"], here);
        Assert.Equal(["Public22", "{0} <b>Wick ins Rathaus!"], there);
        server.Restart();
        Assert.Equal(here, game.Wait(game.ConnectAnother().GetLastPublicChatMessages()).TakeLast(2).Select(line => line.MessageText));
    }

    [Fact]
    public void A_flood_is_refused_until_it_has_drained()
    {
        game.RegisterGuest(hub);
        for (var i = 0; i < 20; i++) game.Wait(hub.SendMessageToPublicChat($"{i}"));
        // The task is kept instead of waited for with Wait, so that its exception can be read
        // below.
        var refused = hub.SendMessageToPublicChat("too much");
        game.WaitUntil(() => refused.IsCompleted);
        Assert.Contains("$REASON:Screens/ChatScreen_TooFastText$", refused.Exception?.InnerException?.Message);

        // Eleven seconds drain enough of the 20 lines for another one.
        server.LetPass(seconds: 11);
        game.Wait(hub.SendMessageToPublicChat("calm again"));
        Assert.Contains(Lines, line => line.MessageText == "calm again");
        Assert.DoesNotContain(Lines, line => line.MessageText == "too much");

        server.SetClock(server.Now.AddDays(-1)); // earlier lines now seem to be said tomorrow
        game.Wait(hub.SendMessageToPublicChat("not too much"));
    }

    [Fact]
    public void Many_accounts_of_one_address_flood_the_chat_no_faster_than_one()
    {
        for (var i = 0; i < 3; i++) game.RegisterGuest(game.ConnectAnother());
        // Sessions made by hand let the test choose the address that the limit counts by.
        var (stranger, neighbour) = (new Session("1") { Address = "203.0.113.5" }, new Session("2") { Address = "203.0.113.6" });
        server.Change(world =>
        {
            // Ten lines from each of two accounts: neither reaches the 20 that one may send, but
            // together they fill the address.
            for (var i = 0; i < 20; i++) Say(world.Players[i % 2], stranger);
            Assert.Throws<Refusal>(() => Say(world.Players[2], stranger));
            // The player just refused may speak from another address, so the refusal belonged to
            // the address and not to the account.
            Say(world.Players[2], neighbour);
        });
        server.LetPass(seconds: 11);
        server.Change(world => Say(world.Players[2], stranger));

        void Say(Player player, Session session) => server.Service<Chat>().SendMessageToPublicChat(player, session, "Hello");
    }
}
