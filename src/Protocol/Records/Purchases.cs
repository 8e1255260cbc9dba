namespace RPC;

public enum MobileProductType { Consumable, NonConsumable, Subscription }

/// <summary>A product that the device's store sells for real money.</summary>
public sealed class MobileStoreProduct
{
    public long Id { get; set; }
    public string ProductId { get; set; } = "";
    public uint Kind { get; set; }

    /// <summary>The amount of premium currency as a decimal string; empty for a lixi product.</summary>
    public string PremiumValue { get; set; } = "";

    /// <summary>The amount of lixi as a decimal string; empty for a premium product.</summary>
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

/// <summary>An entry in the player's transaction history.</summary>
public sealed class GameTransaction
{
    public long Id { get; set; }

    /// <summary>The amount: positive for income, negative for spending.</summary>
    public double Sum { get; set; }

    /// <summary>The time of the transaction, in UTC.</summary>
    public DateTime Timestamp { get; set; }

    public GameTransactionKind Kind { get; set; }
}

/// <summary>A transfer of funds outside the game.</summary>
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

/// <summary>The value of an amount of premium currency in the external CPT token.</summary>
public sealed class CptExchangeRate
{
    public double CptSum { get; set; }
}

/// <summary>Goods bought outside the game with the CPT token.</summary>
public sealed class VadazarePurchase
{
    public MultiCurrency BalanceGain { get; set; } = new();
    public Item? Item { get; set; }
    public bool PrizePartyTicket { get; set; }
}
