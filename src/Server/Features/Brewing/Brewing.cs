namespace Server;

/// <summary>Turns weeds into a potion that is ready after its brewing time.</summary>
public sealed class Brewing(
    World world, BrewingTable table, PotionTable potions, PotionFeeTable fees, Purse purse, Notices notices, Push push, TimeProvider time,
    Random random)
    : IGreeting, ITimed, IVideoReward
{
    Greeting IGreeting.Order => Greeting.Potions;

    AdActionType IVideoReward.Action => AdActionType.AcceleratePotion;

    void IGreeting.Greet(Player player, IClient client) => player.Brews.ForEach(brew => PushPotion(client, brew));

    /// <param name="weeds">The number of weeds of each level, starting with level 1.</param>
    /// <returns>A potion of level 0 if the weeds make no valid potion.</returns>
    public TemporaryPotion GetPotionParameters(Player player, byte gameLevel, int[] weeds)
    {
        if (Array.Exists(weeds, amount => amount is < 0 or > Limits.WeedsInCauldron)) return new();
        var count = weeds.Sum();
        var highest = Array.FindLastIndex(weeds, amount => amount > 0) + 1;
        if (count is 0 or > Limits.WeedsInCauldron || highest > WeedPads.HighestWeed(player, gameLevel)) return new();

        // A weed counts as many seedlings as were merged into it, so merging never lowers what a pot gives, and makes room for more.
        var fullness = weeds.Select((amount, i) => amount * Math.Pow(2, i + 1 - gameLevel)).Sum() / Limits.WeedsInCauldron;
        var level = Math.Clamp(table.LevelsPerMerge * (gameLevel + Math.Log2(fullness)) + table.LevelsOfFullPot, 1, potions.Count);
        var share = Math.Sqrt(Math.Min(1, fullness));
        var seconds = (long)Math.Round(table.SecondsPerPlace * gameLevel * TimeFactor(player));
        return new TemporaryPotion
        {
            GameLevel = gameLevel,
            Level = (byte)Math.Round(level),
            Experience = (ulong)Math.Ceiling(potions.At(level, row => row.Experience) * share),
            Price = new MultiCurrency { Ingame = Math.Ceiling(potions.At(level, row => row.Price) * share) },
            Power = new RangedPower { Value = Math.Ceiling(potions.At(level, row => row.Power) * share) },
            BrewingTime = seconds,
            ReadyAfter = seconds,
            DoubleChance = Math.Min(table.MaxDoubleChance, table.ChancePerKind * weeds.Count(amount => amount > 0)),
        };
    }

    public bool BrewPotion(Player player, byte gameLevel, int[] weeds)
    {
        // The protocol has no errors for a refused brew. These three belong to other calls, but their texts give the right reason.
        if (gameLevel < 1 || gameLevel > player.Data.Level) throw new Refusal(ServerError.P_InaccessibleAttackLK);
        if (player.Brews.Exists(brew => brew.Potion.GameLevel == gameLevel)) throw new Refusal(ServerError.P_TooManyPotionsAppliedLK);
        var potion = GetPotionParameters(player, gameLevel, weeds);
        if (potion.Level == 0) throw new Refusal(ServerError.P_InvalidCraftingReceiptLK);

        potion.Id = world.NewId();
        if (random.NextDouble() * 100 < potion.DoubleChance) Double(potion);
        var brew = new Brew { Potion = potion, ReadyAt = time.GetUtcNow().AddSeconds(potion.BrewingTime) };
        player.Brews.Add(brew);
        PushPotion(push.To(player), brew);
        return true;
    }

    public MultiCurrency GetPotionBrewingAccelerationFee(Player player, long potionId) => FeeFor(Find(player, potionId));

    /// <summary>Costs nothing if the potion has become ready since the fee was shown.</summary>
    public bool AcceleratePotionBrewing(Player player, long potionId)
    {
        var brew = Find(player, potionId);
        purse.Pay(player, FeeFor(brew));
        Finish(player, brew);
        return true;
    }

    void IVideoReward.Give(Player player, long potionId) => Finish(player, Find(player, potionId));

    /// <summary>Each potion is pushed twice: when brewing starts, and here when it is ready.</summary>
    void ITimed.Beat(Player player)
    {
        foreach (var brew in player.Brews)
        {
            if (brew.IsReady || brew.ReadyAt > time.GetUtcNow()) continue;
            Finish(player, brew);
            notices.Send(player, PushNotificationLocalization.PushBrewedPotion_LK, brew.Potion.Id);
        }
    }

    void Finish(Player player, Brew brew)
    {
        if (brew.IsReady) return;
        brew.IsReady = true;
        brew.ReadyAt = time.GetUtcNow();
        PushPotion(push.To(player), brew);
    }

    void PushPotion(IClient client, Brew brew)
    {
        brew.Potion.ReadyAfter = time.SecondsUntil(brew.ReadyAt);
        client.OnPotionBrewed(brew.Potion);
    }

    MultiCurrency FeeFor(Brew brew)
    {
        var (fee, left) = (fees.PotionAcceleration, time.SecondsUntil(brew.ReadyAt));
        return left <= fee.FreeBelow ? new() : new() { Premium = fee.Premium * Math.Ceiling((double)left / fee.PerSeconds) };
    }

    /// <summary>Multiplies the brewing time; smaller for a higher cauldron level. No cauldron in the room counts as level 1.</summary>
    double TimeFactor(Player player)
    {
        var cauldron = player.Cauldron();
        return Math.Max(table.MinTimeFactor, 1 - table.CauldronTimeCut * ((cauldron?.Level ?? 1) - 1));
    }

    void Double(TemporaryPotion potion)
    {
        potion.Doubled = true;
        potion.Power.Value *= table.DoubledFactor;
        potion.Price.Ingame *= table.DoubledFactor;
    }

    static Brew Find(Player player, long potionId) =>
        player.Brews.Find(brew => brew.Potion.Id == potionId) ?? throw new Refusal(ServerError.P_NoBrewingPotionLK);
}
