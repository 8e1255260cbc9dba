namespace Game;

/// <summary>Shows on its pill the money that comes with a new level. The server sends it right after the level.</summary>
public sealed class LevelGift : AccountDisplay
{
    MultiCurrency gift = new();

    /// <summary>The balance when the level was reached; null once the gift has arrived.</summary>
    MultiCurrency? before;

    protected override void Created()
    {
        base.Created();
        Events<SystemEvents>().LevelChanged += _ => before = Account?.Balance;
        Events<LevelCongratulationEvents>().CloseLevelCongratulationWindow += Clear;
        Events<SystemEvents>().AccountDataUnavailable += Clear;
        Clear();
    }

    protected override void Show(AccountData account)
    {
        if (before is null || account.Balance - before is var gained && gained.IsEmpty()) return;
        (gift, before) = (gift + gained, null);
        Owner.All<Text>().First().Content = gift.Shown;
        Owner.Active = true;
    }

    void Clear()
    {
        (gift, before) = (new(), null);
        Owner.Active = false;
    }
}
