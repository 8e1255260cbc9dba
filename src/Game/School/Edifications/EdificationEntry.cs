namespace Game;

/// <summary>The offerings, cheapest first. While none can be made they can still be looked at.</summary>
public sealed class EdificationsScrollView()
    : GeneralEntityScrollView<UserEdification[], UserEdification, EdificationEntry>(offerings => offerings.OrderBy(offering => offering.Kind))
{
    public bool edificationsAvailable { get; set; } = true;

    public override async Task<IEnumerable<UserEdification>?> GetEntityListAsync(UserEdification[]? item) =>
        GetEntityList(await BusyServerCall.GetAsync(Service<ILocalHub>().GetUserEdifications()));

    protected override void SetupButton(EdificationEntry button, UserEdification item)
    {
        base.SetupButton(button, item);
        button.ActivateEdification(edificationsAvailable);
    }
}

public sealed class EdificationEntry : GeneralEntityButton<UserEdification, EdificationEntry>
{
    /// <summary>One for each kind, beginning with kind 1.</summary>
    public required SceneObject[] backgrounds { get; init; }
    public required Text edificationName { get; init; }
    public required Text edificationGlory { get; init; }
    public required Text edificationExperience { get; init; }
    public required Button acceptEdificationButton { get; init; }
    public required UIMultiCurrencyControl priceControl { get; init; }

    /// <summary>Stands on the button in place of a price.</summary>
    public required SceneObject availableButtonLabel { get; init; }
    public required SceneObject unavailableButtonLabel { get; init; }

    public override void Setup(UserEdification item)
    {
        base.Setup(item);
        Debug.Log(this, $"Setting item kind {item.Kind}");
        for (var i = 0; i < backgrounds.Length; i++) backgrounds[i].Active = item.Kind == i + 1;
        edificationName.Content = new Term($"Edifications/Edification{item.Kind}_LK");
        edificationGlory.Content = $"+{item.Glory}";
        edificationExperience.Content = $"+{item.Experience}";
        acceptEdificationButton.Click.RemoveAllListeners();
        acceptEdificationButton.Click.AddListener(() => Events<SchoolEvents>().AcceptEdificationButtonPressed?.Invoke(item));
        priceControl.ShowIfAny(item.Price);
    }

    public void ActivateEdification(bool on)
    {
        edificationName.Color = (on ? Skin.Heading : Skin.Quiet).Color;
        edificationGlory.Color = edificationExperience.Color = (on ? Skin.Body : Skin.Quiet).Color;
        foreach (var background in backgrounds) background.PaleIf(!on);
        (availableButtonLabel.Active, unavailableButtonLabel.Active) = (on && trackableItem.Price.IsEmpty(), !on);
        acceptEdificationButton.Owner.Get<EdificationButtonActivator>().SetDefaultInteractivity(on);
    }
}

public sealed class EdificationButtonActivator : ButtonActivationController;
