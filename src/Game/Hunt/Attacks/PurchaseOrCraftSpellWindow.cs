namespace Game;

/// <summary>Offers another charge of a used-up spell: for gems, from materials or for a video.</summary>
public sealed class PurchaseOrCraftSpellWindow : GameComponent
{
    UserAttack? userAttack;

    public required WindowElement Window { get; init; }
    public required EntityPresentationActiveUserAttackUI Spell { get; init; }
    public required Text SpellName { get; init; }
    public required UIMultiCurrencyControl Currency { get; init; }
    public required SceneObject CreationButton { get; init; }
    public required SceneObject AdLowSpellButtonObj { get; init; }
    public required Button AdLowSpellButton { get; init; }

    /// <summary>The videos left today and the daily limit, such as "1/2".</summary>
    public required Text AdText { get; init; }

    static MonsterHuntEvents Hunt => Events<MonsterHuntEvents>();

    protected override void Created()
    {
        Hunt.OpenPurchaseOrCraftSpellWindow += OnOpen;
        Hunt.ClosePurchaseOrCraftSpellWindow += () => Window.Hide();
        Hunt.StopBattle += _ => Window.Hide();
        Hunt.BattleStopped += _ => Window.Hide();
        Hunt.BattleWon += (_, _) => Window.Hide();
        Hunt.PurchaseButtonPressed += () => CloseAnd(spell => Hunt.PurchaseAttack?.Invoke(spell));
        Hunt.CraftButtonPressed += () => CloseAnd(spell =>
        {
            Hunt.SelectSpellToCraft?.Invoke(spell);
            Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(CraftGameContext), 1);
        });
        Hunt.CloseButtonPressed += () => CloseAnd(_ => { });
        Events<AdEvents>().LowSpellButtonPressed += () => CloseAnd(spell => Events<AdEvents>().LowSpell?.Invoke(spell));
    }

    void OnOpen(UserAttack spell, bool isCraftAvailable, bool isAdAvailable)
    {
        userAttack = spell;
        CreationButton.Active = isCraftAvailable;
        if (!isCraftAvailable) Hunt.SelectSpellToCraft?.Invoke(null);
        AdLowSpellButtonObj.Active = isAdAvailable && spell.MaxAdUsagePerDay > 0;
        AdLowSpellButton.Interactable = spell.AdUsagePerDay > 0;
        AdText.Content = $"{spell.AdUsagePerDay}/{spell.MaxAdUsagePerDay}";
        Spell.Create(spell);
        SpellName.Content = AttackLook.NameOf(spell.AttackKind);
        Currency.Setup(spell.Price);
        Owner.SiblingIndex = int.MaxValue;
        Window.Show();
    }

    void CloseAnd(Action<UserAttack> action)
    {
        if (userAttack is not { } spell) return;
        Hunt.ClosePurchaseOrCraftSpellWindow?.Invoke();
        action(spell);
    }
}
