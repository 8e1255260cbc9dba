namespace Game;

sealed class MaterialsFeature : Feature
{
    public override void AddTemplates(UniversalObjectPool pool) => pool.AddTemplate<UserMaterialEntry>(UserMaterialEntryView.Build);
}
