namespace Game;

/// <summary>Shows the battle energy on the hunt screen.</summary>
public sealed class GeneralMonsterHuntInterface : GameComponent
{
    double maxEnergyValue = 100;
    double battleEnergyBalance;

    public required Text energyValue { get; init; }
    public required Frame fillerImage { get; init; }

    protected override void Created() => LocalHub.EvtOnBattleEnergyChanged += OnBattleEnergyChanged;

    /// <param name="restoreValue">The balance up to which energy comes back by itself. Bought energy may exceed it.</param>
    void OnBattleEnergyChanged(double balance, double restoreValue)
    {
        (battleEnergyBalance, maxEnergyValue) = (balance, restoreValue);
        energyValue.Content = $"{battleEnergyBalance}/{maxEnergyValue}";
        fillerImage.FillAmount = balance < restoreValue ? (float)(balance / restoreValue) : 1;
    }
}
