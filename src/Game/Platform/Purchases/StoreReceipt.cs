using System.Text.Json;

namespace Game;

/// <summary>The store's receipt: JSON that holds JSON that holds JSON. Only the purchase token inside is used.</summary>
public sealed record StoreReceipt(string Store = "", string TransactionID = "", string Payload = "")
{
    /// <summary>Writes the receipt of a purchase.</summary>
    public static string Write(string store, string productId, string token)
    {
        var purchase = new Google_INAPP_PURCHASE_DATA(orderId: token, productId: productId, purchaseToken: token);
        var payload = new GooglePlayPayload(JsonSerializer.Serialize(purchase));
        return JsonSerializer.Serialize(new StoreReceipt(store, token, JsonSerializer.Serialize(payload)));
    }

    /// <summary>The purchase token of a receipt; empty if the receipt is broken.</summary>
    public static string TokenOf(string receipt)
    {
        try
        {
            var payload = JsonSerializer.Deserialize<StoreReceipt>(receipt)?.Payload ?? "";
            var purchase = JsonSerializer.Deserialize<GooglePlayPayload>(payload)?.json ?? "";
            return JsonSerializer.Deserialize<Google_INAPP_PURCHASE_DATA>(purchase)?.purchaseToken ?? "";
        }
        catch (JsonException) { return ""; }
    }
}

public sealed record GooglePlayPayload(string json = "", string signature = "");

public sealed record Google_INAPP_PURCHASE_DATA(
    bool autoRenewing = false, string orderId = "", string packageName = "", string productId = "", string purchaseTime = "",
    int purchaseState = 0, string developerPayload = "", string purchaseToken = "");
