namespace Game;

sealed class SchoolFeature : Feature
{
    public override IPart[] Services() => [new HomeSchoolAccountProvider()];

    public override SceneObject[] Windows() => [SchoolSettingsWindowView.Build()];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<StoreSchoolCrestShapeEntry>(StoreSchoolCrestEntryView.Shape);
        pool.AddTemplate<StoreSchoolCrestTextureEntry>(StoreSchoolCrestEntryView.Texture);
        pool.AddTemplate<StoreSchoolCrestAccessoryEntry>(StoreSchoolCrestEntryView.Accessory);
        pool.AddTemplate<StoreSchoolCrestEmblemEntry>(StoreSchoolCrestEntryView.Emblem);
    }
}
