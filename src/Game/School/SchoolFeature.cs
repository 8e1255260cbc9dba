/*
 * Hands over the parts of the school: the account provider, its screen, windows and cover, and
 * builders for the entries that its lists show.
 */
namespace Game;

sealed class SchoolFeature : Feature
{
    /// <summary>
    /// Panels, the members window and its notifier look this provider up through Service, so they
    /// read one shared School.
    /// </summary>
    public override IPart[] Services() => [new HomeSchoolAccountProvider()];

    public override SceneObject[] Screens() => [SchoolScreenView.Build()];

    public override SceneObject[] Windows() => [SchoolMembersWindowView.Build(), SchoolSettingsWindowView.Build(), SchoolEdificationWindowView.Build()];

    public override SceneObject[] Covers() => [SchoolTriumphsView.Build()];

    /// <summary>
    /// Each builder is registered under its entry type, so a new type of row needs its own
    /// registration.
    /// </summary>
    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<SchoolApplicationEntry>(SchoolApplicationEntryView.Build);
        pool.AddTemplate<SchoolManagementEntry>(SchoolManagementEntryView.Build);
        pool.AddTemplate<SchoolRankEntry>(SchoolRankEntryView.Build);
        pool.AddTemplate<SchoolMemberRankEntry>(SchoolMemberRankEntryView.Build);
        pool.AddTemplate<SchoolEntry>(SchoolEntryView.Build);
        pool.AddTemplate<EdificationEntry>(EdificationEntryView.Build);
        pool.AddTemplate<StoreSchoolCrestShapeEntry>(StoreSchoolCrestEntryView.Shape);
        pool.AddTemplate<StoreSchoolCrestTextureEntry>(StoreSchoolCrestEntryView.Texture);
        pool.AddTemplate<StoreSchoolCrestAccessoryEntry>(StoreSchoolCrestEntryView.Accessory);
        pool.AddTemplate<StoreSchoolCrestEmblemEntry>(StoreSchoolCrestEntryView.Emblem);
    }
}
