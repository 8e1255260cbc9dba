namespace Game;

sealed class PremiumFeature : Feature
{
    public override SceneObject[] Windows() => [PremiumShopWindowView.Build()];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<PremiumShopButton>(PremiumShopButtonView.Build);
        pool.AddTemplate<ExchangeOfferProductButton>(ExchangeOfferProductButtonView.Build);
        pool.AddTemplate<SeasonedExchangeOfferProductButton>(SeasonedExchangeOfferProductButtonView.Build);
    }
}
