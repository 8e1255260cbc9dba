namespace Game;

sealed class PremiumFeature : Feature
{
    public override SceneObject[] Windows() => [Box("PremiumShop")[new PremiumShopToCome()]];
}

/// <summary>Until there is a shop for gems, whoever is led there is told so.</summary>
sealed class PremiumShopToCome : GameComponent
{
    protected override void Created() => Events<PremiumShopWindowEvents>().OpenPremiumShopWindow += NotYet.ShowMessage;
}
