namespace Game;

sealed class TransactionsFeature : Feature
{
    public override void AddTemplates(UniversalObjectPool pool) => pool.AddTemplate<TransactionEntry>(TransactionEntryView.Build);
}
