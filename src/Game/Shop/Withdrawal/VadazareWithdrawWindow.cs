using Utility;

namespace Game;

/// <summary>
/// Withdraws gems to a wallet. Shows what an amount is worth while it is typed, and marks a wrong field in red after a moment. The server
/// checks everything again.
/// </summary>
public sealed class VadazareWithdrawWindow() : EventWindow<VadazareWithdrawEvents>(
    (withdraw, open) => withdraw.VadazareWithdrawWindowOpen += open, (withdraw, close) => withdraw.VadazareWithdrawWindowClose += close)
{
    public enum SumCheckResult { Ok, Zero, BelowThreshold, OverBalance }

    public enum AddressCheckResult { Ok, Empty, Invalid }

    public required InputField premiumInput { get; init; }
    public required InputMark premiumFrame { get; init; }

    /// <summary>Shows the converted amount.</summary>
    public required InputField cptInput { get; init; }
    public required InputField addressInput { get; init; }
    public required InputMark addressFrame { get; init; }
    public required UIMultiCurrencyControl thresholdValue { get; init; }

    /// <summary>The smallest amount of gems in one withdrawal.</summary>
    public int thresholdAmount { get; init; } = 21;

    /// <summary>The number of bytes in a valid address, without its checksum.</summary>
    public int addressHashLength { get; init; } = 25;

    static AccountData? Account => Service<HomeAccountDataProvider>().Data;

    MultiCurrency Threshold => new() { Premium = thresholdAmount };

    protected override void Created()
    {
        base.Created();
        var withdraw = Events<VadazareWithdrawEvents>();
        withdraw.PremiumInputValueChanged += () => ConvertAsync().Forget("Converting gems");
        withdraw.AddressInputValueChanged += OnAddressInputValueChanged;
        withdraw.AcceptButtonClicked += () =>
        {
            if (IsTransactionDataValid()) WithdrawPremiumToCPT().Forget("Withdrawing gems");
        };
        Events<SystemEvents>().AccountDataUnavailable += () =>
        {
            ResetIndicators();
            foreach (var input in (InputField[])[premiumInput, addressInput, cptInput]) input.SetQuietly("");
        };
    }

    /// <summary>A guest is invited to register instead, because only registered players can withdraw.</summary>
    protected override void Open()
    {
        if (Account is { Guest: true })
        {
            Events<GlobalUIEvents>().Ask(
                Terms.Screens.VadazareWithdrawWindow_RegisterText, () => Events<SettingsWindowEvents>().ChangeGuestCredentials?.Invoke());
            return;
        }
        base.Open();
        Locked<VadazareWithdrawWindowAcceptButtonActivator>.Set(true);
        thresholdValue.Setup(Threshold);
        premiumInput.Focus();
        premiumInput.SelectAll(); // the last amount is still there, and typing replaces it
    }

    protected override void Close()
    {
        if (!Element.IsVisible) return;
        ResetIndicators();
        base.Close();
    }

    /// <summary>Text that is not a number counts as zero.</summary>
    public SumCheckResult CheckPremiumSum(string text) => ReadSum(text) switch
    {
        <= 0 => SumCheckResult.Zero,
        var sum when sum < thresholdAmount => SumCheckResult.BelowThreshold,
        var sum when Account is null || sum > Account.Balance.Premium => SumCheckResult.OverBalance,
        _ => SumCheckResult.Ok
    };

    public AddressCheckResult CheckAddress(string text) =>
        text == "" ? AddressCheckResult.Empty
        : Base58.Decode(text) is { } payload && payload.Length == addressHashLength ? AddressCheckResult.Ok
        : AddressCheckResult.Invalid;

    /// <summary>Checks both fields, and tells the player about the first mistake.</summary>
    public bool IsTransactionDataValid()
    {
        var address = CheckAddress(addressInput.Content);
        if (address != AddressCheckResult.Ok)
        {
            Tell(address == AddressCheckResult.Empty ? Terms.UI.CPTWithdrawWindow_EmptyAddressError : Terms.UI.CPTWithdrawWindow_InvalidAddressError);
            IndicateAddressCorrect(false);
            return false;
        }
        var sum = CheckPremiumSum(premiumInput.Content);
        if (sum == SumCheckResult.OverBalance) MessageInsufficientFunds();
        else if (sum == SumCheckResult.BelowThreshold) MessageBelowThreshold();
        else if (sum == SumCheckResult.Zero) Tell(Terms.UI.CPTWithdrawWindow_ZeroSumError);
        IndicateAddressCorrect(true);
        IndicatePremiumSumCorrect(sum == SumCheckResult.Ok);
        return sum == SumCheckResult.Ok;
    }

    public async Task WithdrawPremiumToCPT()
    {
        var (address, sum) = (addressInput.Content, ReadSum(premiumInput.Content));
        Debug.Log(this, $"Withdraw {sum} crystals to {Base58.Abbreviate(address)}");
        WithdrawalResult? result;
        using (new Locked<VadazareWithdrawWindowAcceptButtonActivator>())
            result = await BusyServerCall.TryGetAsync(Service<ILocalHub>().WithdrawPremiumToCpt(address, sum));
        switch (result)
        {
            case WithdrawalResult.Ok:
                Events<VadazareWithdrawEvents>().VadazareWithdrawWindowClose?.Invoke();
                Tell(Terms.UI.WithdrawalResult_Ok);
                break;
            case WithdrawalResult.InsufficientFunds:
                MessageInsufficientFunds();
                IndicatePremiumSumCorrect(false);
                break;
            case WithdrawalResult.EmailNotConfirmed:
                Events<VadazareWithdrawEvents>().VadazareWithdrawWindowClose?.Invoke();
                Tell(Terms.UI.VerifyEmail_EmailNotConfirmedMessage);
                break;
            case WithdrawalResult.BelowThreshold:
                MessageBelowThreshold();
                IndicatePremiumSumCorrect(false);
                break;
            case null when !Service<ILocalHub>().Connected: // the server's own errors are shown centrally
                Tell(Terms.Screens.VadazareWithdrawWindow_NoAnswerText);
                break;
        }
    }

    public void IndicatePremiumSumCorrect(bool correct) => premiumFrame.Set(correct);

    public void IndicateAddressCorrect(bool correct) => addressFrame.Set(correct);

    public void ResetIndicators()
    {
        IndicatePremiumSumCorrect(true);
        IndicateAddressCorrect(true);
    }

    public void MessageBelowThreshold()
    {
        Term message = "{0}\n{1}";
        Tell(message.With(Terms.UI.CPTWithdrawWindow_ThresholdLabel, Threshold.ControlFormat()));
    }

    public void MessageInsufficientFunds()
    {
        Events<VadazareWithdrawEvents>().VadazareWithdrawWindowClose?.Invoke();
        Events<GlobalUIEvents>().AskToGrowBalance(() => Events<PremiumShopWindowEvents>().OpenPremiumShopWindow?.Invoke());
    }

    async Task ConvertAsync()
    {
        var text = premiumInput.Content;
        var isCorrect = CheckPremiumSum(text) == SumCheckResult.Ok;
        premiumFrame.Typed(isCorrect);
        if (!isCorrect) return;
        var rate = await BusyServerCall.GetAsync(Service<ILocalHub>().GetCptExchangeRate(ReadSum(text)));
        if (rate is not null && premiumInput.Content == text) cptInput.SetQuietly(Numbers.Write(rate.CptSum));
    }

    void OnAddressInputValueChanged() => addressFrame.Typed(CheckAddress(addressInput.Content) == AddressCheckResult.Ok);

    static double ReadSum(string text) => Numbers.TryRead(text, out var sum) ? (double)sum : 0;

    static void Tell(Term message) => Events<GlobalUIEvents>().ShowMessage(message);
}
