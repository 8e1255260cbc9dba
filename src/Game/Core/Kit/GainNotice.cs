namespace Game;

/// <summary>
/// When a value of the player's account increases, wobbles the pill's icon and shows a rising "+amount":
/// <c>Pill(Art.Ui.Kit.Coin, "0")[new GainNotice(account => account.Balance.Ingame)]</c>
/// </summary>
public sealed class GainNotice(Func<AccountData, double> read) : AccountDisplay
{
    static readonly AnimationClip Rise = new("Rise",
        new Track(Channel.Y, new((0, 0), (1.6f, 28))),
        new Track(Channel.Alpha, new((0, 1), (1.1f, 1), (1.6f, 0))));

    (long Account, double Amount) previous;

    protected override void Show(AccountData account)
    {
        var (before, amount) = (previous, read(account));
        previous = (account.Id, amount);
        if (before.Account == account.Id && amount > before.Amount && Owner.IsShown) ShowGain(amount - before.Amount);
    }

    void ShowGain(double gain)
    {
        Owner.Children[0].Wobble(strength: 0.25f, seconds: 0.8f);
        var note = Label($"+{gain.Grouped()}", Skin.Price).At(Bottom, 10, -76)[new ClipPlayer(Rise) { PlaysFromStart = true, IsRelative = true }];
        _ = Owner[note];
        Scene.Tweens.Run(note, Rise.Length, _ => { }, note.Destroy);
    }
}
