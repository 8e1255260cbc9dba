/*
 * Registers the player tree's screen, and gives the object pool the builders for the sprites,
 * links, trails and buttons that it shows.
 */
namespace Game;

sealed class WorldTreeFeature : Feature
{
    public override SceneObject[] Screens() => [WorldTreeView.Build()];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<SpriteNode>(SpriteNodeView.Build);
        pool.AddTemplate<LineLink>(LineLinkView.Build);
        pool.AddTemplate<KeeperTrail>(KeeperTrailView.Build);
        pool.AddTemplate<SuitableNodeButton>(SuitableNodeButtonView.Build);
    }
}
