/*
 * Registers the deep link service and places both posters in a box.
 */
namespace Game;

sealed class LinksFeature : Feature
{
    public override IPart[] Services() => [new DeepLinkingProvider()];

    public override SceneObject[] Windows() => [Box("Posters")[new FacebookPoster(), new ZaloPoster()]];
}
