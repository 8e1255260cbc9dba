namespace Server;

/// <summary>Experience, and the levels that it leads to.</summary>
public sealed class Experience(Tables tables, Purse purse, Push push, Features features)
{
    public void Give(Player player, ulong amount)
    {
        if (amount == 0) return;
        var (data, before) = (player.Data, player.Data.Level);
        data.Experience += amount;
        while (data.Level < tables.Levels.Length && data.Experience >= data.NextLevelExperience)
            data.NextLevelExperience = tables.Level(++data.Level).NextLevelExperience;

        push.To(player).OnExperienceAmountChanged(data.Experience, data.NextLevelExperience);
        for (var level = before + 1; level <= data.Level; level++) Reach(player, tables.Level(level));
    }

    void Reach(Player player, LevelRow level)
    {
        push.To(player).OnLevelChanged(level.Level);
        Widen(player, level, tables.Level(level.Level - 1u));
        purse.Give(player, new() { Ingame = level.GiftCoins, Premium = level.GiftGems });
        foreach (var feature in features.All<ILevelUp>()) feature.Reached(player, level.Level);
    }

    /// <summary>More cells than before, besides those that were bought, and things that can become better.</summary>
    void Widen(Player player, LevelRow level, LevelRow last)
    {
        var (data, client) = (player.Data, push.To(player));
        client.OnStoreroomStorageChanged(data.MaxStoreroomStorage += (ushort)(level.StoreroomCells - last.StoreroomCells));
        client.OnPotionStorageChanged(data.MaxPotionStorage += (ushort)(level.PotionCells - last.PotionCells));
        client.OnLevelPotionStorageChanged(data.MaxLevelPotionStorage += (ushort)(level.PotionCells - last.PotionCells));
        client.OnModifierStorageChanged(data.MaxModifierStorage += (ushort)(level.ModifierCells - last.ModifierCells));

        foreach (var item in data.StoreroomItems.Concat(data.VirtualItems)) item.MaxLevel = level.ItemMaxLevel;
        foreach (var item in data.LoungeItems.Concat(data.DecorationItems))
        {
            item.MaxLevel = level.ItemMaxLevel;
            client.OnItemMaxLevelChanged(item.Id, item.MaxLevel);
        }
    }
}
