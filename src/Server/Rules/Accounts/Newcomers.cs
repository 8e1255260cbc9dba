namespace Server;

/// <summary>What a player begins with.</summary>
public sealed class Newcomers(
    World world, Tables tables, ItemMaking making, ItemPower power, Materials materials, Spells spells, Letters letters, TimeProvider time)
{
    /// <summary>Cells that can be bought besides those that a level brings.</summary>
    readonly int extraPotionCells = tables.Fee("ExtraPotionCell").Most;

    /// <summary>A guest whom nobody knows yet: not one of the world's players.</summary>
    public Player Create()
    {
        var (id, start, level) = (world.NewId(), tables.NewPlayer, tables.Level(1));
        var player = new Player
        {
            Since = time.GetUtcNow(),
            Data = new AccountData
            {
                Id = id,
                Email = $"guest-{id}@.",
                Name = $"Guest {id}",
                Guest = true,
                Level = level.Level,
                Experience = start.Experience,
                NextLevelExperience = level.NextLevelExperience,
                Balance = new() { Ingame = start.Ingame, Premium = start.Premium },
                MaxStoreroomStorage = level.StoreroomCells,
                MaxPotionStorage = level.PotionCells,
                MaxLevelPotionStorage = (ushort)(level.PotionCells + extraPotionCells),
                MaxModifierStorage = level.ModifierCells,
                ReferralId = $"T{id}",
                MyKeeper = new() { Id = world.NewId(), UserId = id },
                LoungeItems = [.. start.Lounge.Select(Thing)],
                DecorationItems = [.. start.Decorations.Select(Thing)],
                TutorialFinished = true, // until the first steps can be played
            },
        };
        foreach (var (kind, amount) in start.Materials) materials.Add(player, kind, amount);
        foreach (var (kind, charges) in start.Spells) spells.Add(player, kind, charges);
        power.Update(player);
        letters.Deliver(player, "Start");
        return player;
    }

    Item Thing(ushort[] code) => making.Make(tables.Item(code), playerLevel: 1);
}
