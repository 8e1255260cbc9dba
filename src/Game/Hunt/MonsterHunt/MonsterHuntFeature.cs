namespace Game;

sealed class MonsterHuntFeature : Feature
{
    public override SceneObject[] Screens() => [MonsterHuntView.Build()];

    public override void AddTemplates(UniversalObjectPool pool) => pool.AddTemplate<DamageBubble>(DamageBubbleView.Build);
}
