namespace Game;

sealed class ShopFeature : Feature
{
    public override SceneObject[] Windows() => [ShopWindowView.Build()];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<ShopItemButton>(ShopItemButtonView.Build);
        pool.AddTemplate<ItemClassButton>(ItemClassButtonView.Build);
        pool.AddTemplate<SeasonedItemButton>(SeasonedItemButtonView.Build);
        pool.AddTemplate<ShopModifierButton>(ShopModifierButtonView.Build);
    }
}
