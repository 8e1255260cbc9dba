namespace Server;

/// <summary>Gives experience and applies the level-ups that follow from it.</summary>
public sealed class Experience(LevelTable levels, Purse purse, Push push, RuleFinder ruleFinder)
{
    public void Give(Player player, ulong amount)
    {
        if (amount == 0) return;
        var (data, before) = (player.Data, player.Data.Level);
        data.Experience += amount;
        while (data.Level < levels.Count && data.Experience >= data.NextLevelExperience)
            data.NextLevelExperience = levels.Level(++data.Level).NextLevelExperience;

        push.To(player).OnExperienceAmountChanged(data.Experience, data.NextLevelExperience);
        for (var level = before + 1; level <= data.Level; level++) Reach(player, levels.Level(level));
    }

    void Reach(Player player, LevelRow level)
    {
        push.To(player).OnLevelChanged(level.Level);
        RaiseLimits(player, level, levels.Level(level.Level - 1u));
        purse.Give(player, new() { Ingame = level.GiftCoins, Premium = level.GiftGems });
        foreach (var rules in ruleFinder.All<ILevelUp>()) rules.Reached(player, level.Level);
    }

    /// <summary>Adds the new level's storage cells, keeping the bought ones, and raises the maximum level of all items.</summary>
    void RaiseLimits(Player player, LevelRow level, LevelRow previous)
    {
        var (data, client) = (player.Data, push.To(player));
        client.OnStoreroomStorageChanged(data.MaxStoreroomStorage += (ushort)(level.StoreroomCells - previous.StoreroomCells));
        client.OnPotionStorageChanged(data.MaxPotionStorage += (ushort)(level.PotionCells - previous.PotionCells));
        client.OnLevelPotionStorageChanged(data.MaxLevelPotionStorage += (ushort)(level.PotionCells - previous.PotionCells));
        client.OnModifierStorageChanged(data.MaxModifierStorage += (ushort)(level.ModifierCells - previous.ModifierCells));

        foreach (var item in data.StoreroomItems.Concat(data.VirtualItems)) item.MaxLevel = level.MaxLevelOf(item.Class);
        foreach (var item in player.RoomItems())
        {
            item.MaxLevel = level.MaxLevelOf(item.Class);
            client.OnItemMaxLevelChanged(item.Id, item.MaxLevel);
        }
    }
}
