namespace RPC;

/// <summary>Somebody who came by the player's invitation, or by that of a friend.</summary>
public sealed class ReferralInfo
{
    public long UserId { get; set; }

    /// <summary>1 was invited by the player, 2 by one of those, and so on.</summary>
    public byte Level { get; set; }

    public string Nick { get; set; } = "";
    public MultiCurrency ReferralBonusSum { get; set; } = new();
    public string ReferralId { get; set; } = "";
}

public sealed class ReferrerLimitDecrease
{
    /// <summary>In ticks of 100 nanoseconds.</summary>
    public long DecreaseAfter { get; set; }

    /// <summary>0 when nothing is to be lost.</summary>
    public double LimitDecrease { get; set; }
}

public sealed class MessengerInfo
{
    public string Name { get; set; } = "";
    public MessengerStatus Status { get; set; }
}
