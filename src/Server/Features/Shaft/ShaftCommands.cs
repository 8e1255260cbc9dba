namespace Server;

/// <summary>Console commands for a player who digs in the mine shaft.</summary>
public sealed class ShaftCommands(Calendar calendar, ShaftCrew crew) : IRules
{
    [Command("round ID: ends the round that the player's shaft is in")]
    internal string Round(Player player) => calendar.StateOf(player, Shaft.Code).Phase == EventPhase.Round
        ? $"{calendar.EndPhase(player, Shaft.Code).Phase} begins; {player.Shaft.Profit:0.##} gems earned"
        : throw new UsageException("The player is not in a shaft");

    [Command("diggers ID COUNT: so many neighbours dig with the player in the mine shaft")]
    internal string Diggers(Player player, byte count)
    {
        if (player.Shaft.Crew.Count == 0) throw new UsageException("The player has no pickaxe yet");
        player.Shaft.Crew.Clear();
        crew.Add(player, count + 1);
        return $"{ShaftCrew.Full(player)} neighbours dig, which is level {crew.NextLevel(player)}";
    }
}
