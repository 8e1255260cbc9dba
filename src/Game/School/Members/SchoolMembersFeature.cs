/*
 * Supplies the members window and registers a builder for each of the four entry types that the
 * lists of applicants, members and ranks show.
 */
namespace Game;

sealed class SchoolMembersFeature : Feature
{
    public override SceneObject[] Windows() => [SchoolMembersWindowView.Build()];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<SchoolApplicationEntry>(SchoolApplicationEntryView.Build);
        pool.AddTemplate<SchoolManagementEntry>(SchoolManagementEntryView.Build);
        pool.AddTemplate<SchoolRankEntry>(SchoolRankEntryView.Build);
        pool.AddTemplate<SchoolMemberRankEntry>(SchoolMemberRankEntryView.Build);
    }
}
