/*
 * Registers AFManager as a service and puts EventsAnalyser in a box.
 */
namespace Game;

sealed class AnalyticsFeature : Feature
{
    public override IPart[] Services() => [new AFManager()];

    public override SceneObject[] Windows() => [Box("EventsAnalyser")[new EventsAnalyser()]];
}
