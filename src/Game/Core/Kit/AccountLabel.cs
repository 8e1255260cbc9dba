namespace Game;

/// <summary>Displays data of the player's account and refreshes whenever the account changes.</summary>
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
        if (Account is { } account) Show(account);
    }
}

/// <summary>
/// Shows a value of the player's account in the first text on or below its object: <c>Label("")[new AccountLabel(account => account.Name)]</c>
/// </summary>
public sealed class AccountLabel(Func<AccountData, Term> read) : AccountDisplay
{
    protected override void Show(AccountData account) => Owner.All<Text>().First().Content = read(account);
}
