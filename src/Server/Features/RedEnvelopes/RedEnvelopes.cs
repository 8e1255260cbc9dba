namespace Server;

/// <summary>
/// The red envelopes: lixi for each day played and for each victory while they are active. It can be exchanged and withdrawn until the
/// last phase is over, and is kept from one event to the next.
/// </summary>
public sealed class RedEnvelopes(EnvelopeTable table, ExchangeTable offers, Calendar calendar, Purse purse, Push push, TimeProvider time)
    : IEventListener, ILoggingIn, ITimed, IVictoryPrize
{
    internal const string Code = "LIXI";

    /// <summary>An address holds this many bytes besides its checksum.</summary>
    const int AddressSize = 21;

    /// <summary>Less than a day, for players who come at the same time every day.</summary>
    static readonly TimeSpan GiftEvery = TimeSpan.FromHours(20);

    /// <summary>Lets the player arrive in the room first, where the gift is seen.</summary>
    static readonly TimeSpan ArrivalTime = TimeSpan.FromSeconds(8);

    string IEventListener.Code => Code;
    Greeting IGreeting.Order => Greeting.Seasons;

    /// <summary>The end is told as the phase None. Clients would take a finish push for the end of the season.</summary>
    void IEventListener.Changed(Player player, EventState ended, EventState begun) => PushPhase(player, push.To(player));

    /// <summary>Also tells a phase None, because a logout does not hide the event's buttons.</summary>
    void IGreeting.Greet(Player player, IClient client) => PushPhase(player, client);

    void ILoggingIn.LoggingIn(Player player)
    {
        var arrival = time.GetUtcNow() + ArrivalTime;
        if (player.NextEnvelopeAt < arrival) player.NextEnvelopeAt = arrival;
    }

    void ITimed.Beat(Player player)
    {
        if (!IsActive(player) || player.NextEnvelopeAt > time.GetUtcNow() || !push.IsOnline(player)) return;
        player.NextEnvelopeAt = time.GetUtcNow() + GiftEvery;
        purse.Give(player, new() { Lixi = table.Envelopes.GiftAcorns });
    }

    MonsterBattleRewardTotal? IVictoryPrize.PrizeFor(Victory victory) =>
        IsActive(victory.Player) ? new() { SeasonedReward = new() { Lixi = table.Envelopes.AcornsPerVictory } } : null;

    public LixiExchangeOfferProduct[] GetLixiExchangeOfferProducts() => offers.AcornsToGems;

    public bool ExchangeLixiToPremium(Player player, long offerId)
    {
        var offer = Array.Find(offers.AcornsToGems, offer => offer.Id == offerId);
        if (offer is null || !IsOpen(player)) throw new Refusal(ServerError.P_UnknownExchangeOfferLK);
        purse.Exchange(player, new() { Lixi = offer.Lixi }, new() { Premium = offer.Premium });
        return true;
    }

    /// <summary>Only books the withdrawal. Nothing leaves the game.</summary>
    public WithdrawalResult WithdrawLixi(Player player, string vadazareAddress, decimal lixiSum)
    {
        if (!IsOpen(player) || !WalletAddress.IsValid(vadazareAddress, AddressSize)) throw new Refusal(ServerError.P_ErrorUpdatingBalanceLK);
        if (player.Data is not { Guest: false, EmailConfirmed: true }) return WithdrawalResult.EmailNotConfirmed;
        if (lixiSum < table.Envelopes.WithdrawThreshold) return WithdrawalResult.BelowThreshold;
        if (lixiSum > player.Data.Balance.Lixi) return WithdrawalResult.InsufficientFunds;
        Purse.CompleteWithdrawal(player, purse.Withdraw(player, new() { Lixi = lixiSum }));
        return WithdrawalResult.Ok;
    }

    bool IsActive(Player player) => PhaseOf(player) == EventPhase.Active;

    bool IsOpen(Player player) => PhaseOf(player) is EventPhase.Active or EventPhase.Passive;

    EventPhase PhaseOf(Player player) => calendar.StateOf(player, Code).Phase;

    void PushPhase(Player player, IClient client) =>
        client.OnSeasonedEventPhase(Code, PhaseOf(player).ToProtocol(), calendar.SecondsLeft(player, Code));
}
