/*
 * Keeps the latest finished potion from PotionUpdated, so that a press can open the dialog with
 * it, and closes the dialog as soon as an update brings none.
 */
namespace Game;

/// <summary>The finished potion above the cauldron. Pressing it opens <see cref="PotionBrewedDialog"/>.</summary>
public sealed class TemporaryPotionButton : UIButtonActor
{
    TemporaryPotion? currentPotion;

    public required EntityPresentationTemporaryPotionUI uiTemporaryPotionPresentation { get; init; }
    public required SceneObject doubledStar { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<GatherWeedEvents>().PotionUpdated += OnPotionUpdated;
    }

    protected override void OnClick()
    {
        if (currentPotion is not null) Events<GatherWeedEvents>().OpenPotionBrewedDialog?.Invoke(currentPotion);
    }

    void OnPotionUpdated(TemporaryPotion? potion)
    {
        // A potion with time left counts as none: ReadyAfter 5 gives null, while 0 or -1 keeps the
        // potion.
        currentPotion = potion is { ReadyAfter: <= 0 } ? potion : null;
        uiTemporaryPotionPresentation.Create(currentPotion);
        doubledStar.Active = currentPotion is { Doubled: true };
        button.Interactable = currentPotion is not null;
        if (currentPotion is null) Events<GatherWeedEvents>().ClosePotionBrewedDialog?.Invoke();
    }
}
