namespace Server;

/// <summary>Crafts items, spells and materials from materials, singly or in batches. The craft calls return false if materials are short.</summary>
public sealed class Crafting(
    ItemReceiptTable itemReceipts, SpellReceiptTable spellReceipts, MaterialReceiptTable materialReceipts, ItemTable items,
    ItemFactory itemFactory, Storeroom storeroom, Materials materials, Spells spells, Push push) : IRules
{
    public UserItemReceipt[] GetReceipts(byte elaborationLevel) => [.. itemReceipts.Select(row => new UserItemReceipt
    {
        Id = row.Id,
        AccessLevel = row.AccessLevel,
        Result = itemFactory.Preview(ItemOf(row)),
        Ingredients = Multiply(Times(elaborationLevel), row.Ingredients),
    })];

    public UserSpellReceipt[] GetSpellReceipts(int amount) => [.. spellReceipts.Select(row => new UserSpellReceipt
    {
        Id = row.Id,
        AccessLevel = row.AccessLevel,
        Result = spells.Preview(row.AttackKind, Times(amount)),
        Ingredients = Multiply(Times(amount), row.Ingredients),
    })];

    public UserMaterialReceipt[] GetMaterialReceipts(int elaboration) => [.. materialReceipts.Select(row => new UserMaterialReceipt
    {
        Id = row.Id,
        OperationType = row.OperationType,
        SrcMaterialKind = row.SrcMaterialKind,
        SrcMaterialAmount = row.SrcMaterialAmount * (ulong)Times(elaboration),
        DstMaterialKind = row.DstMaterialKind,
        DstMaterialAmount = row.DstMaterialAmount * (ulong)Times(elaboration),
    })];

    public bool CraftItem(Player player, long receiptId, byte elaborationLevel)
    {
        var (data, times) = (player.Data, Times(elaborationLevel));
        var row = itemReceipts.Find(row => row.Id == receiptId && row.AccessLevel <= data.Level)
            ?? throw new Refusal(ServerError.P_InvalidCraftingReceiptLK);
        if (!Storeroom.HasRoom(player, times)) throw new Refusal(ServerError.P_NoRoomInStoreroomLK);
        if (!materials.TryTake(player, Multiply(times, row.Ingredients))) return false;

        materials.PushStock(player);
        for (var i = 0; i < times; i++) storeroom.Add(player, itemFactory.Make(ItemOf(row), data.Level));
        push.To(player).OnItemCrafted(data.StoreroomItems[^1].Id);
        return true;
    }

    public bool CraftSpell(Player player, long spellReceiptId, int amount)
    {
        var times = Times(amount);
        var row = spellReceipts.Find(row => row.Id == spellReceiptId && row.AccessLevel <= player.Data.Level)
            ?? throw new Refusal(ServerError.P_InvalidSpellReceiptLK);
        if (spells.RoomFor(player, row.AttackKind) < times) throw new Refusal(ServerError.P_CraftingInvalidSpellLK);
        if (!materials.TryTake(player, Multiply(times, row.Ingredients))) return false;

        materials.PushStock(player);
        var spell = spells.Add(player, row.AttackKind, times);
        push.To(player).OnAttackChanged(spell);
        push.To(player).OnSpellCrafted(spell.Id);
        return true;
    }

    public bool CraftMaterial(Player player, long materialReceiptId, int elaboration)
    {
        var times = (ulong)Times(elaboration);
        var row = materialReceipts.Find(row => row.Id == materialReceiptId)
            ?? throw new Refusal(ServerError.P_InvalidMaterialReceiptLK);
        if (!materials.TryTake(player, [new() { Kind = row.SrcMaterialKind, Amount = row.SrcMaterialAmount * times }])) return false;

        var made = materials.Add(player, row.DstMaterialKind, row.DstMaterialAmount * times);
        materials.PushStock(player);
        push.To(player).OnMaterialCrafted(made.Id);
        return true;
    }

    ItemRow ItemOf(ItemReceiptRow receipt) => items.Row([receipt.Class, receipt.Type, receipt.Kind]);

    /// <summary>Clamps the batch size, alike for the receipt that is shown and for the materials that are taken.</summary>
    static int Times(int asked) => Math.Clamp(asked, 1, Limits.CraftedAtOnce);

    static List<UserMaterial> Multiply(int times, UserMaterial[] ingredients) =>
        [.. ingredients.Select(material => new UserMaterial { Kind = material.Kind, Amount = material.Amount * (ulong)times })];
}
