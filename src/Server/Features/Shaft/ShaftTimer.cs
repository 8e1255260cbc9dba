namespace Server;

/// <summary>Tells the game how long the round lasts and what is in the repair fund. The game fetches everything else when it hears that.</summary>
public sealed class ShaftTimer(Calendar calendar, ShaftTable table, EventTable events) : IRules
{
    [Command("round ID: ends the round that the player's shaft is in")]
    internal string Round(Player player) => calendar.StateOf(player, Shaft.Code).Phase == EventPhase.Round
        ? $"{calendar.EndPhase(player, Shaft.Code).Phase} begins; {player.Shaft.Profit:0.##} gems earned"
        : throw new UsageException("The player is not in a shaft");

    internal void Push(Player player, IClient client) => client.OnShaftEventCollapseTimerSet(
        player.Shaft.EventId, calendar.SecondsLeft(player, Shaft.Code), new() { Premium = table.RepairCost },
        new() { Premium = player.Shaft.RepairFund });

    internal int LastRound => events.Row(Shaft.Code).Phases.Max(phase => phase.Round);
}
