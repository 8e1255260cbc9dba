namespace Game;

/// <summary>A page of the workbench.</summary>
public abstract class CraftReceiptsPanel : GameComponent
{
    /// <summary>With the whole workbench, whichever page is in front.</summary>
    public abstract void ActivateView(bool on);
}

/// <summary>What changes on it besides its list.</summary>
public sealed record ReceiptsPage(Text elaborationText, Image filterButtonStateImage, Text filterButtonStateText);

/// <summary>
/// Shows the recipes of one kind for a chosen amount, and makes what the player confirms. Only the page in front answers the
/// buttons.
/// </summary>
/// <param name="question">Asked before anything is used up.</param>
/// <param name="insufficient">Told when the server finds too little.</param>
/// <param name="crafted">Told when the new thing is there.</param>
public abstract class CraftReceiptsPanel<TReceipt, TEntry>(Term question, Term insufficient, Term crafted) : CraftReceiptsPanel
    where TEntry : GeneralEntityButton<TReceipt, TEntry>
{
    const int minElaborationLevel = 1, maxElaborationLevel = 10;

    bool isOpen;
    int currentElaboration = minElaborationLevel;
    int requests;

    /// <summary>What the shown recipes are for. While others are on their way, these are what one gets and pays.</summary>
    int shownElaboration = minElaborationLevel;

    public required GeneralEntityScrollView<TReceipt[], TReceipt, TEntry> receiptScrollView { get; init; }
    public required ReceiptsPage page { get; init; }

    protected static HomeMaterialsInventoryProvider HomeMaterials => Service<HomeMaterialsInventoryProvider>();
    protected static ILocalHub Hub => Service<ILocalHub>();

    bool ActivePanel => isOpen && Owner.IsShown;

    protected override void Created()
    {
        var craft = Events<CraftEvents>();
        craft.MaterialsChanged += _ => UpdateReceipts();
        craft.IncreaseElaboration += () => SetElaboration(currentElaboration + 1);
        craft.DecreaseElaboration += () => SetElaboration(currentElaboration - 1);
        craft.FilterButtonClicked += () =>
        {
            if (!ActivePanel) return;
            NextFilter();
            UpdateFilter();
            UpdateReceipts();
        };
        Events<SystemEvents>().AccountDataUnavailable += () => currentElaboration = minElaborationLevel;
        UpdateFilter();
    }

    /// <summary>Closed, it keeps the selected place but no recipes.</summary>
    public override void ActivateView(bool on)
    {
        Debug.Log(this, $"on={on}");
        isOpen = on;
        page.elaborationText.Content = $"{currentElaboration}";
        if (on) UpdateReceipts();
        else receiptScrollView.Setup(default);
    }

    protected abstract Task<TReceipt[]> GetReceipts(int elaboration);
    protected abstract Task<bool> Craft(TReceipt receipt, int elaboration);

    protected abstract (Picture Picture, Term Caption) Filter { get; }
    protected abstract void NextFilter();
    protected abstract bool PassesFilter(TReceipt receipt);

    /// <summary>The list has been filled anew.</summary>
    protected virtual void Filled() { }

    protected void UpdateFilter() => (page.filterButtonStateImage.Picture, page.filterButtonStateText.Content) = Filter;

    /// <summary>The selected recipe of this page is to be made.</summary>
    protected void OnCraft(TReceipt receipt)
    {
        if (!ActivePanel) return;
        var elaboration = shownElaboration;
        Events<GlobalUIEvents>().Ask(question, () => CraftAsync(receipt, elaboration).Forget("Crafting"));
    }

    /// <param name="isThere">The announced thing is among those of the player.</param>
    protected void OnCrafted(bool isThere)
    {
        if (ActivePanel && isThere) Events<GlobalUIEvents>().ShowMessage(crafted);
    }

    void SetElaboration(int elaboration)
    {
        if (!ActivePanel || elaboration is < minElaborationLevel or > maxElaborationLevel) return;
        currentElaboration = elaboration;
        page.elaborationText.Content = $"{elaboration}";
        UpdateReceipts();
    }

    void UpdateReceipts()
    {
        if (isOpen) UpdateReceiptsAsync().Forget("Asking for recipes");
    }

    /// <summary>An answer to an earlier question is dropped.</summary>
    async Task UpdateReceiptsAsync()
    {
        var (request, elaboration) = (++requests, currentElaboration);
        using (new Locked<CraftButtonActivator>())
        {
            var receipts = await BusyServerCall.GetAsync(GetReceipts(elaboration)) ?? [];
            if (request != requests || !isOpen) return;
            Log.Info($"[{GetType().Name}.{nameof(UpdateReceipts)}] Loaded {receipts.Length} receipts");
            shownElaboration = elaboration;
            receiptScrollView.Setup(Array.FindAll(receipts, PassesFilter));
            Filled();
        }
    }

    /// <summary>A refusal has told its own reason: then there was not too little.</summary>
    async Task CraftAsync(TReceipt receipt, int elaboration)
    {
        using (new Locked<CraftButtonActivator>())
            if (await BusyServerCall.TryGetAsync(Craft(receipt, elaboration)) == false) Events<GlobalUIEvents>().ShowMessage(insufficient);
    }
}

/// <summary>Recipes with ingredients: all of them, or only those for which there is enough.</summary>
public abstract class IngredientReceiptsPanel<TReceipt, TEntry>(
    Func<TReceipt, List<UserMaterial>> ingredients, Term question, Term insufficient, Term crafted)
    : CraftReceiptsPanel<TReceipt, TEntry>(question, insufficient, crafted) where TEntry : GeneralEntityButton<TReceipt, TEntry>
{
    protected bool isReceiptFilterOn { get; set; }

    protected override (Picture, Term) Filter =>
        isReceiptFilterOn ? (Art.Ui.Icons.Check, Terms.UI.Craft_FilteredReceiptsLabel) : (Art.Ui.Icons.Sieve, Terms.UI.Craft_UnfilteredReceiptsLabel);

    protected override void NextFilter() => isReceiptFilterOn = !isReceiptFilterOn;

    protected override bool PassesFilter(TReceipt receipt) => !isReceiptFilterOn || HomeMaterials.Covers(ingredients(receipt));
}
