namespace Server;

/// <summary>Tells the time until the next prize party, and whether it is day.</summary>
public sealed class PrizeParties(Calendar calendar, Push push) : IEventListener
{
    const string Code = "PARTY";

    string IEventListener.Code => Code;
    Greeting IGreeting.Order => Greeting.PrizeParty;

    void IEventListener.Changed(Player player, EventState ended, EventState begun) => PushTimer(player, push.To(player));

    void IGreeting.Greet(Player player, IClient client)
    {
        if (calendar.StateOf(player, Code).Phase != EventPhase.None) PushTimer(player, client);
    }

    void PushTimer(Player player, IClient client) => client.OnPrizePartyTimerSet(
        calendar.SecondsToEnd(player, Code) * TimeSpan.TicksPerSecond, treeActive: calendar.StateOf(player, Code).Phase == EventPhase.Day);
}
