/*
 * Lists the spell receipts open to the account and has the local hub craft the chosen one. A
 * selected entry raises CraftSpell when the craft button is clicked, and the panel answers with
 * OnCraft. SelectSpellToCraft reaches both the panel, which turns its filter off, and the scroll
 * view, which remembers the spell until its list has entries, then selects the matching one and
 * scrolls to it.
 */
namespace Game;

/// <summary>The craft page for spells. The monster hunt can preselect a spell.</summary>
public sealed class SpellReceiptsPanel() : IngredientReceiptsPanel<UserSpellReceipt, UserSpellReceiptEntry>(receipt => receipt.Ingredients,
    Terms.UI.CraftPanel_AskCraftSpell, Terms.UI.CraftPanel_InsufficientSpellMaterials, Terms.UI.CraftPanel_SpellCraftedMessage)
{
    public override Term Panel => Terms.Screens.CraftPanel_SpellsTab;

    protected override void Created()
    {
        base.Created();
        Events<CraftEvents>().CraftSpell += OnCraft;
        Events<MonsterHuntEvents>().SelectSpellToCraft += SelectSpellToCraft;
        // The push carries only an id, so the spell is looked up among the owned attacks; if it is
        // not found there, OnCrafted gets null instead of a sprite path.
        LocalHub.EvtOnSpellCrafted += spellId =>
        {
            var spell = Service<HomeAttacksInventoryProvider>().Attacks.Find(attack => attack.Id == spellId);
            OnCrafted(spell is null ? null : EntityPaths.ActiveSpritePath(spell));
        };
    }

    protected override Task<UserSpellReceipt[]> GetReceipts(int elaboration) => LocalHub.GetSpellReceipts(elaboration);

    protected override Task<bool> Craft(UserSpellReceipt receipt, int elaboration) => LocalHub.CraftSpell(receipt.Id, elaboration);

    protected override Product ProductOf(UserSpellReceipt receipt) =>
        new(Art.Find(EntityPaths.ActiveSpritePath(receipt.Result)), AttackLook.NameOf(receipt.Result.AttackKind), receipt.Ingredients)
        {
            Power = Power.Named(receipt.Result.DirectDamage)
        };

    /// <summary>Turns the filter off, which could hide the spell's receipt.</summary>
    void SelectSpellToCraft(UserAttack? spell)
    {
        isReceiptFilterOn = false;
        UpdateFilter();
    }
}

/// <summary>
/// While there is no account the comparison with null is false, so no receipt passes.
/// </summary>
public sealed class SpellReceiptScrollView() : GeneralEntityScrollView<UserSpellReceipt[], UserSpellReceipt, UserSpellReceiptEntry>(receipts =>
    receipts.Where(receipt => receipt.AccessLevel <= Account?.Level).OrderBy(receipt => receipt.Id))
{
    /// <summary>The spell to select when the list is next filled with receipts.</summary>
    UserAttack? selectedSpellToCraft;

    protected override void Created()
    {
        base.Created();
        Events<MonsterHuntEvents>().SelectSpellToCraft += spell => selectedSpellToCraft = spell;
        // A request belongs to the account it was made under, so it is dropped with the account
        // data.
        Events<SystemEvents>().AccountDataUnavailable += () =>
        {
            selectedSpellToCraft = null;
            ForgetLayout();
        };
    }

    /// <summary>
    /// The requested spell is selected before the caller's postSetup runs; adding a null postSetup
    /// leaves just the selection.
    /// </summary>
    public override void SetupInner(IEnumerable<UserSpellReceipt>? list, int selectIndex = -1, Action? postSetup = null) =>
        base.SetupInner(list, selectIndex, SelectRequestedSpell + postSetup);

    protected override object? IdOf(UserSpellReceipt receipt) => receipt.Id;

    void SelectRequestedSpell()
    {
        // With an empty list the request is kept, so it survives until a fill that brings entries.
        if (selectedSpellToCraft is not { } spell || entityButtonList.Count == 0) return;
        // Cleared before the search, so a request is used up even without a match, and later
        // refills don't pull the player back to it.
        selectedSpellToCraft = null;
        if (entityButtonList.FirstOrDefault(entry => entry.AttackKind == spell.AttackKind) is not { } wanted) return;
        wanted.TrackableItemSelected();
        Owner.Get<ScrollRect>().SnapTo(wanted.Owner);
    }
}

public sealed class UserSpellReceiptEntry() : ReceiptEntry<UserSpellReceipt, UserSpellReceiptEntry>(
    (craft, receipt) => craft.UserSpellReceiptSelected?.Invoke(receipt), (craft, receipt) => craft.CraftSpell?.Invoke(receipt))
{
    public required EntityPresentationActiveUserAttackUI entityPresentationSpellUI { get; init; }
    public required Text spellName { get; init; }
    public required Text power { get; init; }
    public required IngredientsScrollView ingredientsScrollView { get; init; }

    /// <summary>
    /// Reads the entry's current receipt, so it is valid only after Setup.
    /// </summary>
    public byte AttackKind => trackableItem.Result.AttackKind;

    public override void Setup(UserSpellReceipt receipt)
    {
        // Must come first, because AttackKind below reads the tracked receipt.
        base.Setup(receipt);
        entityPresentationSpellUI.Create(receipt.Result);
        spellName.Content = AttackLook.NameOf(AttackKind);
        power.Content = Power.Named(receipt.Result.DirectDamage);
        ingredientsScrollView.Setup(receipt.Ingredients);
    }
}
