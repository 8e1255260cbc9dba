namespace Server;

/// <summary>Console commands that give a player currency, experience and materials.</summary>
public sealed class GiftCommands(World world, Purse purse, Experience experience, Materials materials) : IRules
{
    [Command("give ID COINS GEMS EXPERIENCE: gives a player currency and experience")]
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
