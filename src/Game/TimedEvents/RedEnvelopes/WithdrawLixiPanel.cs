namespace Game;

/// <summary>Withdraws acorns to a wallet.</summary>
public sealed class WithdrawLixiPanel() : WithdrawForm(threshold: 500, addressSize: 21)
{
    public required InputField lixiAmountInput { get; init; }

    public InputMark lixiFrame => amountFrame;

    protected override InputField AmountInput => lixiAmountInput;
    protected override PreferableCurrency Currency => PreferableCurrency.Lixi;
    protected override Term SuccessText => Terms.Screens.LixiShopWindow_WithdrawnText;

    public SumCheckResult CheckLixiSum(string text) => CheckSum(text);

    protected override void Created()
    {
        base.Created();
        var lixi = Events<LixiEvents>();
        lixi.LixiInputValueChanged += OnAmountTyped;
        lixi.LixiAddressValueChanged += OnAddressTyped;
        lixi.WithdrawLixiAcceptButtonClicked += () =>
        {
            if (IsTransactionDataValid()) WithdrawAsync().Forget("Withdrawing acorns");
        };
        lixi.OpenLixiExchangeWindow += OnOpen;
        lixi.OpenLixiShopWindow += OnOpen;
        lixi.CloseLixiShopWindow += ResetIndicators;
    }

    protected override MultiCurrency InCurrency(decimal amount) => new() { Lixi = amount };

    protected override bool Covers(MultiCurrency balance, decimal amount) => balance.Lixi >= amount;

    protected override async Task<WithdrawalResult?> SendAsync(string address, decimal sum)
    {
        using (new Locked<WithdrawLixiAcceptButtonActivator>())
            return await BusyServerCall.TryGetAsync(LocalHub.WithdrawLixi(address, sum), tellsNoAnswer: false);
    }

    void OnOpen()
    {
        Locked<WithdrawLixiAcceptButtonActivator>.Set(true);
        ShowThreshold();
    }
}

public sealed class WithdrawLixiAmountInput() : InputReporter<LixiEvents>(lixi => lixi.LixiInputValueChanged?.Invoke());

public sealed class WithdrawLixiAddressInput() : InputReporter<LixiEvents>(lixi => lixi.LixiAddressValueChanged?.Invoke());

public sealed class WithdrawLixiAcceptButton() : EventButton<LixiEvents>(lixi => lixi.WithdrawLixiAcceptButtonClicked?.Invoke());

public sealed class WithdrawLixiAcceptButtonActivator : ButtonActivationController;
