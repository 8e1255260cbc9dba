/*
 * Registers the builder for the rows that SchoolScrollView lists.
 */
namespace Game;

sealed class SchoolRatingFeature : Feature
{
    public override void AddTemplates(UniversalObjectPool pool) => pool.AddTemplate<SchoolEntry>(SchoolEntryView.Build);
}
