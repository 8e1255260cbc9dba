namespace Server;

/// <summary>Tells the game how long the round lasts and what is in the repair fund. The game fetches everything else when it hears that.</summary>
public sealed class ShaftTimer(Calendar calendar, ShaftTable table) : IRules
{
    internal void Push(Player player, IClient client) => client.OnShaftEventCollapseTimerSet(
        player.Shaft.EventId, calendar.SecondsLeft(player, Shaft.Code), new() { Premium = table.RepairCost },
        new() { Premium = player.Shaft.RepairFund });
}
