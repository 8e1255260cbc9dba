using Utility;

namespace Game;

/// <summary>Withdraws acorns to a wallet. Marks a wrong field in red after a moment. The server checks everything again.</summary>
public sealed class WithdrawLixiPanel : GameComponent
{
    public enum SumCheckResult { Ok, Zero, BelowThreshold, OverBalance }

    public enum AddressCheckResult { Ok, Empty, Invalid }

    public required InputField lixiAmountInput { get; init; }
    public required InputMark lixiFrame { get; init; }
    public required InputField addressInput { get; init; }
    public required InputMark addressFrame { get; init; }
    public required UIMultiCurrencyControl thresholdValue { get; init; }

    /// <summary>The smallest amount of acorns in one withdrawal.</summary>
    public int thresholdAmount { get; init; } = 500;

    /// <summary>The number of bytes in a valid address, without its checksum.</summary>
    public int addressHashLength { get; init; } = 21;

    static AccountData? Account => Service<HomeAccountDataProvider>().Data;

    MultiCurrency Threshold => new() { Lixi = thresholdAmount };

    protected override void Created()
    {
        var lixi = Events<LixiEvents>();
        lixi.LixiInputValueChanged += () =>
            lixiFrame.Typed(CheckLixiSum(lixiAmountInput.Content) == SumCheckResult.Ok, IndicateLixiSumCorrect);
        lixi.LixiAddressValueChanged += OnLixiAddressValueChanged;
        lixi.WithdrawLixiAcceptButtonClicked += OnWithdrawLixiAcceptButtonClicked;
        lixi.OpenLixiExchangeWindow += OnOpen;
        lixi.OpenLixiShopWindow += OnOpen;
        lixi.CloseLixiShopWindow += ResetFrames;
        Events<SystemEvents>().AccountDataUnavailable += () =>
        {
            ResetFrames();
            lixiAmountInput.SetQuietly("");
            addressInput.SetQuietly("");
        };
    }

    /// <summary>Text that is not a number counts as zero.</summary>
    public SumCheckResult CheckLixiSum(string text) => ReadSum(text) switch
    {
        <= 0 => SumCheckResult.Zero,
        var sum when sum < thresholdAmount => SumCheckResult.BelowThreshold,
        var sum when Account is null || sum > Account.Balance.Lixi => SumCheckResult.OverBalance,
        _ => SumCheckResult.Ok
    };

    public AddressCheckResult CheckAddress(string address)
    {
        var shown = Base58.Abbreviate(address);
        Debug.Log(this, $"Checking Lixi address \"{shown}\"");
        if (address == "")
        {
            Debug.Log(this, "Address empty");
            return AddressCheckResult.Empty;
        }
        var size = Base58.Decode(address)?.Length;
        Debug.Log(this, size switch
        {
            null => $"Wrong address \"{shown}\" checksum",
            _ when size == addressHashLength => $"Lixi address \"{shown}\" is Ok",
            _ => $"Wrong address \"{shown}\" hash length: {size}"
        });
        return size == addressHashLength ? AddressCheckResult.Ok : AddressCheckResult.Invalid;
    }

    void OnLixiAddressValueChanged()
    {
        var isCorrect = CheckAddress(addressInput.Content) == AddressCheckResult.Ok;
        if (!isCorrect) Debug.Log(this, "Address error, indicating", "AddressInputError");
        addressFrame.Typed(isCorrect, IndicateAddressCorrect);
    }

    void OnOpen()
    {
        Locked<WithdrawLixiAcceptButtonActivator>.Set(true);
        thresholdValue.Setup(Threshold);
    }

    void ResetFrames()
    {
        lixiFrame.Set(true);
        addressFrame.Set(true);
    }

