namespace Game;

/// <summary>Previews the potion that the weeds in the cauldron would give.</summary>
public sealed class BrewPreview : GameComponent
{
    int latestRequest;

    /// <summary>Shown instead of the potion while the cauldron has no weeds.</summary>
    public required SceneObject Hint { get; init; }
    public required SceneObject Stats { get; init; }

    public required EntityPresentationPotionUI Potion { get; init; }
    public required Text PotionName { get; init; }
    public required Text Price { get; init; }
    public required Text Experience { get; init; }
    public required Text BrewingTime { get; init; }
    public required Text currentWeedsCount { get; init; }
    public required ProgressBar Fill { get; init; }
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
        Fill.SetValue((ulong)weeds, (ulong)most);
    }

    /// <param name="potion">Null if the server has not answered.</param>
    internal void Show(TemporaryPotion? potion)
    {
        var shown = potion is { Level: > 0 } ? potion : new();
        Potion.Create(shown.Level > 0 ? shown : null);
        PotionName.Content = shown.Level > 0 ? PotionDescription.NameOf(shown) : "";
        Price.Content = Numbers.Write(shown.Price.Ingame, "0");
        Experience.Content = $"{shown.Experience}";
        BrewingTime.Content = new TimeFormat().Of(shown.BrewingTime);
        currentPotionPower.Content = Terms.UI.CauldronDropField_PotionPower.With(Numbers.Write(shown.Power.Value, "0"));
        currentDoubleChance.Content = Terms.UI.CauldronDropField_DoubleChance.With(Numbers.Write(shown.DoubleChance, "0"));
        (Stats.Active, Hint.Active) = (true, false);
    }

    /// <summary>Loads and shows the potion's stats; the response is ignored if the weeds have changed since.</summary>
    async Task LoadPreview(byte gameLevel, int[] weeds, int request)
    {
        var potion = await BusyServerCall.GetAsync(Service<ILocalHub>().GetPotionParameters(gameLevel, weeds));
        if (request == latestRequest) Show(potion);
    }

    void HideWeedsParameters() => (Stats.Active, Hint.Active) = (false, true);
}
