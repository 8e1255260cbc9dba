using Utility;

namespace Game;

/// <summary>
/// A form that sends one currency to an outside wallet. A field that is wrong for a moment is marked in red. The server checks everything
/// again.
/// </summary>
/// <param name="threshold">The value of <see cref="thresholdAmount"/>, unless the view sets another.</param>
/// <param name="addressSize">The value of <see cref="addressHashLength"/>, unless the view sets another.</param>
public abstract class WithdrawForm(int threshold, int addressSize) : GameComponent
{
    public enum SumCheckResult { Ok, Zero, BelowThreshold, OverBalance }

    public enum AddressCheckResult { Ok, Empty, Invalid }

    public required InputField addressInput { get; init; }
    public required UIMultiCurrencyControl thresholdValue { get; init; }

    /// <summary>The smallest amount in one withdrawal.</summary>
    public int thresholdAmount { get; init; } = threshold;

    /// <summary>The number of bytes in a valid address, without its checksum.</summary>
    public int addressHashLength { get; init; } = addressSize;

    public InputMark addressFrame => field ??= addressInput.Owner.FindUpwards<InputMark>()!;

    protected abstract InputField AmountInput { get; }
    protected InputMark amountFrame => field ??= AmountInput.Owner.FindUpwards<InputMark>()!;

    protected abstract PreferableCurrency Currency { get; }

    /// <summary>What the player reads after a withdrawal.</summary>
    protected abstract Term SuccessText { get; }

    public AddressCheckResult CheckAddress(string address)
    {
        var shown = Base58.Abbreviate(address);
        Debug.Log(this, $"Checking {Currency} address \"{shown}\"");
        if (address == "")
        {
            Debug.Log(this, "Address empty");
            return AddressCheckResult.Empty;
        }
        var size = Base58.Decode(address)?.Length;
        Debug.Log(this, size switch
        {
            null => $"Wrong address \"{shown}\" checksum",
            _ when size == addressHashLength => $"{Currency} address \"{shown}\" is Ok",
            _ => $"Wrong address \"{shown}\" hash length: {size}"
        });
        return size == addressHashLength ? AddressCheckResult.Ok : AddressCheckResult.Invalid;
    }

    /// <summary>Checks both fields, and tells the player about the first mistake.</summary>
    public bool IsTransactionDataValid()
    {
        var address = CheckAddress(addressInput.Content);
        IndicateAddressCorrect(address == AddressCheckResult.Ok);
        if (address != AddressCheckResult.Ok)
        {
            Tell(address == AddressCheckResult.Empty ? Terms.UI.CPTWithdrawWindow_EmptyAddressError : Terms.UI.CPTWithdrawWindow_InvalidAddressError);
            return false;
        }
        var sum = CheckSum(AmountInput.Content);
        if (sum == SumCheckResult.OverBalance) MessageInsufficientFunds();
        else if (sum == SumCheckResult.BelowThreshold) MessageBelowThreshold();
        else if (sum == SumCheckResult.Zero) Tell(Terms.UI.CPTWithdrawWindow_ZeroSumError);
        IndicateSumCorrect(sum == SumCheckResult.Ok);
        return sum == SumCheckResult.Ok;
    }

    public void IndicateAddressCorrect(bool correct)
    {
        Debug.Log(this, $"Address correct: {correct}");
        addressFrame.Set(correct);
    }

    public void ResetIndicators()
    {
        amountFrame.Set(true);
        addressFrame.Set(true);
    }

    public void MessageBelowThreshold()
    {
        Term message = "{0}\n{1}";
        Tell(message.With(Terms.UI.CPTWithdrawWindow_ThresholdLabel, InCurrency(thresholdAmount).ControlFormat()));
    }

    public void MessageInsufficientFunds()
    {
        CloseForm();
        Events<GlobalUIEvents>().AskToGrowBalance(Currency);
    }

    protected override void Created() => Events<SystemEvents>().AccountDataUnavailable += () =>
    {
        ResetIndicators();
        AmountInput.SetQuietly("");
        addressInput.SetQuietly("");
    };

    /// <summary>The amount in the currency of this form.</summary>
    protected abstract MultiCurrency InCurrency(decimal amount);

    /// <summary>Whether there is enough of the currency of this form, whatever the other balances are.</summary>
    protected abstract bool Covers(MultiCurrency balance, decimal amount);

    /// <summary>Sends the withdrawal to the server. Returns null if the call failed.</summary>
    protected abstract Task<WithdrawalResult?> SendAsync(string address, decimal sum);

    /// <summary>Closes a form that is a window of its own. Called before a message after which there is nothing left to do in it.</summary>
    protected virtual void CloseForm() { }

    protected void ShowThreshold() => thresholdValue.Setup(InCurrency(thresholdAmount));

    protected void OnAmountTyped() => amountFrame.Typed(CheckSum(AmountInput.Content) == SumCheckResult.Ok, IndicateSumCorrect);

    protected void OnAddressTyped()
    {
        var isCorrect = CheckAddress(addressInput.Content) == AddressCheckResult.Ok;
        if (!isCorrect) Debug.Log(this, "Address error, indicating", "AddressInputError");
        addressFrame.Typed(isCorrect, IndicateAddressCorrect);
    }

    /// <summary>Text that is not a number counts as zero.</summary>
    protected SumCheckResult CheckSum(string text) => ReadSum(text) switch
    {
        <= 0 => SumCheckResult.Zero,
        var sum when sum < thresholdAmount => SumCheckResult.BelowThreshold,
        var sum when Account is null || !Covers(Account.Balance, sum) => SumCheckResult.OverBalance,
        _ => SumCheckResult.Ok
    };

    protected void IndicateSumCorrect(bool correct)
    {
        Debug.Log(this, $"Sum correct: {correct}", $"Indicate{Currency}SumCorrect");
        amountFrame.Set(correct);
    }

    protected async Task WithdrawAsync()
    {
        var (address, sum) = (addressInput.Content, ReadSum(AmountInput.Content));
        Debug.Log($"Withdraw {sum} crystalls to {Base58.Abbreviate(address)}");
        switch (await SendAsync(address, sum))
        {
            case WithdrawalResult.Ok:
                CloseForm();
                Tell(SuccessText);
                break;
            case WithdrawalResult.InsufficientFunds:
                MessageInsufficientFunds();
                IndicateSumCorrect(false);
                break;
            case WithdrawalResult.EmailNotConfirmed when Account is { Guest: true }:
                AskToRegister();
                break;
            case WithdrawalResult.EmailNotConfirmed:
                CloseForm();
                Tell(Terms.UI.VerifyEmail_EmailNotConfirmedMessage);
                break;
            case WithdrawalResult.BelowThreshold:
                MessageBelowThreshold();
                IndicateSumCorrect(false);
                break;
            case null when !LocalHub.Connected: // the server's own errors are shown centrally
                Tell(Terms.Screens.VadazareWithdrawWindow_NoAnswerText);
                break;
        }
    }

    /// <summary>Only registered players can withdraw.</summary>
    protected static void AskToRegister() => Events<GlobalUIEvents>().Ask(
        Terms.Screens.VadazareWithdrawWindow_RegisterText, () => Events<SettingsWindowEvents>().ChangeGuestCredentials?.Invoke());

    protected static decimal ReadSum(string text) => Numbers.TryRead(text, out var sum) ? sum : 0;

    static void Tell(Term message) => Events<GlobalUIEvents>().ShowMessage(message);
}
