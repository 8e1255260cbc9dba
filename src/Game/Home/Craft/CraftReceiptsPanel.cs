namespace Game;

/// <summary>One page of the craft screen.</summary>
public abstract class CraftReceiptsPanel : GameComponent
{
    protected bool activePanel { get; private set; }

    /// <summary>The name of the page's tab.</summary>
    public abstract Term Panel { get; }

    /// <summary>True while the craft screen is open and shows this page. The screen sets it on every page when it opens or closes.</summary>
    public bool ActivePanel
    {
        get => activePanel && Owner.IsShown;
        set
        {
            if (activePanel != value) ActivateView(activePanel = value);
        }
    }

    protected abstract void ActivateView(bool on);
}

/// <summary>The controls that a craft page updates besides its list.</summary>
public sealed record ReceiptsPage(
    Text elaborationText, Image filterButtonStateImage, Text filterButtonStateText, ChosenReceipt chosen);

/// <summary>
/// Lists the receipts of one kind for the chosen quantity (elaboration) and crafts the one that the player confirms. Only the visible page
/// responds to the buttons.
/// </summary>
/// <param name="question">The confirmation shown before materials are spent.</param>
/// <param name="insufficient">The message shown when the server reports too few materials.</param>
/// <param name="crafted">The message shown when the crafted result has arrived.</param>
public abstract class CraftReceiptsPanel<TReceipt, TEntry>(Term question, Term insufficient, Term crafted) : CraftReceiptsPanel
    where TEntry : GeneralEntityButton<TReceipt, TEntry>
{
    const int minElaborationLevel = 1, maxElaborationLevel = Limits.CraftedAtOnce;

    int currentElaboration = minElaborationLevel;
    int requests;

    /// <summary>What the server has told last, before the filter; null before its first answer.</summary>
    TReceipt[]? receipts;

    /// <summary>The quantity that the receipts were loaded for. Crafting uses this value, even while newer ones are loading.</summary>
    int shownElaboration = minElaborationLevel;

    public required GeneralEntityScrollView<TReceipt[], TReceipt, TEntry> receiptScrollView { get; init; }
    public required ReceiptsPage page { get; init; }

    protected static HomeMaterialsInventoryProvider HomeMaterials => Service<HomeMaterialsInventoryProvider>();

    protected override void Created()
    {
        var craft = Events<CraftEvents>();
        craft.MaterialsChanged += _ => UpdateReceipts();
        craft.IncreaseElaboration += WhileShown(IncreaseElaboration);
        craft.DecreaseElaboration += WhileShown(DecreaseElaboration);
        craft.FilterButtonClicked += WhileShown(FilterButtonClicked);
        Events<SystemEvents>().AccountDataUnavailable += () =>
        {
            receipts = null;
            currentElaboration = shownElaboration = minElaborationLevel;
        };
        Events<GeneralEntityButtonEvents<TReceipt, TEntry>>().TrackableItemSelected +=
            receipt => page.chosen.Show(receipt is null ? null : ProductOf(receipt));
        UpdateFilter();
    }

    /// <summary>Closing empties the list but keeps the selected index.</summary>
    protected override void ActivateView(bool on)
    {
        Debug.Log(this, $"on={on}");
        if (on) UpdateView();
        else receiptScrollView.Setup(default);
    }

    protected abstract Task<TReceipt[]> GetReceipts(int elaboration);
    protected abstract Task<bool> Craft(TReceipt receipt, int elaboration);

    /// <summary>What is shown of the receipt while it is selected.</summary>
    protected abstract Product ProductOf(TReceipt receipt);

    protected abstract (Picture Picture, Term Caption) Filter { get; }
    protected abstract void NextFilter();
    protected abstract bool PassesFilter(TReceipt receipt);

    /// <summary>Whether the player owns what the receipt takes.</summary>
    protected abstract bool IsAffordable(TReceipt receipt);

    /// <summary>The quantity as it is shown; nothing is shown for a value below 1.</summary>
    protected virtual int TranslateElaboration() => currentElaboration;

    protected virtual void IncreaseElaboration() => SetElaboration(currentElaboration + 1);

    protected virtual void DecreaseElaboration() => SetElaboration(currentElaboration - 1);

    protected virtual void FilterButtonClicked()
    {
        NextFilter();
        UpdateFilter();
        UpdateReceipts();
    }

    protected virtual void UpdateView()
    {
        UpdateElaboration();
        UpdateReceipts();
    }

    protected virtual void UpdateReceipts()
    {
        if (activePanel) UpdateReceiptsAsync().Forget("Loading receipts");
    }

    protected virtual void UpdateFilter() => (page.filterButtonStateImage.Picture, page.filterButtonStateText.Content) = Filter;

    /// <summary>Asks for confirmation and crafts the receipt, if this page is the visible one.</summary>
    protected void OnCraft(TReceipt receipt)
    {
        if (!ActivePanel) return;
        var elaboration = shownElaboration;
        if (IsAffordable(receipt)) Events<GlobalUIEvents>().Ask(question, () => CraftAsync(receipt, elaboration).Forget("Crafting"));
        else Events<GlobalUIEvents>().ShowMessage(insufficient);
    }

    /// <param name="picturePath">The picture of the result that the server announced; null if the player's inventory does not hold it.</param>
    protected void OnCrafted(string? picturePath, RewardPlace place = RewardPlace.Craft)
    {
        if (!ActivePanel || picturePath is null) return;
        Events<RewardEvents>().ThingGained?.Invoke(Art.Find(picturePath), 0, place);
        Events<GlobalUIEvents>().ShowMessage(crafted);
    }

    EVEvent WhileShown(Action action) => () =>
    {
        if (ActivePanel) action();
    };

    void SetElaboration(int elaboration)
    {
        if (elaboration is < minElaborationLevel or > maxElaborationLevel) return;
        currentElaboration = elaboration;
        UpdateView();
    }

    void UpdateElaboration() => page.elaborationText.Content = TranslateElaboration() is >= 1 and var shown ? $"{shown}" : "";

    /// <summary>
    /// Loads the receipts; the answer is ignored if a newer request has been sent. Without an answer the quantity returns to what is listed.
    /// </summary>
    async Task UpdateReceiptsAsync()
    {
        var (request, elaboration) = (++requests, currentElaboration);
        using (new Locked<CraftButtonActivator>())
        {
            var answer = await BusyServerCall.GetAsync(GetReceipts(elaboration));
            if (request != requests || !activePanel) return;
            Debug.Log(this, $"Loaded {answer?.Length ?? 0} receipts", nameof(UpdateReceipts));
            if (answer is not null) (receipts, shownElaboration) = (answer, elaboration);
            currentElaboration = shownElaboration;
            UpdateElaboration();
            if (receipts is not null) receiptScrollView.Setup(Array.FindAll(receipts, PassesFilter));
        }
    }

    /// <summary>Shows "too few materials" only when the server returns false; a failed call (null) has already shown its own error.</summary>
    async Task CraftAsync(TReceipt receipt, int elaboration)
    {
        using (new Locked<CraftButtonActivator>())
            if (await BusyServerCall.TryGetAsync(Craft(receipt, elaboration)) == false) Events<GlobalUIEvents>().ShowMessage(insufficient);
    }
}

/// <summary>A page of receipts with ingredients. Its filter hides receipts for which the player lacks materials.</summary>
public abstract class IngredientReceiptsPanel<TReceipt, TEntry>(
    Func<TReceipt, List<UserMaterial>> ingredients, Term question, Term insufficient, Term crafted)
    : CraftReceiptsPanel<TReceipt, TEntry>(question, insufficient, crafted) where TEntry : GeneralEntityButton<TReceipt, TEntry>
{
    protected bool isReceiptFilterOn { get; set; }

    protected override (Picture, Term) Filter =>
        isReceiptFilterOn ? (Art.Ui.Icons.Check, Terms.UI.Craft_FilteredReceiptsLabel) : (Art.Ui.Icons.Sieve, Terms.UI.Craft_UnfilteredReceiptsLabel);

    protected override void NextFilter() => isReceiptFilterOn = !isReceiptFilterOn;

    protected override bool PassesFilter(TReceipt receipt) => !isReceiptFilterOn || IsAffordable(receipt);

    protected override bool IsAffordable(TReceipt receipt) => HomeMaterials.HasEnough(ingredients(receipt));
}
