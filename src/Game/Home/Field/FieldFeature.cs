/*
 * Registers the field's screen and offer window, and the templates from which the pool builds pads
 * and weeds.
 */
namespace Game;

sealed class FieldFeature : Feature
{
    public override SceneObject[] Screens() => [GatherWeedsView.Build()];

    public override SceneObject[] Windows() => [GetWeedPadWindowView.Build()];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<GameCell>(GameCellView.Build);
        pool.AddTemplate<Weed>(WeedView.Build);
    }
}
