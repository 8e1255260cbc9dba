namespace Game;

/// <summary>Previews the potion that the weeds in the cauldron would give.</summary>
public sealed class BrewPreview : GameComponent
{
    int latestRequest;

    /// <summary>Shown instead of the potion's stats while the cauldron has no weeds.</summary>
    public required SceneObject Hint { get; init; }
    public required SceneObject Stats { get; init; }
    public required Text currentWeedsCount { get; init; }
    public required Text currentPotionPower { get; init; }
    public required Text currentDoubleChance { get; init; }
    public required EntityPresentationPotionUI Potion { get; init; }

    /// <param name="weeds">The number of weeds of each level, starting with level 1.</param>
    public void ShowWeedsParameters(byte gameLevel, int[] weeds)
    {
        latestRequest++;
        currentWeedsCount.Content = Terms.UI.CauldronDropField_DroppedWeedsCount.With(weeds.Sum());
        if (weeds.Length == 0) HideWeedsParameters();
        else
        {
            Debug.Log(this, Cauldrons.Describe(gameLevel, weeds));
            LoadPreview(gameLevel, weeds, latestRequest).Forget("Loading the potion preview");
        }
    }

    /// <summary>Loads and shows the potion's stats; the response is ignored if the weeds have changed since.</summary>
    async Task LoadPreview(byte gameLevel, int[] weeds, int request)
    {
        var potion = await BusyServerCall.GetAsync(Service<ILocalHub>().GetPotionParameters(gameLevel, weeds));
        if (request != latestRequest) return;
        var isPotion = potion is { Level: > 0 };
        Potion.Create(isPotion ? potion : null);
        currentPotionPower.Content = Terms.UI.CauldronDropField_PotionPower.With(Numbers.Write(isPotion ? potion.Power.Value : 0, "0"));
        currentDoubleChance.Content = Terms.UI.CauldronDropField_DoubleChance.With(Numbers.Write(isPotion ? potion.DoubleChance : 0, "0"));
        (Stats.Active, Hint.Active) = (true, false);
    }

    void HideWeedsParameters() => (Stats.Active, Hint.Active) = (false, true);
}
