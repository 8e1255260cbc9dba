namespace Server;

public sealed class Transactions : IRules
{
    public GameTransaction[] GetGameTransactions(Player player) => [.. player.Transactions];
}
