namespace Server;

/// <summary>Redeems promo codes, each once for a player.</summary>
public sealed class Promocodes(PromocodeTable table, Gifts gifts) : IRules
{
    public PromocodeResult CheckPromocodeGift(Player player, string promocode)
    {
        var gift = table.Find(row => row.Code.Equals(promocode.Trim(), StringComparison.OrdinalIgnoreCase));
        if (gift is null) return PromocodeResult.Unknown;
        if (player.Promocodes.Contains(gift.Code)) return PromocodeResult.AlreadyAccepted;
        gifts.Give(player, gift);
        player.Promocodes.Add(gift.Code);
        return PromocodeResult.Ok;
    }
}

[Table("promocodes")]
public sealed class PromocodeTable : List<PromocodeRow>;

public sealed record PromocodeRow(string Code) : GiftRow;
