using System.Globalization;

namespace Server;

/// <summary>What the practice store sells.</summary>
[Table("offers")]
public sealed record ProductTable(ProductRow[] GemProducts, ProductRow[] AcornProducts, PracticeCard PracticeCard) : ICheckedTable
{
    public IEnumerable<ProductRow> All => GemProducts.Concat(AcornProducts);

    public ProductRow? Find(string productId) => All.FirstOrDefault(row => row.ProductId == productId);

    IEnumerable<string> ICheckedTable.Faults(Tables tables) =>
        Tables.Duplicates(All, row => row.ProductId)
            .Concat(All.Where(row => row.PretendPrice <= 0).Select(row => $"{row.ProductId} costs nothing"))
            .Concat(GemProducts.Where(row => row.Premium <= 0).Concat(AcornProducts.Where(row => row.Lixi <= 0))
                .Select(row => $"{row.ProductId} brings nothing"));
}

/// <param name="Kind">The number of the product's picture.</param>
/// <param name="PretendPrice">In euros that do not exist.</param>
public sealed record ProductRow(long Id, string ProductId, uint Kind, decimal PretendPrice, double Premium = 0, decimal Lixi = 0)
{
    public MultiCurrency Gain => new() { Premium = Premium, Lixi = Lixi };

    public MobileStoreProduct ToProduct() => new()
    {
        Id = Id,
        ProductId = ProductId,
        Kind = Kind,
        PremiumValue = Premium > 0 ? Premium.ToString(CultureInfo.InvariantCulture) : "",
        LixiValue = Lixi > 0 ? Lixi.ToString(CultureInfo.InvariantCulture) : "",
    };
}

/// <param name="DailyLimit">The sum that a card pays in 24 hours. An unused card pays for any one product.</param>
public sealed record PracticeCard(decimal DailyLimit);
