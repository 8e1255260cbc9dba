namespace Server;

/// <summary>Creates players with their starting balance, items, materials and spells.</summary>
public sealed class PlayerFactory(
    World world, StartTable table, LevelTable levels, ItemTable items, FeeTable fees, ItemFactory itemFactory, ItemPower power,
    Materials materials, Spells spells, Letters letters, TimeProvider time) : IRules
{
    /// <summary>The number of potion cells that can be bought beyond those of the player's level.</summary>
    readonly int extraPotionCells = fees.Fee("ExtraPotionCell").Most;

    /// <summary>Creates a guest account without adding it to the world.</summary>
    internal Player Create()
    {
        var (id, start, level) = (world.NewId(), table.New, levels.Level(1));
        var player = new Player
        {
            CreatedAt = time.GetUtcNow(),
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
                LoungeItems = [.. start.Lounge.Select(MakeItem)],
                DecorationItems = [.. start.Decorations.Select(MakeItem)],
                TutorialFinished = true, // until the client has a playable tutorial
            },
        };
        foreach (var (kind, amount) in start.Materials) materials.Add(player, kind, amount);
        foreach (var (kind, charges) in start.Spells) spells.Add(player, kind, charges);
        power.Update(player);
        letters.Deliver(player, "Start");
        return player;
    }

    Item MakeItem(ushort[] code) => itemFactory.Make(items.Row(code), playerLevel: 1);
}

[Table("start")]
public sealed record StartTable(NewPlayerRow New) : ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables) => New.Lounge.Concat(New.Decorations).Select(item => new GiftRow { Item = item })
        .Concat(New.Spells.Select(spell => new GiftRow { Attack = [spell.Key, spell.Value] }))
        .Concat(New.Materials.Select(material => new GiftRow { Material = [material.Key, (int)material.Value] }))
        .SelectMany(gift => GiftFaults.Of(gift, nameof(New), tables));
}

/// <summary>Items are written as [class, type, kind]; spells and materials map a kind to an amount.</summary>
public sealed record NewPlayerRow(
    ulong Experience, double Ingame, double Premium,
    ushort[][] Lounge, ushort[][] Decorations, Dictionary<int, int> Spells, Dictionary<int, ulong> Materials);
