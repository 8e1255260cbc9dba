namespace Server;

/// <summary>Checks the gifts in tables at the start.</summary>
static class GiftFaults
{
    /// <param name="owner">Names the row that holds the gift.</param>
    public static IEnumerable<string> Of(GiftRow? gift, string owner, Tables tables)
    {
        if (gift is null) yield break;
        if (!gift.Money.IsNonNegative()) yield return $"{owner} gives a negative amount";
        if (gift.Season is { } season && !Array.Exists(tables.Get<EventTable>().Events, row => row.Code == season))
            yield return $"{owner} has the unknown season {season}";
        if (gift.Item is { } item && !tables.Get<ItemTable>().Has(item)) yield return $"{owner} gives the unknown item [{string.Join(", ", item)}]";
        if (gift.Modifier > 0 && !tables.Get<ModifierTable>().Exists(row => row.Kind == gift.Modifier))
            yield return $"{owner} gives the unknown modifier {gift.Modifier}";
        if (gift.Material is { } material && !(material is [var kind, > 0] && tables.Get<MaterialTable>().Has(kind)))
            yield return $"{owner} gives the unknown material [{string.Join(", ", material)}]";
        if (gift.Attack is { } attack && !(attack is [var spell, > 0] && tables.Get<AttackTable>().Spells.Any(row => row.Kind == spell)))
            yield return $"{owner} gives the unknown spell [{string.Join(", ", attack)}]";
    }
}
