/*
 * Records the order in which a login, the pushes after it and the CaughtUp signal arrive. Three
 * handlers write into one shared list; Expect clears it, runs its steps, lets the game run on and
 * compares the whole list, so an extra, missing or reordered event fails. The steps build on each
 * other, as the potion added to the world serves the reconnect after it.
 */
using System.Text.Json;

namespace Tests;

public sealed class CaughtUpTests : IDisposable
{
    readonly Playtester player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void CaughtUp_follows_the_pushes_of_each_login_unless_that_login_has_been_superseded()
    {
        var (hub, provider) = (EVGlobal.Instance.Get<ILocalHub>(), EVGlobal.Instance.Get<HomeAccountDataProvider>());
        var events = new List<string>();
        EVGlobal.Events<SystemEvents>().AccountDataAvailable += _ => events.Add("login");
        hub.EvtOnPotionBrewed += _ => events.Add("potion");
        provider.CaughtUp += () => events.Add("caught up");

        Expect(["login", "caught up"], player.EnterAsGuest);

        player.Change(world => world.Players[0].Brews.Add(new() { Potion = new() { GameLevel = 1 }, IsReady = true }));
        Expect(["login", "potion", "caught up"], () =>
        {
            EVGlobal.Events<SystemEvents>().Disconnect!();
            player.WaitUntil(() => events.Contains("caught up"));
        });

        // The second login supersedes the first before it has caught up, so a single "caught up"
        // ends the list.
        Expect(["login", "login", "caught up"], () =>
        {
            PushLogin();
            PushLogin();
        });

        Expect(["login"], () =>
        {
            PushLogin();
            hub.OnLoggedOut();
        });

        void PushLogin()
        {
            // The round trip through JSON hands the hub a separate copy, not the object the
            // provider holds.
            var json = JsonSerializer.Serialize(provider.Data, WireFormat.Options);
            hub.OnAuthorizationSuccess(JsonSerializer.Deserialize<AccountData>(json, WireFormat.Options)!);
        }

        void Expect(string[] expected, Action steps)
        {
            events.Clear();
            steps();
            player.Wait(1);
            Assert.Equal(expected, events);
        }
    }
}
