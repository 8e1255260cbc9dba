namespace Game;

/// <summary>An attack with its charges and the time until the next one.</summary>
public sealed class AttackEntry : BattleEntry<AttackEntry>, IFrameStep
{
    /// <summary>The recharge bar moves in steps of this size: each one is drawn anew.</summary>
    const float Step = 1 / 50f;

    public required Text amount { get; init; }
    public required Frame maskFiller { get; init; }

    /// <summary>Shows the time until the next charge while there is none.</summary>
    public required Countdown timer { get; init; }

    double Recharge => trackableItem.ReadyAfter - (Scene.Clock.Now - trackableItem.Received).TotalSeconds;

    public override void Refresh()
    {
        base.Refresh();
        amount.Content = $"{trackableItem.Amount}/{trackableItem.MaxAmount}";
        timer.Set(Recharge);
        timer.Owner.Active = trackableItem.Amount <= 0;
        ShowRecharge();
    }

    void IFrameStep.FrameStep()
    {
        if (trackableItem is not null && maskFiller.FillAmount < 1) ShowRecharge();
    }

    void ShowRecharge()
    {
        var left = Recharge;
        var share = left <= 0 || trackableItem.ReloadTime <= 0 ? 1 : Math.Clamp(1 - (float)(left / trackableItem.ReloadTime), 0, 1);
        share = MathF.Floor(share / Step) * Step;
        if (maskFiller.FillAmount != share) maskFiller.FillAmount = share;
    }
}

/// <summary>A spell. Its price is shown only when there are no charges left, because throwing costs nothing.</summary>
public sealed class SpellEntry : BattleEntry<SpellEntry>
{
    public required SceneObject left { get; init; }
    public required Text amount { get; init; }
    public required SceneObject offer { get; init; }
    public required Text attackPremiumPrice { get; init; }

    public override void Refresh()
    {
        base.Refresh();
        (left.Active, offer.Active) = (trackableItem.Amount > 0, trackableItem.Amount <= 0);
        amount.Content = $"× {trackableItem.Amount}";
        attackPremiumPrice.Content = $"{{gem}} {Numbers.Write(trackableItem.Price.Premium, "0")}";
    }
}

/// <summary>A card of the battle. The first tap selects it, the next one throws.</summary>
public abstract class BattleEntry<TEntry> : GeneralEntityButton<UserAttack, TEntry> where TEntry : BattleEntry<TEntry>
{
    public required BattleCard card { get; init; }

    /// <summary>Whether the player's level allows the attack.</summary>
    public bool IsUnlocked => Account?.Level >= trackableItem.AccessLevel;

    public override void Setup(UserAttack attack)
    {
        base.Setup(attack);
        card.entityPresentationInactiveUserAttackUI.Create(attack);
        card.entityPresentationActiveUserAttackUI.Create(attack);
        card.entityPresentationBlockedUserAttackUI.Create(attack);
        Refresh();
    }

    /// <summary>Shows the record as it is now; selection and pictures stay.</summary>
    public virtual void Refresh()
    {
        (card.attack.Active, card.blocked.Active) = (IsUnlocked, !IsUnlocked);
        card.throwHint.Active = IsUnlocked && trackableItem.Amount > 0;
        card.accessLevel.Content = $"{trackableItem.AccessLevel}";
        card.entityPresentationActiveUserAttackUI.Owner.Active = trackableItem.Amount > 0;
        card.entityPresentationInactiveUserAttackUI.Owner.Active = trackableItem.Amount <= 0;
        card.powerPanel.Active = !trackableItem.RequiresPotion;
        card.attackPower.Content = Power.Shown(trackableItem.DirectDamage);
    }

    protected override void SelectedTrackableItemAction()
    {
        Debug.Log(this, $"Invoking AttackStarted {trackableItem.AttackKind}, trackable mode={TrackableMode}");
        if (trackableItem.Amount <= 0) Owner.Wobble();
        Events<MonsterHuntEvents>().AttackStarted?.Invoke(trackableItem);
    }
}

/// <summary>What attacks and spells have in common.</summary>
/// <param name="attack">Shown once the player's level allows the attack.</param>
/// <param name="blocked">Shown until then.</param>
/// <param name="throwHint">Tells on the selected card that the next tap throws.</param>
public sealed record BattleCard(
    SceneObject attack, EntityPresentationInactiveUserAttackUI entityPresentationInactiveUserAttackUI,
    EntityPresentationActiveUserAttackUI entityPresentationActiveUserAttackUI, SceneObject powerPanel, Text attackPower,
    SceneObject blocked, EntityPresentationInactiveUserAttackUI entityPresentationBlockedUserAttackUI, Text accessLevel,
    SceneObject throwHint);
