namespace Game;

/// <summary>Previews the potion that the weeds in the cauldron would give.</summary>
public sealed class BrewPreview : GameComponent
{
    int latestRequest;

    /// <summary>Shown instead of the potion while the cauldron has no weeds.</summary>
    public required SceneObject hint { get; init; }
    public required SceneObject stats { get; init; }

    public required EntityPresentationPotionUI potion { get; init; }
    public required Text potionName { get; init; }
    public required Text price { get; init; }
    public required Text experience { get; init; }
    public required Text brewingTime { get; init; }
    public required Text currentWeedsCount { get; init; }
    public required ProgressBar fill { get; init; }
    public required Text currentPotionPower { get; init; }
    public required Text currentDoubleChance { get; init; }

    /// <param name="weeds">The number of weeds of each level, starting with level 1.</param>
    public void ShowWeedsParameters(byte gameLevel, int[] weeds)
    {
        latestRequest++;
        ShowCount(weeds.Sum());
        if (weeds.Length == 0) HideWeedsParameters();
        else
        {
            Debug.Log(this, Cauldrons.Describe(gameLevel, weeds));
            LoadPreview(gameLevel, weeds, latestRequest).Forget("Loading the potion preview");
        }
    }

    internal void ShowCount(int weeds)
    {
        var most = Service<UniversalSOProvider>().Get<GatherWeedsSettings>().maxWeedsInCauldron;
        currentWeedsCount.Content = Terms.UI.CauldronDropField_DroppedWeedsCount.With(weeds, most);
        fill.SetValue((ulong)weeds, (ulong)most);
    }

    /// <param name="expected">Null if the server has not answered.</param>
    internal void Show(TemporaryPotion? expected)
    {
        var shown = expected is { Level: > 0 } ? expected : new();
        potion.Create(shown.Level > 0 ? shown : null);
        potionName.Content = shown.Level > 0 ? PotionDescription.NameOf(shown) : "";
        price.Content = Numbers.Write(shown.Price.Ingame, "0");
        experience.Content = $"{shown.Experience}";
        brewingTime.Content = new TimeFormat().Of(shown.BrewingTime);
        currentPotionPower.Content = Terms.UI.CauldronDropField_PotionPower.With(shown.Power.Value.Grouped());
        currentDoubleChance.Content = Terms.UI.CauldronDropField_DoubleChance.With(Numbers.Percent(shown.DoubleChance / 100));
        (stats.Active, hint.Active) = (true, false);
    }

    /// <summary>Loads and shows the potion's stats; the response is ignored if the weeds have changed since.</summary>
    async Task LoadPreview(byte gameLevel, int[] weeds, int request)
    {
        var expected = await BusyServerCall.GetAsync(LocalHub.GetPotionParameters(gameLevel, weeds));
        if (request == latestRequest) Show(expected);
    }

    void HideWeedsParameters() => (stats.Active, hint.Active) = (false, true);
}
