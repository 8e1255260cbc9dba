namespace RPC;

public enum MobileProductType { Consumable, NonConsumable, Subscription }

/// <summary>What the device's store sells for real money.</summary>
public sealed class MobileStoreProduct
{
    public long Id { get; set; }
    public string ProductId { get; set; } = "";
    public uint Kind { get; set; }

    /// <summary>Gems as decimal text; empty when the product holds acorns.</summary>
    public string PremiumValue { get; set; } = "";

    /// <summary>Acorns as decimal text; empty when the product holds gems.</summary>
    public string LixiValue { get; set; } = "";

    public MobileProductType ProductType { get; set; }
    public bool Special { get; set; }
    public List<UserLetterPrize> Components { get; set; } = [];
}

public enum GameTransactionKind
{
    Unknown,
    External,
    Internal,
    InternalExpense,
    InternalPrize,
    InternalReferral,
    InternalExchange,
    WithdrawalPending,
    WithdrawalDone,
    WithdrawalRejected,
    WithdrawalFail,
    LixiDeposit,
    LixiPending,
    LixiFailed,
    LixiRejected,
    LixiToPremiumCurrencyExchange,
    PremiumFromLixiCurrencyExchange,
    LixiWithdrawal,
    LixiExternal,
}

/// <summary>A line of the player's account book.</summary>
public sealed class GameTransaction
{
    public long Id { get; set; }

    /// <summary>Above 0 it is income.</summary>
    public double Sum { get; set; }

    /// <summary>In UTC.</summary>
    public DateTime Timestamp { get; set; }

    public GameTransactionKind Kind { get; set; }
}

/// <summary>Money that moved outside the game.</summary>
public sealed class NongameTransaction
{
    public DateTime Timestamp { get; set; }
    public string EthOutgoing { get; set; } = "";
    public string EthIncoming { get; set; } = "";
    public string Sum { get; set; } = "";
    public long InternalSum { get; set; }
    public string TransactionCurrency { get; set; } = "";
    public string TransactionHash { get; set; } = "";
    public string ResultCode { get; set; } = "";
}

/// <summary>What a sum of gems is worth in the outside token.</summary>
public sealed class CptExchangeRate
{
    public double CptSum { get; set; }
}

/// <summary>Goods that were bought outside the game with the token.</summary>
public sealed class VadazarePurchase
{
    public MultiCurrency BalanceGain { get; set; } = new();
    public Item? Item { get; set; }
    public bool PrizePartyTicket { get; set; }
}
