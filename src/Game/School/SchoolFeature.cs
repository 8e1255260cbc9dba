namespace Game;

sealed class SchoolFeature : Feature
{
    public override IPart[] Services() => [new HomeSchoolAccountProvider()];
}
