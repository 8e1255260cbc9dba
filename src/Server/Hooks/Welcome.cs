namespace Server;

/// <summary>
/// The order of the pushes after a login. The client resets most of its state when the account arrives, and later pushes may depend
/// on earlier ones.
/// </summary>
enum Greeting
{
    Energy,
    Videos,
    Potions,
    Attempts,
    Materials,
    Attacks,
    Missions,
    Monsters,
    TeamMonsters,
    Letters,
    Seasons,
    Shaft,
    PrizeParty,
    School,
    Rewards,
    Email,
}

/// <summary>Pushes the account and every feature's state to a connection that has just logged in.</summary>
public sealed class Welcome(Push push, RuleFinder ruleFinder, TimeProvider time)
{
    public void Send(Session session)
    {
        if (session.Player is not { } player) return;
        var client = push.To(session);
        player.Data.ResendEmailTimeout = time.SecondsUntil(player.Login.NextEmailAt);
        session.Welcomed = player;
        client.OnAuthorizationSuccess(player.Data);
        if (!player.Data.TutorialFinished) return; // the tutorial runs offline and ignores pushes
        foreach (var rules in ruleFinder.All<IGreeting>().OrderBy(rules => rules.Order)) rules.Greet(player, client);
    }
}
