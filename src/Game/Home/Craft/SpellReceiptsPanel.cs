namespace Game;

/// <summary>The craft page for spells. The monster hunt can preselect a spell.</summary>
public sealed class SpellReceiptsPanel() : IngredientReceiptsPanel<UserSpellReceipt, UserSpellReceiptEntry>(receipt => receipt.Ingredients,
    Terms.UI.CraftPanel_AskCraftSpell, Terms.UI.CraftPanel_InsufficientSpellMaterials, Terms.UI.CraftPanel_SpellCraftedMessage)
{
    /// <summary>The spell to select when the list is next filled.</summary>
    UserAttack? selectedSpellToCraft;

    protected override void Created()
    {
        base.Created();
        Events<CraftEvents>().CraftSpell += OnCraft;
        Events<MonsterHuntEvents>().SelectSpellToCraft += SelectSpellToCraft;
        Events<SystemEvents>().AccountDataUnavailable += () => selectedSpellToCraft = null;
        Hub.EvtOnSpellCrafted += spellId => OnCrafted(Service<HomeAttacksInventoryProvider>().Attacks.Exists(attack => attack.Id == spellId));
    }

    protected override Task<UserSpellReceipt[]> GetReceipts(int elaboration) => Hub.GetSpellReceipts(elaboration);

    protected override Task<bool> Craft(UserSpellReceipt receipt, int elaboration) => Hub.CraftSpell(receipt.Id, elaboration);

    protected override void OnListFilled()
    {
        if (selectedSpellToCraft is not { } spell || receiptScrollView.entityButtonList is not { Count: > 0 } entries) return;
        selectedSpellToCraft = null;
        if (entries.FirstOrDefault(entry => entry.AttackKind == spell.AttackKind) is not { } wanted) return;
        wanted.TrackableItemSelected();
        receiptScrollView.Owner.Get<ScrollRect>().SnapTo(wanted.Owner);
    }

    /// <summary>Also turns the filter off, which could hide the spell's receipt.</summary>
    void SelectSpellToCraft(UserAttack? spell)
    {
        selectedSpellToCraft = spell;
        isReceiptFilterOn = false;
        UpdateFilter();
    }
}

public sealed class SpellReceiptScrollView() : GeneralEntityScrollView<UserSpellReceipt[], UserSpellReceipt, UserSpellReceiptEntry>(receipts =>
    receipts.Where(receipt => receipt.AccessLevel <= Service<HomeAccountDataProvider>().Data?.Level).OrderBy(receipt => receipt.Id));

public sealed class UserSpellReceiptEntry() : ReceiptEntry<UserSpellReceipt, UserSpellReceiptEntry>(
    (craft, receipt) => craft.UserSpellReceiptSelected?.Invoke(receipt), (craft, receipt) => craft.CraftSpell?.Invoke(receipt))
{
    public required EntityPresentationActiveUserAttackUI entityPresentationSpellUI { get; init; }
    public required Text spellName { get; init; }
    public required IngredientsScrollView ingredientsScrollView { get; init; }

    public byte AttackKind => trackableItem.Result.AttackKind;

    public override void Setup(UserSpellReceipt receipt)
    {
        base.Setup(receipt);
        entityPresentationSpellUI.Create(receipt.Result);
        spellName.Content = new Term($"Entities/SpellKindLK_{AttackKind:00}");
        ingredientsScrollView.Setup(receipt.Ingredients);
    }
}
