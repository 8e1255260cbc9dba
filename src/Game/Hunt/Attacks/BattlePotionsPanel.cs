/*
 * Shows the potions that can be thrown and reports the chosen one through BattlePotionStarted. A
 * caller sets PotionDamageFactor and then calls Setup; the factor travels from the panel to the
 * scroll view and on to each entry, which multiplies the potion's power by it. While the panel is
 * visible, changes to the potion inventory fill the list again.
 */
namespace Game;

using Utility.Linq;

/// <summary>Lets the player choose the potion that an attack throws. Opens on the side of that attack.</summary>
public sealed class BattlePotionsPanel : GameComponent
{
    public required WindowElement uiElement { get; init; }

    /// <summary>The area around the panel, which closes it.</summary>
    public required Button background { get; init; }
    public required BattlePotionScrollView battlePotionScrollView { get; init; }
    public required SceneObject panel { get; init; }
    public required SceneObject leftAnchor { get; init; }
    public required SceneObject rightAnchor { get; init; }

    /// <summary>Set from the attack before the panel opens.</summary>
    public int PotionDamageFactor { get; set; }

    protected override void Created()
    {
        background.Click.AddListener(() => Setup(false, false));
        Events<RoomEvents>().PotionAddedToInventory += _ => Refresh();
        Events<RoomEvents>().PotionRemovedFromInventory += _ => Refresh();
    }

    /// <summary>Opens or closes the panel. Without a potion to throw, offers to go and brew one instead.</summary>
    public void Setup(bool on, bool leftSide)
    {
        // A repeated call changes nothing: opening an open panel neither moves it to the other
        // side nor takes over a new PotionDamageFactor.
        if (on == uiElement.IsVisible) return;
        if (!on)
        {
            battlePotionScrollView.SaveLayout();
            uiElement.Hide();
        }
        else if (Account is { } account)
        {
            // A player whose only potion is in the cauldron counts as having none and is asked
            // about brewing. Without an account, nothing opens at all.
            if (account.Potions.Exists(BattlePotionScrollView.IsThrowable)) Open(leftSide);
            else Events<GlobalUIEvents>().Ask(Terms.UI.MonsterHunt_BrewPotion,
                () => Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(GatherWeedsGameContext), account.Level));
        }
    }

    void Open(bool leftSide)
    {
        // Shown first, because Refresh does nothing while the window is not visible.
        uiElement.Show();
        panel.SetParent(leftSide ? leftAnchor : rightAnchor, keepPlace: false);
        // Must precede Refresh, since the entries work out their power text while the list is
        // being filled.
        battlePotionScrollView.PotionDamageFactor = PotionDamageFactor;
        Refresh();
    }

    /// <summary>
    /// Also runs on inventory events, which may arrive while the panel is closed. They can be
    /// skipped then, because Open reads the potions afresh.
    /// </summary>
    void Refresh()
    {
        if (uiElement.IsVisible) battlePotionScrollView.Setup(Account?.Potions);
    }
}

/// <summary>
/// Leaves out potions in use and lists the rest from the weakest to the strongest.
/// </summary>
public sealed class BattlePotionScrollView()
    : GeneralEntityScrollView<List<Potion>, Potion, BattlePotionEntry>(potions => potions.Where(IsThrowable).OrderBy(potion => potion.Power.Value))
{
    public int PotionDamageFactor { get; set; }

    /// <summary>A potion in the cauldron of the room is in use.</summary>
    public static bool IsThrowable(Potion potion) => !potion.AppliedToCauldron;

    protected override void SetupButton(BattlePotionEntry button, Potion item)
    {
        // Handed over before the base call, so that the factor is in place when the entry's Setup
        // multiplies by it.
        button.PotionDamageFactor = PotionDamageFactor;
        base.SetupButton(button, item);
    }
}

public sealed class BattlePotionEntry : GeneralEntityButton<Potion, BattlePotionEntry>
{
    public required EntityPresentationPotionUI uiPotionPresentation { get; init; }
    public required Text potionLevelText { get; init; }
    public required Text potionPowerText { get; init; }
    public int PotionDamageFactor { get; set; }

    public override void Setup(Potion potion)
    {
        base.Setup(potion);
        uiPotionPresentation.Create(potion);
        potionLevelText.Content = $"{potion.Level}";
        // A potion of power 30 with a factor of 2 is shown as 60, in the format of Power.Shown. A
        // factor left at its default of 0 would show every potion as 0.
        potionPowerText.Content = Power.Shown(potion.Power.Value * PotionDamageFactor);
    }

    protected override void SelectedTrackableItemAction() => Events<MonsterHuntEvents>().BattlePotionStarted?.Invoke(trackableItem);
}
