namespace Game;

/// <summary>Shows something of the own account, and again whenever anything in it changes.</summary>
public abstract class AccountDisplay : GameComponent
{
    protected override void Created()
    {
        Events<SystemEvents>().AccountDataChanged += Refresh;
        Refresh();
    }

    protected override void Destroyed() => Events<SystemEvents>().AccountDataChanged -= Refresh;

    protected abstract void Show(AccountData account);

    protected void Refresh()
    {
        if (Service<HomeAccountDataProvider>().Data is { } account) Show(account);
    }
}

/// <summary>
/// Keeps the text on its object, or the first one in it, at something of the own account:
/// <c>Label("")[new AccountLabel(account => account.Name)]</c>
/// </summary>
public sealed class AccountLabel(Func<AccountData, Term> read) : AccountDisplay
{
    protected override void Show(AccountData account) => Owner.All<Text>().First().Content = read(account);
}
