namespace Game;

/// <summary>The icons of the transaction kinds.</summary>
public sealed class TransactionSettings : SettingsTemplate
{
    public sealed record TransactionImage(GameTransactionKind kind, bool positive, Picture? image = null);

    public TransactionImage[] images { get; init; } = [];

    /// <summary>A kind without an icon of its own has that of the unknown kind.</summary>
    public Picture? ImageOf(GameTransaction transaction) =>
        Find(transaction.Kind, transaction.Sum > 0) ?? Find(GameTransactionKind.Unknown, transaction.Sum > 0);

    Picture? Find(GameTransactionKind kind, bool positive) =>
        Array.Find(images, entry => entry.kind == kind && entry.positive == positive)?.image;
}
