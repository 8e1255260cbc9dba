namespace Game;

/// <summary>One piece of advice about the shaft: when it applies, what it says, and what the button below it does.</summary>
public abstract class ShaftHintPageContent : GameComponent
{
    public required Text hintText { get; init; }
    public required Term hintMessageLocalizationKey { get; init; }

    protected static ShaftEventInterfaceEvents Shaft => Events<ShaftEventInterfaceEvents>();

    public void Setup(ShaftEventUserHints hints) => hintText.Content = GetHintText(hints);

    public abstract Term GetHintText(ShaftEventUserHints hints);

    public abstract bool CanBeViewed(ShaftEventUserHints hints);

    public abstract void PerformAction();

    protected static string Gems(double amount) => $"{{gem}} {Numbers.Write(amount, "0.##")}";
}

/// <summary>Advises a better pickaxe.</summary>
public sealed class ShaftHintPageContent1 : ShaftHintPageContent
{
    public override Term GetHintText(ShaftEventUserHints hints) =>
        hintMessageLocalizationKey.With(Gems(hints.Hint1.SpecialItemUpgradePrice.Premium), Gems(hints.Hint1.ProfitDelta));

    public override bool CanBeViewed(ShaftEventUserHints hints)
    {
        Debug.Log(this, $"SpecialItemNextLevel={hints.Hint1.SpecialItemNextLevel}");
        return hints.Hint1.SpecialItemNextLevel != 0;
    }

    public override void PerformAction() => Shaft.UpgradePickaxe?.Invoke();
}

/// <summary>Advises to invite friends for a larger share.</summary>
public sealed class ShaftHintPageContent2 : ShaftHintPageContent
{
    public override Term GetHintText(ShaftEventUserHints hints) =>
        hintMessageLocalizationKey.With(hints.Hint2.ReferralsCountToInvite, Gems(hints.Hint2.CurrentProfit), Gems(hints.Hint2.EnhancedProfit));

    public override bool CanBeViewed(ShaftEventUserHints hints)
    {
        var hint = hints.Hint2;
        Debug.Log(this,
            $"ReferralsCountToInvite={hint.ReferralsCountToInvite}, CurrentProfit={hint.CurrentProfit}, EnhancedProfit={hint.EnhancedProfit}");
        return hint.ReferralsCountToInvite > 0;
    }

    public override void PerformAction() => Shaft.InviteParticipants?.Invoke();
}

/// <summary>Advises to invite friends before the share becomes smaller.</summary>
public sealed class ShaftHintPageContent3 : ShaftHintPageContent
{
    public override Term GetHintText(ShaftEventUserHints hints) =>
        hintMessageLocalizationKey.With(Gems(hints.Hint3.CurrentProfit), Gems(hints.Hint3.DemotedProfit), hints.Hint3.ReferralsCountToInvite);

    public override bool CanBeViewed(ShaftEventUserHints hints)
    {
        Debug.Log(this, $"ReferralsCountToInvite={hints.Hint3.ReferralsCountToInvite}");
        return hints.Hint3.ReferralsCountToInvite > 0;
    }

    public override void PerformAction() => Shaft.InviteParticipants?.Invoke();
}
