namespace Server;

/// <summary>
/// Players who are still in the tutorial, which their client plays offline. They own nothing yet, and nothing happens to them: their first hour
/// begins when it ends.
/// </summary>
public sealed class Newcomers(
    StartTable table, ItemTable items, ItemFactory itemFactory, ItemPower power, Materials materials, Spells spells, Letters letters,
    Referrals referrals, Push push, TimeProvider time, ServerSetup setup) : IRules
{
    /// <summary>Gives the starting goods, but only once; the client may ask again if it has missed the answer.</summary>
    public bool FinishTutorial(Player player)
    {
        Settle(player);
        push.To(player).OnTutorialFinished(player.Data.Id, player.Data.Name, player.Data.Email, true);
        return true;
    }

    internal void Arrive(Player player)
    {
        if (setup.SkipsTutorial) Settle(player);
    }

    void Settle(Player player)
    {
        if (player.Data.TutorialFinished) return;
        var (account, start) = (player.Data, table.New);
        account.TutorialFinished = true;
        account.Experience += start.Experience;
        account.Balance.Ingame += start.Ingame;
        account.Balance.Premium += start.Premium;
        account.LoungeItems.AddRange(start.Lounge.Select(MakeItem));
        account.DecorationItems.AddRange(start.Decorations.Select(MakeItem));
        foreach (var (kind, amount) in start.Materials) materials.Add(player, kind, amount);
        foreach (var (kind, charges) in start.Spells) spells.Add(player, kind, charges);
        power.Update(player);
        player.CreatedAt = time.GetUtcNow();
        letters.Deliver(player, "Start");
        referrals.Arrive(player);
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
