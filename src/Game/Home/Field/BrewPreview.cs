namespace Game;

/// <summary>What would become of the weeds in the cauldron.</summary>
public sealed class BrewPreview : GameComponent
{
    int latest;

    /// <summary>Instead of the figures while there are no weeds.</summary>
    public required SceneObject Hint { get; init; }
    public required SceneObject Figures { get; init; }
    public required Text currentWeedsCount { get; init; }
    public required Text currentPotionPower { get; init; }
    public required Text currentDoubleChance { get; init; }
    public required EntityPresentationPotionUI Potion { get; init; }

    /// <param name="weeds">How many there are of each level.</param>
    public void ShowWeedsParameters(byte gameLevel, int[] weeds)
    {
        latest++;
        currentWeedsCount.Content = Terms.UI.CauldronDropField_DroppedWeedsCount.With(weeds.Sum());
        if (weeds.Length == 0) ShowFigures(false);
        else
        {
            Debug.Log(this, Cauldrons.Describe(gameLevel, weeds));
            AskForPotion(gameLevel, weeds, latest).Forget("Asking what potion it will be");
        }
    }

    /// <summary>Only the answer about the newest weeds counts.</summary>
    async Task AskForPotion(byte gameLevel, int[] weeds, int request)
    {
        var potion = await BusyServerCall.GetAsync(Service<ILocalHub>().GetPotionParameters(gameLevel, weeds));
        if (request != latest) return;
        var isPotion = potion is { Level: > 0 };
        Potion.Create(isPotion ? potion : null);
        currentPotionPower.Content = Terms.UI.CauldronDropField_PotionPower.With(Numbers.Write(isPotion ? potion.Power.Value : 0, "0"));
        currentDoubleChance.Content = Terms.UI.CauldronDropField_DoubleChance.With(Numbers.Write(isPotion ? potion.DoubleChance : 0, "0"));
        ShowFigures(true);
    }

    void ShowFigures(bool on) => (Figures.Active, Hint.Active) = (on, !on);
}
