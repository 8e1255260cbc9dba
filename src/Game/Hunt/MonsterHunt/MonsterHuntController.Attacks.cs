namespace Game;

// From the tap on an attack or spell to the call that deals the damage.
public sealed partial class MonsterHuntController
{
    UserSpellReceipt[] recipes = [];

    /// <summary>The attack that waits for a potion.</summary>
    UserAttack? lastAttackSelected;

    /// <summary>When the last thing thrown reaches the monster, on the scene's clock.</summary>
    double impactTime;

    static List<UserAttack> Attacks => Service<HomeAttacksInventoryProvider>().Attacks;

    void SubscribeToAttacks()
    {
        Events<SystemEvents>().AccountDataAvailable += _ => UpdateRecipes().Forget("Loading the spell receipts");
        Hunt.AttackChanged += _ => Hunt.UpdateAttacks?.Invoke(Attacks);
        Hunt.AttackRemoved += _ => Hunt.UpdateAttacks?.Invoke(Attacks);
        Hunt.AttackStarted += attack => OnAttackStarted(attack).Forget("Attacking a monster");
        Hunt.BattlePotionStarted += potion => OnBattlePotionStarted(potion).Forget("Attacking a monster with a potion");
        Hunt.PurchaseAttack += OnPurchaseAttack;
        Events<AdEvents>().LowSpell += spell => Service<ISManager>().ShowRewardedVideo(AdActionType.LowSpellReward, ("attackid", spell.Id));
    }

    async Task UpdateRecipes() => recipes = await BusyServerCall.GetAsync(LocalHub.GetSpellReceipts(1)) ?? recipes;

    async Task OnAttackStarted(UserAttack attack)
    {
        if (CurrentMonster is not { IsFighting: true } monster) return;
        var isSpell = attack.Price.Premium > 0;
        if (Account is not { } account || account.Level < attack.AccessLevel)
            Events<GlobalUIEvents>().ShowMessage(Terms.ServerError.InaccessibleAttack);
        else if (attack.Amount <= 0 && isSpell) OfferSpell(account, attack);
        else if (attack.Amount <= 0) battleInterface.remark.Say(Terms.UI.MonsterHunt_WaitForRecharge); // a dialog would take time from the battle
        else if (attack.RequiresPotion)
        {
            lastAttackSelected = attack;
            battlePotionsPanel.PotionDamageFactor = attack.PotionDamageFactor;
            battlePotionsPanel.Setup(true, leftSide: isSpell);
        }
        else await Attack(monster, attack, potionId: 0);
    }

    void OfferSpell(AccountData account, UserAttack spell)
    {
        var isCraftAvailable = Array.Find(recipes, recipe => recipe.Result.AttackKind == spell.AttackKind)?.AccessLevel <= account.Level;
        var isAdAvailable = Service<ISManager>().IsRewardedVideoAvailable(AdActionType.LowSpellReward);
        Debug.Log(this, $"isAdAvailable={isAdAvailable}");
        Hunt.OpenPurchaseOrCraftSpellWindow?.Invoke(spell, isCraftAvailable, isAdAvailable);
    }

    async Task OnBattlePotionStarted(Potion potion)
    {
        if (CurrentMonster is not { IsFighting: true } monster || lastAttackSelected is not { } selected) return;
        battlePotionsPanel.Setup(false, false);
        lastAttackSelected = null;
        var attack = Attacks.Contains(selected) ? selected : Attacks.Find(IsSuccessor);
        if (attack is null) return;
        attack.DirectDamage = (int)potion.Power.Value * attack.PotionDamageFactor;
        Hunt.UpdateAttacks?.Invoke(Attacks);
        await Attack(monster, attack, potion.Id);

        // A change of power replaces an attack by one with a new id.
        bool IsSuccessor(UserAttack other) => (other.AttackKind, other.MonsterId) == (selected.AttackKind, selected.MonsterId);
    }

    /// <summary>Lets the attack fly and sends it. The damage comes back as <see cref="MonsterHuntEvents.MonsterChanged"/>.</summary>
    async Task Attack(Monster monster, UserAttack attack, long potionId)
    {
        using (new Locked<BattleEntryActivator>())
        {
            Throw(attack, potionId);
            Debug.Log(this, $"Current monster={monster.Id}, status={monster.Status}, attack={attack.Id}");
            if (attack is { Price.Premium: > 0, Amount: 1 }) Scene.Display.Pointer.ChangeMeaning(); // the next tap on the spell asks for another one
            if (monster.IsFighting) await BusyServerCall.GetAsync(LocalHub.AttackMonster(monster.Id, attack.Id, potionId));
        }
    }

    /// <summary>Starts the attack's flight and sound.</summary>
    void Throw(UserAttack attack, long potionId)
    {
        impactTime = Scene.Clock.Time + Service<UniversalSOProvider>().Get<MonsterHuntSettings>().impactDelay;
        Hunt.AttackKindUsed?.Invoke(attack.AttackKind, potionId);
    }

    /// <summary>Lets any kitchen tool fly: the server does not tell what a neighbour has thrown.</summary>
    void ThrowForNeighbour(Monster monster)
    {
        var tools = Attacks.FindAll(attack => attack.MonsterId == monster.Id && !attack.RequiresPotion);
        if (tools.Count > 0) Throw(tools[Random.Shared.Next(tools.Count)], potionId: 0);
    }

    void OnPurchaseAttack(UserAttack spell)
    {
        Debug.Log(this, $"Purchasing a spell of kind {spell.AttackKind} for {spell.Price.Premium}");
        BusyServerCall.GetAsync(LocalHub.PurchaseAttack(spell.AttackKind)).Forget("Purchasing a spell");
    }
}
