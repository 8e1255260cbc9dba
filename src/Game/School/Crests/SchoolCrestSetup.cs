namespace Game;

/// <summary>
/// The crest editor. It changes the crest that it is given in place, and announces what the chosen parts cost together. The form for a new
/// school and the settings have one each, and both hear the same events; only the one that has a crest follows them.
/// </summary>
public sealed class SchoolCrestSetup : SetupPages<SchoolCrestSetup.SetupCategory>
{
    public sealed record SetupCategory(SchoolCrest.ElementType elementType, WindowElement panel, SchoolCrestPartSetupPanel setupPart)
        : SetupPage(panel);

    SchoolCrest? currentCrest;
    MultiCurrency currentValue = new();

    public required EntityPresentationSchoolCrestUI entityPresentationSchoolCrestUI { get; init; }
    public required SceneObject previousSchoolCrestSetupCategoryButton { get; init; }
    public required SceneObject nextSchoolCrestSetupCategoryButton { get; init; }
    public required Choice pageDots { get; init; }

    /// <summary>What the server sells at present, or null while no crest is edited or the server has not answered.</summary>
    public SchoolCrestStoreElement[]? CrestShop { get; private set; }

    protected override SceneObject PreviousButton => previousSchoolCrestSetupCategoryButton;
    protected override SceneObject NextButton => nextSchoolCrestSetupCategoryButton;

    /// <param name="schoolCrest">The crest to edit; null lets go of the present one.</param>
    public void Setup(SchoolCrest? schoolCrest) => SetupAsync(schoolCrest).Forget("Opening the crest editor");

    public void Show(SchoolCrest schoolCrest, SchoolCrestStoreElement[]? shop)
    {
        (currentCrest, CrestShop) = (schoolCrest, shop);
        Debug.Log(this, $"Presenting crest with emblem {schoolCrest.EmblemPart.Kind}", nameof(Setup));
        UpdateCrestPresentation();
        Debug.Log(this, $"Finished presenting crest with emblem {schoolCrest.EmblemPart.Kind}", nameof(Setup));
        ShowFirstPage();
    }

    public override void SwitchToCategoryIndex(int index)
    {
        base.SwitchToCategoryIndex(index);
        pageDots.SetQuietly(currentCategoryIndex);
    }

    protected override void Created()
    {
        var events = Events<SchoolEvents>();
        events.PreviousSchoolCrestSetupCategorySelected += () => Turn(-1);
        events.NextSchoolCrestSetupCategorySelected += () => Turn(1);
        events.StoreShapeSelected += OnStoreShapeSelected;
        events.StoreTextureSelected += offer => Choose(currentCrest?.TexturePart, offer.Kind);
        events.StoreAccessorySelected += OnStoreAccessorySelected;
        events.StoreEmblemSelected += offer => Choose(currentCrest?.EmblemPart, offer.Kind);
        events.StoreGradientToggled += OnStoreGradientToggled;
        pageDots.Changed.AddListener(SwitchToCategoryIndex);
    }

    async Task SetupAsync(SchoolCrest? schoolCrest)
    {
        // The owner forgets the price at the same time, and waits to hear that of the new crest.
        (currentCrest, currentValue) = (schoolCrest, new());
        if (schoolCrest is null)
        {
            CrestShop = null;
            UpdateCrestPresentation();
            return;
        }
        if (CrestShop is null)
        {
            var shop = await BusyServerCall.GetAsync(LocalHub.GetStoreCrestElements());
            if (currentCrest != schoolCrest) return; // prices may change with the crest that the school wears
            CrestShop = shop;
        }
        Show(schoolCrest, CrestShop);
    }

    /// <param name="elementTypes">The pages whose choices have changed; none stands for all pages.</param>
    void UpdateCrestPresentation(params SchoolCrest.ElementType[] elementTypes)
    {
        entityPresentationSchoolCrestUI.Create(currentCrest);
        foreach (var category in categories)
            if (elementTypes is [] || elementTypes.Contains(category.elementType)) category.setupPart.Setup(CrestShop, currentCrest);
        if (currentCrest is not null) AnnounceValue();
    }

    void AnnounceValue()
    {
        var value = categories.Aggregate(new MultiCurrency(), (sum, category) => sum + category.setupPart.ElementPrice(CrestShop, currentCrest));
        if ((value.Premium, value.Ingame) == (currentValue.Premium, currentValue.Ingame)) return;
        currentValue = value;
        Events<SchoolEvents>().CrestValueChanged?.Invoke(value);
    }

    void Turn(int pages)
    {
        if (currentCrest is not null) Step(pages);
    }

    void OnStoreShapeSelected(SchoolCrest.StoreShape shape)
    {
        if (currentCrest is null || currentCrest.ShapePart.Kind == shape.Kind) return;
        currentCrest.SetShape(shape.Kind);
        ShowChange(SchoolCrest.ElementType.Accessory, SchoolCrest.ElementType.Gradient);
    }

    void OnStoreAccessorySelected(SchoolCrest.StoreAccessory accessory)
    {
        Debug.Log(this, $"Selected accessory {accessory.Kind}");
        Choose(currentCrest?.AccessoryPart, accessory.Kind);
    }

    void OnStoreGradientToggled(bool on)
    {
        if (currentCrest is null || currentCrest.GradientPart.On == on) return;
        // Without the shop nobody knows what the shade costs, and the switch goes back.
        if (CrestShop is not null) currentCrest.GradientPart.Kind = on ? currentCrest.ShapePart.Kind : (byte)0;
        ShowChange(SchoolCrest.ElementType.Gradient);
    }

    void Choose(SchoolCrest.CrestPart? part, byte kind)
    {
        if (part is null || part.Kind == kind) return;
        part.Kind = kind;
        ShowChange(SchoolCrest.ElementType.None); // the list has marked the new choice already
    }

    void ShowChange(params SchoolCrest.ElementType[] elementTypes)
    {
        UpdateCrestPresentation(elementTypes);
        entityPresentationSchoolCrestUI.Owner.Wobble();
    }
}

public sealed class PreviousCrestSetupCategoryButton()
    : EventButton<SchoolEvents>(school => school.PreviousSchoolCrestSetupCategorySelected?.Invoke());

public sealed class NextCrestSetupCategoryButton() : EventButton<SchoolEvents>(school => school.NextSchoolCrestSetupCategorySelected?.Invoke());
