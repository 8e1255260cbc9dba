namespace Game;

/// <summary>The controls for prizes. Those without an amount are hidden.</summary>
public sealed record MessagePrizes
{
    public required UIMultiCurrencyControl crystalPrize { get; init; }
    public required UIMultiCurrencyControl coinPrize { get; init; }
    public required UIExperienceControl experiencePrize { get; init; }
    public required UIMultiCurrencyControl lixiPrize { get; init; }

    /// <summary>One for each season whose money is among the prizes.</summary>
    public required UIMultiCurrencyControl[] festivePrizes { get; init; }

    public required MessageRewardsScrollView messageRewardsScrollView { get; init; }

    /// <param name="things">The prizes that are neither money nor experience.</param>
    public bool Show(IReadOnlyCollection<UserLetterPrize> prizes, List<UserLetterPrize> things)
    {
        var gains = prizes.Select(prize => prize.BalanceGain).OfType<MultiCurrency>().ToList();
        var experience = prizes.Aggregate(0ul, (sum, prize) => sum + prize.ExperienceGain);
        var festive = gains.Where(gain => gain.Festive > 0).GroupBy(gain => gain.SeasonedEventCode ?? "").ToList();

        var isAnyShown = Show(crystalPrize, new() { Premium = gains.Sum(gain => gain.Premium) })
            | Show(coinPrize, new() { Ingame = gains.Sum(gain => gain.Ingame) })
            | Show(lixiPrize, new() { Lixi = gains.Sum(gain => gain.Lixi) });
        experiencePrize.Setup($"{experience}");
        isAnyShown |= Show(experiencePrize, experience > 0);
        for (var i = 0; i < festivePrizes.Length; i++)
            isAnyShown |= Show(festivePrizes[i], i < festive.Count
                ? new() { Festive = festive[i].Sum(gain => gain.Festive), SeasonedEventCode = festive[i].Key }
                : new());

        messageRewardsScrollView.Owner.Active = true; // an inactive list would ignore its records
        messageRewardsScrollView.Setup(things);
        messageRewardsScrollView.Owner.Active = things.Count > 0;
        return isAnyShown || things.Count > 0;
    }

    static bool Show(UIMultiCurrencyControl control, MultiCurrency sum)
    {
        control.Setup(sum);
        if (sum.Festive > 0) control.Owner.All<Image>().First().Picture = UIMultiCurrencyControl.FestiveSignOf(sum);
        return Show(control, !sum.IsEmpty());
    }

    /// <summary>The control's object has a picture of its own, so its text needs no sign.</summary>
    static bool Show(AmountControl control, bool isShown)
    {
        control.TurnComponents(sign: false, value: true, trail: false);
        return control.Owner.Active = isShown;
    }
}

public sealed class MessageRewardsScrollView : GeneralEntityScrollView<List<UserLetterPrize>, UserLetterPrize, UserLetterPrizeEntry>;

/// <summary>One prize: an item, or some modifiers, materials or attacks of one kind.</summary>
public sealed class UserLetterPrizeEntry : GeneralEntityButton<UserLetterPrize, UserLetterPrizeEntry>
{
    public required EntityPresentationItemUI itemPrize { get; init; }
    public required EntityPresentationItemModifierUI modifierPrize { get; init; }
    public required EntityPresentationUserMaterialUI materialPrize { get; init; }
    public required EntityPresentationActiveUserAttackUI attackPrize { get; init; }
    public required Text amountText { get; init; }

    public override void Setup(UserLetterPrize prize)
    {
        base.Setup(prize);
        RemovePictures();
        amountText.Content = "";
        if (prize.Item is { Kind: not 0 }) itemPrize.Create(prize.Item);
        else if (prize.Modifier is { Kind: not 0 }) Show(() => modifierPrize.Create(prize.Modifier), prize.ModifierAmount);
        else if (prize.Material is { Kind: not 0 }) Show(() => materialPrize.Create(prize.Material), prize.Material.Amount);
        else if (prize.Attack is { AttackKind: not 0 }) Show(() => attackPrize.Create(prize.Attack), prize.Attack.Amount);
    }

    public override void Decease()
    {
        RemovePictures();
        base.Decease();
    }

    void Show<T>(Action create, T amount)
    {
        create();
        amountText.Content = $"{amount}";
    }

    void RemovePictures()
    {
        itemPrize.Remove();
        modifierPrize.Remove();
        materialPrize.Remove();
        attackPrize.Remove();
    }
}
