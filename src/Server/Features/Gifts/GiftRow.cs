using System.Text.Json.Serialization;

namespace Server;

/// <summary>The prizes of a letter or a promo code, from a table or made by a rule. Every part is optional.</summary>
public record GiftRow
{
    public double Ingame { get; init; }
    public double Premium { get; init; }
    public double Festive { get; init; }
    public decimal Lixi { get; init; }
    public ulong Experience { get; init; }

    /// <summary>The code of the seasoned event that <see cref="Festive"/> belongs to.</summary>
    public string? Season { get; init; }

    /// <summary>Class, type and kind.</summary>
    public ushort[]? Item { get; init; }

    /// <summary>The modifier's kind; 0 for none.</summary>
    public ushort Modifier { get; init; }

    /// <summary>Kind and amount.</summary>
    public int[]? Material { get; init; }

    /// <summary>Kind and charges.</summary>
    public int[]? Attack { get; init; }

    /// <summary>The kind under which premium and lixi are recorded.</summary>
    public GameTransactionKind TransactionKind { get; init; } = GameTransactionKind.InternalPrize;

    [JsonIgnore]
    public MultiCurrency Money => new(Premium, Ingame, Festive, Lixi) { SeasonedEventCode = Season };

    /// <summary>Whether the gift is nothing but money, so that <see cref="Sum"/> keeps all of it.</summary>
    internal static bool IsMoney(GiftRow gift) => Sum([gift])[0] == gift;

    /// <summary>Adds up gifts of money, but keeps apart what is recorded under different kinds.</summary>
    internal static GiftRow[] Sum(GiftRow[] gifts) =>
    [
        .. gifts.GroupBy(gift => (gift.TransactionKind, gift.Season)).Select(kind => new GiftRow
        {
            Ingame = kind.Sum(gift => gift.Ingame),
            Premium = kind.Sum(gift => gift.Premium),
            Festive = kind.Sum(gift => gift.Festive),
            Lixi = kind.Sum(gift => gift.Lixi),
            Season = kind.Key.Season,
            TransactionKind = kind.Key.TransactionKind,
        })
    ];
}
