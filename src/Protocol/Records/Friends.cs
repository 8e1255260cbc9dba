namespace RPC;

/// <summary>A user whom the player invited, directly or through other referrals.</summary>
public sealed class ReferralInfo
{
    public long UserId { get; set; }

    /// <summary>The referral's depth: 1 if invited by the player, 2 if invited by a level 1 referral, and so on.</summary>
    public byte Level { get; set; }

    public string Nick { get; set; } = "";
    public MultiCurrency ReferralBonusSum { get; set; } = new();
    public string ReferralId { get; set; } = "";
}

public sealed class ReferrerLimitDecrease
{
    /// <summary>The time until the referrer limit decreases, in ticks of 100 nanoseconds.</summary>
    public long DecreaseAfter { get; set; }

    /// <summary>The amount by which the referrer limit will decrease; 0 if no decrease is due.</summary>
    public double LimitDecrease { get; set; }
}

public sealed class MessengerInfo
{
    public string Name { get; set; } = "";
    public MessengerStatus Status { get; set; }
}
