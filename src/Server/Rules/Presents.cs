namespace Server;

/// <summary>For developers who cannot wait.</summary>
public sealed class Presents(World world, Purse purse, Experience experience, Materials materials) : IRules
{
    [Command("give ID COINS GEMS EXPERIENCE: makes a player richer and wiser")]
    internal string Give(long id, double coins, double gems, ulong amount)
    {
        if (world.Player(id) is not { } player) return $"There is no player {id}";
        purse.Give(player, new() { Ingame = coins, Premium = gems });
        experience.Give(player, amount);
        return "given";
    }

    [Command("supply ID KIND AMOUNT: gives a player materials")]
    internal string Supply(long id, int kind, ulong amount)
    {
        if (world.Player(id) is not { } player) return $"There is no player {id}";
        materials.Give(player, kind, amount);
        return "given";
    }
}
