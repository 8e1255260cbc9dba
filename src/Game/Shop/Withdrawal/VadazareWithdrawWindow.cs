namespace Game;

/// <summary>Withdraws gems to a wallet, and shows what an amount is worth while it is typed.</summary>
public sealed class VadazareWithdrawWindow() : WithdrawForm(threshold: 21, addressSize: 25)
{
    public required InputField premiumInput { get; init; }

    /// <summary>Shows the converted amount.</summary>
    public required InputField cptInput { get; init; }

    public InputMark premiumFrame => amountFrame;

    WindowElement window => field ??= Owner.Get<WindowElement>();

    protected override InputField AmountInput => premiumInput;
    protected override PreferableCurrency Currency => PreferableCurrency.Premium;
    protected override Term SuccessText => Terms.UI.WithdrawalResult_Ok;

    public SumCheckResult CheckPremiumSum(string text) => CheckSum(text);

    public void IndicatePremiumSumCorrect(bool correct) => IndicateSumCorrect(correct);

    public Task WithdrawPremiumToCPT() => WithdrawAsync();

    protected override void Created()
    {
        base.Created();
        cptInput.Owner.Untouchable = true;
        var withdraw = Events<VadazareWithdrawEvents>();
        withdraw.VadazareWithdrawWindowOpen += Open;
        withdraw.VadazareWithdrawWindowClose += Close;
        withdraw.PremiumInputValueChanged += () => ConvertAsync().Forget("Converting gems");
        withdraw.AddressInputValueChanged += OnAddressTyped;
        withdraw.AcceptButtonClicked += () =>
        {
            if (IsTransactionDataValid()) WithdrawPremiumToCPT().Forget("Withdrawing gems");
        };
        Events<SystemEvents>().AccountDataUnavailable += () => cptInput.SetQuietly("");
    }

    protected override MultiCurrency InCurrency(decimal amount) => new() { Premium = (double)amount };

    protected override bool Covers(MultiCurrency balance, decimal amount) => balance.Premium >= (double)amount;

    protected override async Task<WithdrawalResult?> SendAsync(string address, decimal sum)
    {
        using (new Locked<VadazareWithdrawWindowAcceptButtonActivator>())
            return await BusyServerCall.TryGetAsync(LocalHub.WithdrawPremiumToCpt(address, (double)sum), tellsNoAnswer: false);
    }

    protected override void CloseForm() => Events<VadazareWithdrawEvents>().VadazareWithdrawWindowClose?.Invoke();

    void Open()
    {
        if (Account is { Guest: true })
        {
            AskToRegister();
            return;
        }
        Owner.SiblingIndex = int.MaxValue;
        window.Show();
        Locked<VadazareWithdrawWindowAcceptButtonActivator>.Set(true);
        ShowThreshold();
        premiumInput.Focus();
        premiumInput.SelectAll(); // the last amount is still there, and typing replaces it
    }

    void Close()
    {
        if (!window.IsVisible) return;
        ResetIndicators();
        window.Hide();
    }

    async Task ConvertAsync()
    {
        OnAmountTyped();
        var text = premiumInput.Content;
        if (CheckPremiumSum(text) != SumCheckResult.Ok) return;
        var rate = await BusyServerCall.GetAsync(LocalHub.GetCptExchangeRate((double)ReadSum(text)));
        if (rate is not null && premiumInput.Content == text) cptInput.SetQuietly(Numbers.Write(rate.CptSum));
    }
}
