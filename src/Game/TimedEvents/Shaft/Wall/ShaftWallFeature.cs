namespace Game;

sealed class ShaftWallFeature : Feature
{
    public override SceneObject[] Screens() => [ShaftEntranceView.Build()];

    public override void AddTemplates(UniversalObjectPool pool) => pool.AddTemplate<HitWallEffect>(ShaftEntranceView.Hit);
}
