namespace Server;

/// <summary>
/// Pays materials for the attempts at a place's gathering game. Free attempts come back together; extra ones are bought or earned with a
/// video.
/// </summary>
public sealed class Gathering(
    GatheringTable table, PlaceTable places, FeeTable fees, Materials materials, Purse purse, Push push, TimeProvider time)
    : IGreeting, ILevelUp, ITimed, IVideoReward
{
    readonly Fee fee = fees.CraftAttempt;

    Greeting IGreeting.Order => Greeting.Attempts;

    AdActionType IVideoReward.Action => AdActionType.GetCraftAttempt;

    void IGreeting.Greet(Player player, IClient client)
    {
        AddOpenPlaces(player);
        PushAttempts(player, client);
    }

    void ILevelUp.Reached(Player player, byte level)
    {
        AddOpenPlaces(player);
        PushAttempts(player, push.To(player));
    }

    /// <returns>What each zone gives; empty for a game that the place does not have.</returns>
    public UserMaterialReward[] GetMaterialRewards(Player player, byte gameType, byte gameLevel) => Find(player, gameType, gameLevel) is null ? [] :
    [
        .. table.Rewards.Where(reward => reward.Game == gameType).Select(reward => new UserMaterialReward
        {
            GameType = gameType,
            GameLevel = gameLevel,
            ZoneId = reward.Zone,
            MaterialKind = reward.Material,
            MaterialAmount = reward.Amount * PlaceFactor(gameLevel)
        })
    ];

    /// <param name="zoneId">What was hit: a row of the reward table.</param>
    public bool ClaimMaterialReward(Player player, byte gameType, byte gameLevel, byte zoneId)
    {
        // The protocol has no errors for the first two. They belong to other calls, but only a client that cheats ever gets them.
        var attempts = Find(player, gameType, gameLevel) ?? throw new Refusal(ServerError.P_InaccessibleAttackLK);
        if (table.Reward(gameType, zoneId) is not { } reward) throw new Refusal(ServerError.P_InvalidMaterialReceiptLK);
        if (attempts.Attempts == 0) throw new Refusal(ServerError.P_NoMoreAttemptsLK);

        if (attempts.Extra < attempts.Attempts) attempts.RefillAt = time.GetUtcNow().AddSeconds(table.RefillSeconds);
        else attempts.Extra--;
        attempts.Attempts--;
        materials.Give(player, reward.Material, reward.Amount * PlaceFactor(gameLevel));
        PushAttempts(player, push.To(player));
        return true;
    }

    public MultiCurrency GetAttemptPrice(Player player, byte gameType, byte gameLevel) => PriceOf(FindForSale(player, gameType, gameLevel));

    public bool PurchaseAttempt(Player player, byte gameType, byte gameLevel)
    {
        var attempts = FindForSale(player, gameType, gameLevel);
        purse.Pay(player, PriceOf(attempts));
        AddExtra(player, attempts);
        return true;
    }

    /// <param name="gameLevel">The extra attempt is for the place's own game.</param>
    void IVideoReward.Give(Player player, long gameLevel) =>
        AddExtra(player, FindForSale(player, places.Find(place => place.Level == gameLevel)?.Game ?? 0, gameLevel));

    void ITimed.Beat(Player player)
    {
        var hasRefilled = false;
        foreach (var attempts in player.Attempts)
        {
            if (attempts.RefillAt is not { } date || date > time.GetUtcNow()) continue;
            Refill(attempts);
            hasRefilled = true;
        }
        if (hasRefilled) PushAttempts(player, push.To(player));
    }

    MultiCurrency PriceOf(PlaceAttempts attempts) => fee.After(table.AddedAttempts - attempts.AddedAttemptsLeft, times: attempts.GameLevel);

    void AddExtra(Player player, PlaceAttempts attempts)
    {
        attempts.Attempts++;
        attempts.Extra++;
        attempts.AddedAttemptsLeft--;
        PushAttempts(player, push.To(player));
    }

    void AddOpenPlaces(Player player)
    {
        foreach (var place in places)
        {
            if (place.Level > player.Data.Level || player.Attempts.Exists(attempts => attempts.GameLevel == place.Level)) continue;
            var attempts = new PlaceAttempts { GameType = place.Game, GameLevel = place.Level };
            Refill(attempts);
            player.Attempts.Add(attempts);
        }
    }

    /// <summary>Restores the free attempts and the number of extra ones for sale. Unused extra attempts are kept.</summary>
    void Refill(PlaceAttempts attempts)
    {
        attempts.Attempts = (ushort)(table.FreeAttempts + attempts.Extra);
        attempts.AddedAttemptsLeft = table.AddedAttempts;
        attempts.RefillAt = null;
    }

    static void PushAttempts(Player player, IClient client) =>
        client.OnCraftAttemptsChanged(player.Attempts.ConvertAll(attempts => attempts.ToProtocol()));

    PlaceAttempts FindForSale(Player player, byte gameType, long gameLevel) =>
        Find(player, gameType, gameLevel) is { AddedAttemptsLeft: > 0 } attempts ? attempts : throw new Refusal(ServerError.P_NoPriceForAttemptLK);

    static PlaceAttempts? Find(Player player, byte gameType, long gameLevel) =>
        player.Attempts.Find(attempts => attempts.GameLevel == gameLevel && attempts.GameType == gameType);

    static ulong PlaceFactor(byte gameLevel) => 1 + (gameLevel - 1ul) / 3;
}
