/*
 * Supplies a HomeSchoolAccountProvider as a service, through which crest offers read the school's
 * level.
 */
namespace Game;

sealed class SchoolAccountFeature : Feature
{
    public override IPart[] Services() => [new HomeSchoolAccountProvider()];
}
