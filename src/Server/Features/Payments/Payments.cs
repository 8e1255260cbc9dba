using System.Globalization;
using System.Security.Cryptography;

namespace Server;

/// <summary>
/// Sells gems and acorns for pretend money. The practice store charges a purchase through the "pay" command, as a real store would report a
/// payment; the client then presents the purchase's token, which pays its buyer once. Payments and balances are saved in one file, so a
/// crash cannot separate them.
/// </summary>
public sealed class Payments(World world, ProductTable table, Purse purse, RuleFinder ruleFinder, TimeProvider time) : IRules
{
    readonly MobileStoreProduct[] gemProducts = Array.ConvertAll(table.GemProducts, row => row.ToProduct());
    readonly MobileStoreProduct[] acornProducts = Array.ConvertAll(table.AcornProducts, row => row.ToProduct());

    public MobileStoreProduct[] GetStoreProductList(string platformId) => gemProducts;
    public MobileStoreProduct[] GetStoreLixiProductList(string platformId) => acornProducts;

    public VerificationResult VerifyReceipt(Player player, string platformId, string packageId, string productId, string encodedReceipt) =>
        Settle(productId, encodedReceipt);

    public VerificationResult VerifyLixiReceipt(Player player, string platformId, string packageId, string productId, string encodedReceipt) =>
        Settle(productId, encodedReceipt);

    [Command("prices: the practice store's products and prices")]
    internal string Prices() =>
        string.Join('\n', table.All.Select(row => $"{row.ProductId} {row.PretendPrice.ToString(CultureInfo.InvariantCulture)}"));

    [Command("pay ID PRODUCT: charges a purchase to the player's practice card and answers with its token")]
    internal string Pay(Player player, string productId)
    {
        if (table.Find(productId) is not { } product) throw new UsageException($"The store does not sell {productId}");
        var spent = player.Payments.Where(payment => payment.PaidAt.AddDays(1) > time.GetUtcNow()).Sum(PriceOf);
        if (spent > 0 && spent + product.PretendPrice > table.PracticeCard.DailyLimit) return "declined";

        player.Payments.Add(new(RandomNumberGenerator.GetHexString(32, lowercase: true), productId, time.GetUtcNow()));
        return $"paid {player.Payments[^1].Token}";
    }

    [Command("purchases ID: the player's purchases that the game has not confirmed, with their tokens")]
    internal string Purchases(Player player) =>
        string.Join('\n', player.Payments.Where(payment => !payment.IsConfirmed).Select(payment => $"{payment.ProductId} {payment.Token}"));

    [Command("complete TOKEN: confirms a purchase, so that the store does not deliver it again")]
    internal string Complete(string token)
    {
        if (Find(token) is not var (_, payment)) throw new UsageException("There is no such purchase");
        payment.IsConfirmed = true;
        return "confirmed";
    }

    /// <summary>The buyer is paid, whoever presents the token: another account may have logged in on the buyer's device meanwhile.</summary>
    VerificationResult Settle(string productId, string token)
    {
        if (Find(token) is not var (buyer, payment) || payment.ProductId != productId || table.Find(productId) is not { } product)
            return VerificationResult.Failed;
        if (payment.IsCredited) return VerificationResult.Success;

        payment.IsCredited = true;
        purse.Give(buyer, product.Gain, GameTransactionKind.External);
        if (product.Premium > 0)
            foreach (var rules in ruleFinder.All<IGemsBought>()) rules.Bought(buyer, product.Premium);
        return VerificationResult.Success;
    }

    (Player Buyer, Payment Payment)? Find(string token)
    {
        foreach (var player in world.Players)
            if (player.Payments.Find(payment => payment.Token == token) is { } payment) return (player, payment);
        return null;
    }

    decimal PriceOf(Payment payment) => table.Find(payment.ProductId)?.PretendPrice ?? 0;
}
