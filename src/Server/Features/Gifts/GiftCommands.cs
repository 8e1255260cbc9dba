namespace Server;

/// <summary>Console commands that give a player currency, experience and materials.</summary>
public sealed class GiftCommands(Purse purse, Experience experience, LevelTable levels, Materials materials, MaterialTable materialTable) : IRules
{
    [Command("give ID COINS GEMS EXPERIENCE: gives a player currency and experience")]
    internal string Give(Player player, double coins, double gems, ulong amount)
    {
        purse.Give(player, new() { Ingame = coins, Premium = gems });
        experience.Give(player, amount);
        return "given";
    }

    [Command("level ID N: raises a player to that level, with the gifts of each level on the way")]
    internal string Level(Player player, int level)
    {
        var data = player.Data;
        if (level < data.Level || level > levels.Count) throw new UsageException($"N can be {data.Level} to {levels.Count}");
        while (data.Level < level) experience.Give(player, Math.Max(data.NextLevelExperience, data.Experience + 1) - data.Experience);
        return $"{data.Name} has level {data.Level}";
    }

    [Command("supply ID KIND AMOUNT: gives a player materials")]
    internal string Supply(Player player, int kind, ulong amount)
    {
        if (!materialTable.Has(kind)) throw new UsageException($"There is no material {kind}");
        materials.Give(player, kind, amount);
        return "given";
    }
}
