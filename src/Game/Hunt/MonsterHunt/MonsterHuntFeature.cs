namespace Game;

sealed class MonsterHuntFeature : Feature
{
    public override IPart[] Services() => [new HomeMonstersProvider()];
}
