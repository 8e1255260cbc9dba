namespace Game;

/// <summary>
/// Shows one currency of a sum in the first text on or below its object: <c>PriceTag("{gem} 3")[new UIMultiCurrencyControl()]</c>. Its formats
/// apply where the caller's <see cref="UIFormatControl"/> has none.
/// </summary>
public sealed class UIMultiCurrencyControl : AmountControl
{
    public Picture diamondSign { get; init; } = Art.Ui.Kit.Gem;
    public Picture coinSign { get; init; } = Art.Ui.Kit.Coin;
    public Picture lixiSign { get; init; } = Art.Ui.Kit.Acorn;

    public string diamondFormat { get; init; } = Money.Whole;
    public string coinFormat { get; init; } = Money.Whole;
    public string festiveFormat { get; init; } = Money.Whole;
    public string lixiFormat { get; init; } = Money.Whole;

    /// <summary>The currency of an empty sum that is set up without a format.</summary>
    public PreferableCurrency preferableCurrency { get; init; }

    /// <summary>Shows the sum in red while the player cannot pay it.</summary>
    public bool isPrice { get; init; }

    MultiCurrency? shown;

    static SeasonedManager SeasonedManager => Service<SeasonedManager>();

    /// <summary>The icon of a season's festive currency; null if the season is unknown or has none.</summary>
    public static Picture? FestiveSign(string eventCode) =>
        SeasonedManager.EventSettingsByCode(eventCode)?.SpriteByCode(SeasonedEventSettings.SpriteCode.FestiveCurrencyIcon);

    /// <summary>
    /// The festive icon of the season named by the sum, else by the format, else of the current season. Between seasons it is the moon, as in the
    /// balances: players keep festive money, and a control string does not carry its season.
    /// </summary>
    public static Picture? FestiveSignOf(MultiCurrency sum, UIFormatControl? control = null) =>
        EventCodeOf(sum, control) is { Length: > 0 } eventCode ? FestiveSign(eventCode) : Art.Ui.Kit.Moon;

    /// <summary>A null sum clears the text.</summary>
    public void Setup(MultiCurrency? sum, UIFormatControl? control = null)
    {
        shown = sum;
        Show(sum is null ? null : Format(sum, control), control);
        if (isPrice) ShowWhetherPayable();
    }

    /// <summary>Shows the sum, or hides this control's object if there is none.</summary>
    public void ShowIfAny(MultiCurrency sum)
    {
        Owner.Active = !sum.IsEmpty();
        Setup(sum);
    }

    /// <summary>Formats the first non-zero currency of lixi, festive, ingame and premium.</summary>
    public Amount Format(MultiCurrency sum, UIFormatControl? control) => CurrencyOf(sum, control) switch
    {
        PreferableCurrency.Lixi => Format(lixiSign, (double)sum.Lixi, control?.lixiFormat ?? lixiFormat, control),
        PreferableCurrency.Festive => Format(FestiveSignOf(sum, control), sum.Festive, control?.festiveFormat ?? festiveFormat, control),
        PreferableCurrency.Ingame => Format(coinSign, sum.Ingame, control?.coinFormat ?? coinFormat, control),
        _ => Format(diamondSign, sum.Premium, control?.diamondFormat ?? diamondFormat, control),
    };

    PreferableCurrency CurrencyOf(MultiCurrency sum, UIFormatControl? control) => sum switch
    {
        _ when sum.IsEmpty() => control?.preferableCurrency ?? preferableCurrency,
        { Lixi: not 0 } => PreferableCurrency.Lixi,
        { Festive: not 0 } => PreferableCurrency.Festive,
        { Ingame: not 0 } => PreferableCurrency.Ingame,
        _ => PreferableCurrency.Premium,
    };

    protected override void Created()
    {
        base.Created();
        if (isPrice) Events<SystemEvents>().AccountDataChanged += ShowWhetherPayable;
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        if (isPrice) Events<SystemEvents>().AccountDataChanged -= ShowWhetherPayable;
    }

    void ShowWhetherPayable()
    {
        var isTooDear = Service<HomeAccountDataProvider>()?.Data is { } account && !account.Balance.Covers(shown);
        textValue.Color = isTooDear ? Skin.TooDear : textValue.Style.Color;
    }

    static string EventCodeOf(MultiCurrency sum, UIFormatControl? control) =>
        sum.SeasonedEventCode is { Length: > 0 } own ? own : control?.seasonedEventCode ?? SeasonedManager.CurrentSeasonedEventCode;
}
