namespace Game;

static class TransactionEntryView
{
    public static SceneObject Build() =>
        ListRow(1060)
        [
            SelectedRow(),
            Box("Kind").Size(72, 72).At(Left, 20)[new Image().As(out var transactionKind)],
            Label("", Skin.Message).At(Left, 120).As(out Text transactionSum),
            Label("").At(Middle, 60).As(out Text transactionTimstamp),
            Label("", Skin.Quiet).At(Right, 30).As(out Text transactionId),
            new Button(),
            new TransactionEntry
            {
                transactionKind = transactionKind,
                transactionSum = transactionSum,
                transactionTimstamp = transactionTimstamp,
                transactionId = transactionId
            }
        ];
}
