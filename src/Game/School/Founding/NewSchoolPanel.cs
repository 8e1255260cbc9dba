namespace Game;

/// <summary>The form in which a player without a school founds one. The typed texts survive when the form is set up anew.</summary>
public sealed class NewSchoolPanel : SchoolForm
{
    /// <summary>Null until the server has told it.</summary>
    MultiCurrency? creationPrice;

    int setups;

    public required UIMultiCurrencyControl createPricePremiumMultiCurrencyControl { get; init; }
    public required UIMultiCurrencyControl createPriceIngameMultiCurrencyControl { get; init; }

    protected override bool IsForPlayer => Account is { SchoolId: <= 0 };
    protected override MultiCurrency BasePrice => creationPrice ?? new();

    /// <param name="reset">Lets go of the crest, as the form also does for a player who has a school.</param>
    public void Setup(bool reset) => SetupAsync(reset).Forget("Preparing the form for a new school");

    /// <summary>Shows the price, which is fetched once.</summary>
    public async Task SetCreationPrice()
    {
        if (!IsForPlayer) return;
        if (creationPrice?.IsEmpty() != false) creationPrice = await BusyServerCall.GetAsync(Hub.GetSchoolCreationPrice());
        UpdatePrices();
    }

    protected override void Created()
    {
        base.Created();
        Events<SystemEvents>().AccountDataAvailable += _ => Locked<ConfirmSchoolCreationButtonActivator>.Set(true);
        Events<SchoolEvents>().ConfirmSchoolCreation += OnConfirmSchoolCreation;
    }

    protected override void ShowPrices(MultiCurrency premium, MultiCurrency ingame)
    {
        createPricePremiumMultiCurrencyControl.ShowIfAny(premium);
        createPriceIngameMultiCurrencyControl.ShowIfAny(ingame);
    }

    protected override void Send() => CreateAsync().Forget("Founding a school");

    async Task SetupAsync(bool reset)
    {
        var setup = ++setups;
        LetGo();
        if (reset || !IsForPlayer) return;
        var crest = await BusyServerCall.GetAsync(Hub.GetDefaultSchoolCrest());
        if (setup != setups || !IsForPlayer) return;
        Fill(SchoolCrest.FromArray(crest), startingMemberLevel: 1, approvesAll: true);
        await SetCreationPrice();
    }

    void OnConfirmSchoolCreation()
    {
        if (!IsForPlayer || !HasValidName()) return;
        if (creationPrice is null) SetCreationPrice().Forget("Asking again what a school costs");
        else Events<GlobalUIEvents>().Ask(Terms.UI.SchoolScreen_ConfirmCreate.With(Term.Plain(schoolNameInputField.Content), PriceText()), Send);
    }

    async Task CreateAsync()
    {
        using (new Locked<ConfirmSchoolCreationButtonActivator>()) await SendAsync(Hub.CreateSchool);
    }
}

public sealed class ConfirmSchoolCreationButton() : EventButton<SchoolEvents>(school => school.ConfirmSchoolCreation?.Invoke());

public sealed class ConfirmSchoolCreationButtonActivator : ButtonActivationController;
