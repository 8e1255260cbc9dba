/*
 * Keeps the spell that was last offered and passes it to the event of the way the player chooses.
 * OnOpen stores the spell and fills the window; each button event then goes through CloseAnd,
 * which closes the window before it acts. The window also hides when the battle stops or is won,
 * without raising any of the choice events.
 */
namespace Game;

/// <summary>Offers another charge of a used-up spell: for gems, from materials or for a video.</summary>
public sealed class PurchaseOrCraftSpellWindow : GameComponent
{
    UserAttack? userAttack;

    public required WindowElement window { get; init; }
    public required EntityPresentationActiveUserAttackUI spell { get; init; }
    public required Text spellName { get; init; }
    public required UIMultiCurrencyControl currency { get; init; }
    public required SceneObject creationButton { get; init; }
    public required SceneObject adLowSpellButtonObj { get; init; }
    public required Button adLowSpellButton { get; init; }

    /// <summary>The videos left today and the daily limit, such as "1/2".</summary>
    public required Text adText { get; init; }

    static MonsterHuntEvents Hunt => Events<MonsterHuntEvents>();

    protected override void Created()
    {
        Hunt.OpenPurchaseOrCraftSpellWindow += OnOpen;
        Hunt.ClosePurchaseOrCraftSpellWindow += () => window.Hide();
        Hunt.StopBattle += _ => window.Hide();
        Hunt.BattleStopped += _ => window.Hide();
        Hunt.BattleWon += (_, _) => window.Hide();
        Hunt.PurchaseButtonPressed += () => CloseAnd(spell => Hunt.PurchaseAttack?.Invoke(spell));
        Hunt.CraftButtonPressed += () => CloseAnd(spell =>
        {
            Hunt.SelectSpellToCraft?.Invoke(spell);
            Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(CraftGameContext), 1);
        });
        // Cancelling only closes the window, so the action is empty.
        Hunt.CloseButtonPressed += () => CloseAnd(_ => { });
        Events<AdEvents>().LowSpellButtonPressed += () => CloseAnd(spell => Events<AdEvents>().LowSpell?.Invoke(spell));
    }

    void OnOpen(UserAttack offered, bool isCraftAvailable, bool isAdAvailable)
    {
        userAttack = offered;
        creationButton.Active = isCraftAvailable;
        // Tells the listeners that no spell is selected for crafting when crafting is not on
        // offer.
        if (!isCraftAvailable) Hunt.SelectSpellToCraft?.Invoke(null);
        // The daily limit decides whether the video card is there, the videos left whether its
        // button can be pressed. At "0/2" the card stays visible with a disabled button; with a
        // limit of 0 it is hidden.
        adLowSpellButtonObj.Active = isAdAvailable && offered.MaxAdUsagePerDay > 0;
        adLowSpellButton.Interactable = offered.AdUsagePerDay > 0;
        adText.Content = $"{offered.AdUsagePerDay}/{offered.MaxAdUsagePerDay}";
        spell.Create(offered);
        spellName.Content = AttackLook.NameOf(offered.AttackKind);
        currency.Setup(offered.Price);
        Owner.SiblingIndex = int.MaxValue;
        window.Show();
    }

    /// <summary>
    /// Does nothing until a spell has been offered. The spell is held in a local before the close
    /// event is raised, so the action gets that same spell whatever the listeners do.
    /// </summary>
    void CloseAnd(Action<UserAttack> action)
    {
        if (userAttack is not { } spell) return;
        Hunt.ClosePurchaseOrCraftSpellWindow?.Invoke();
        action(spell);
    }
}
