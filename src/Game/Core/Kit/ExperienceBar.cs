namespace Game;

/// <summary>Fills the bar on its object with the player's progress towards the next level, animating each change.</summary>
public sealed class ExperienceBar : AccountDisplay
{
    const float Seconds = 0.7f;

    (ulong Now, ulong Next) shown;

    protected override void Show(AccountData account)
    {
        var (before, goal) = (shown.Now, (Now: account.Experience, Next: account.NextLevelExperience));
        if (goal == shown) return;
        shown = goal;
        Scene.Tweens.Stop(this);
        Scene.Tweens.Run(this, Owner.IsShown && before > 0 ? Seconds : 0, share =>
            Owner.Get<ProgressBar>().SetValue((ulong)double.Lerp(before, goal.Now, share), goal.Next));
    }
}
