/*
 * Lists the recipes for items, spells and materials, and carries them out for a player. Lists and
 * crafting both pass the requested multiple through Times, so the ingredients shown match those
 * taken. Each craft method finds its row and throws a Refusal if there is none or, for items and
 * spells, too little room; only then does it take the ingredients, so a Refusal costs the player
 * nothing. After that it adds the product and pushes the result to the client.
 */
namespace Server;

/// <summary>
/// Makes things, spells and other materials out of materials, several at once for several times as much. False means that
/// there was too little.
/// </summary>
public sealed class Workbench(Tables tables, ItemMaking making, Materials materials, Spells spells, Push push) : IRules
{
    /// <summary>
    /// Times clamps each request to between 1 and this: 0 or a negative number gives 1, and 50
    /// gives 10.
    /// </summary>
    const int MostAtOnce = 10;

    /// <summary>
    /// Lists recipes above the player's level too; CraftItem enforces AccessLevel. Result shows a
    /// single item whatever the multiple, while the ingredients are for the whole batch.
    /// </summary>
    public UserItemReceipt[] GetReceipts(byte elaborationLevel) => [.. tables.ItemReceipts.Select(row => new UserItemReceipt
    {
        Id = row.Id,
        AccessLevel = row.AccessLevel,
        Result = making.Show(ItemOf(row)),
        Ingredients = For(Times(elaborationLevel), row.Ingredients),
    })];

    public UserSpellReceipt[] GetSpellReceipts(int amount) => [.. tables.SpellReceipts.Select(row => new UserSpellReceipt
    {
        Id = row.Id,
        AccessLevel = row.AccessLevel,
        Result = spells.Show(row.AttackKind, Times(amount)),
        Ingredients = For(Times(amount), row.Ingredients),
    })];

    public UserMaterialReceipt[] GetMaterialReceipts(int elaboration) => [.. tables.MaterialReceipts.Select(row => new UserMaterialReceipt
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
        var row = Array.Find(tables.ItemReceipts, row => row.Id == receiptId && row.AccessLevel <= data.Level)
            ?? throw new Refusal(ServerError.P_InvalidCraftingReceiptLK);
        // Checks the whole batch before anything is taken: with 95 of 100 places full, a batch of
        // 6 is refused, not cut to 5.
        if (data.StoreroomItems.Count + times > data.MaxStoreroomStorage) throw new Refusal(ServerError.P_NoRoomInStoreroomLK);
        if (!materials.Take(player, For(times, row.Ingredients))) return false;

        materials.Tell(player);
        for (var i = 0; i < times; i++)
        {
            data.StoreroomItems.Add(making.Make(ItemOf(row), data.Level));
            push.To(player).OnItemAddedToStoreroom(data.StoreroomItems[^1]);
        }
        // Times gives at least 1, so the last entry comes from this batch. Only its id is reported
        // here.
        push.To(player).OnItemCrafted(data.StoreroomItems[^1].Id);
        return true;
    }

    public bool CraftSpell(Player player, long spellReceiptId, int amount)
    {
        var times = Times(amount);
        var row = Array.Find(tables.SpellReceipts, row => row.Id == spellReceiptId && row.AccessLevel <= player.Data.Level)
            ?? throw new Refusal(ServerError.P_InvalidSpellReceiptLK);
        if (spells.RoomFor(player, row.AttackKind) < times) throw new Refusal(ServerError.P_CraftingInvalidSpellLK);
        if (!materials.Take(player, For(times, row.Ingredients))) return false;

        materials.Tell(player);
        var spell = spells.Add(player, row.AttackKind, times);
        push.To(player).OnAttackChanged(spell);
        push.To(player).OnSpellCrafted(spell.Id);
        return true;
    }

    public bool CraftMaterial(Player player, long materialReceiptId, int elaboration)
    {
        var times = (ulong)Times(elaboration);
        var row = Array.Find(tables.MaterialReceipts, row => row.Id == materialReceiptId)
            ?? throw new Refusal(ServerError.P_InvalidMaterialReceiptLK);
        // The source is taken before the product is added, so a recipe cannot be paid for with its
        // own output.
        if (!materials.Take(player, [new() { Kind = row.SrcMaterialKind, Amount = row.SrcMaterialAmount * times }])) return false;

        var made = materials.Add(player, row.DstMaterialKind, row.DstMaterialAmount * times);
        materials.Tell(player);
        push.To(player).OnMaterialCrafted(made.Id);
        return true;
    }

    ItemRow ItemOf(ItemReceiptRow receipt) => tables.Item([receipt.Class, receipt.Type, receipt.Kind]);

    /// <summary>The same for the recipe that is shown and for what is taken.</summary>
    static int Times(int asked) => Math.Clamp(asked, 1, MostAtOnce);

    /// <summary>
    /// Builds new objects because the ingredients belong to the shared table row: multiplying them
    /// in place would raise the price of later crafts.
    /// </summary>
    static List<UserMaterial> For(int times, UserMaterial[] ingredients) =>
        [.. ingredients.Select(material => new UserMaterial { Kind = material.Kind, Amount = material.Amount * (ulong)times })];
}