    /// <summary>Tells the player about the first mistake, or withdraws.</summary>
    void OnWithdrawLixiAcceptButtonClicked()
    {
        var address = CheckAddress(addressInput.Content);
        IndicateAddressCorrect(address == AddressCheckResult.Ok);
        if (address != AddressCheckResult.Ok)
        {
            Tell(address == AddressCheckResult.Empty ? Terms.UI.CPTWithdrawWindow_EmptyAddressError : Terms.UI.CPTWithdrawWindow_InvalidAddressError);
            return;
        }
        var sum = CheckLixiSum(lixiAmountInput.Content);
        IndicateLixiSumCorrect(sum == SumCheckResult.Ok);
        if (sum == SumCheckResult.OverBalance) MessageInsufficientFunds();
        else if (sum == SumCheckResult.BelowThreshold) MessageBelowThreshold();
        else if (sum == SumCheckResult.Zero) Tell(Terms.UI.CPTWithdrawWindow_ZeroSumError);
        else WithdrawAsync().Forget("Withdrawing acorns");
    }

    async Task WithdrawAsync()
    {
        var (address, sum) = (addressInput.Content, ReadSum(lixiAmountInput.Content));
        Debug.Log($"Withdraw {sum} crystalls to {Base58.Abbreviate(address)}");
        WithdrawalResult? result;
        using (new Locked<WithdrawLixiAcceptButtonActivator>())
            result = await BusyServerCall.TryGetAsync(Service<ILocalHub>().WithdrawLixi(address, sum));
        switch (result)
        {
            case WithdrawalResult.Ok:
                Tell(Terms.Screens.LixiShopWindow_WithdrawnText);
                break;
            case WithdrawalResult.InsufficientFunds:
                MessageInsufficientFunds();
                IndicateLixiSumCorrect(false);
                break;
            case WithdrawalResult.EmailNotConfirmed when Account is { Guest: true }:
                Events<GlobalUIEvents>().Ask(
                    Terms.Screens.VadazareWithdrawWindow_RegisterText, () => Events<SettingsWindowEvents>().ChangeGuestCredentials?.Invoke());
                break;
            case WithdrawalResult.EmailNotConfirmed:
                Tell(Terms.UI.VerifyEmail_EmailNotConfirmedMessage);
                break;
            case WithdrawalResult.BelowThreshold:
                MessageBelowThreshold();
                IndicateLixiSumCorrect(false);
                break;
            case null when !Service<ILocalHub>().Connected: // the server's own errors are shown centrally
                Tell(Terms.Screens.VadazareWithdrawWindow_NoAnswerText);
                break;
        }
    }

    void IndicateLixiSumCorrect(bool correct)
    {
        Debug.Log(this, $"Sum correct: {correct}");
        lixiFrame.Set(correct);
    }

    void IndicateAddressCorrect(bool correct)
    {
        Debug.Log(this, $"Address correct: {correct}");
        addressFrame.Set(correct);
    }

    void MessageBelowThreshold()
    {
        Term message = "{0}\n{1}";
        Tell(message.With(Terms.UI.CPTWithdrawWindow_ThresholdLabel, Threshold.ControlFormat()));
    }

    static void MessageInsufficientFunds() =>
        Events<GlobalUIEvents>().AskToGrowBalance(() => Events<LixiEvents>().OpenLixiShopWindow?.Invoke());

    static decimal ReadSum(string text) => Numbers.TryRead(text, out var sum) ? sum : 0;

    static void Tell(Term message) => Events<GlobalUIEvents>().ShowMessage(message);
}

public sealed class WithdrawLixiAmountInput() : InputReporter<LixiEvents>(lixi => lixi.LixiInputValueChanged?.Invoke());

public sealed class WithdrawLixiAddressInput() : InputReporter<LixiEvents>(lixi => lixi.LixiAddressValueChanged?.Invoke());

public sealed class WithdrawLixiAcceptButton() : EventButton<LixiEvents>(lixi => lixi.WithdrawLixiAcceptButtonClicked?.Invoke());

public sealed class WithdrawLixiAcceptButtonActivator : ButtonActivationController;
