namespace Game;

sealed class PremiumFeature : Feature
{
    public override SceneObject[] Windows() => [Box("PremiumShop")[new PremiumShopPlaceholder()]];
}

/// <summary>Answers requests to open the premium shop with the "still being built" message.</summary>
sealed class PremiumShopPlaceholder : GameComponent
{
    protected override void Created() => Events<PremiumShopWindowEvents>().OpenPremiumShopWindow += NotYet.ShowMessage;
}
