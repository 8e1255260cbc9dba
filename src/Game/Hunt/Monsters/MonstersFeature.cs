namespace Game;

sealed class MonstersFeature : Feature
{
    public override IPart[] Services() => [new HomeMonstersProvider()];
}
