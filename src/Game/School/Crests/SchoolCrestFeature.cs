/*
 * Registers the layouts of the shop entries with the object pool, one for each list in the crest
 * editor; the gradient is a switch and has none.
 */
namespace Game;

sealed class SchoolCrestFeature : Feature
{
    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<StoreSchoolCrestShapeEntry>(StoreSchoolCrestEntryView.Shape);
        pool.AddTemplate<StoreSchoolCrestTextureEntry>(StoreSchoolCrestEntryView.Texture);
        pool.AddTemplate<StoreSchoolCrestAccessoryEntry>(StoreSchoolCrestEntryView.Accessory);
        pool.AddTemplate<StoreSchoolCrestEmblemEntry>(StoreSchoolCrestEntryView.Emblem);
    }
}
