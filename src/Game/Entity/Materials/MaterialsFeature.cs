namespace Game;

sealed class PanelsFeature : Feature
{
    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<UserMaterialEntry>(UserMaterialEntryView.Build);
        pool.AddTemplate<TransactionEntry>(TransactionEntryView.Build);
    }
}
