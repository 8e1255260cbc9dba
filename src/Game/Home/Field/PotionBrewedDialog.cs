/*
 * Shows a brewed potion and sends the player's choice to store or sell it to the server. Opening
 * gives both buttons the potion's id; a click runs the server call that the button's class passed
 * to PotionFateButton, and holds a PotionFateActivator lock while it waits. The click itself does
 * not close the window: that takes the ClosePotionBrewedDialog event.
 */
namespace Game;

/// <summary>Asks what shall become of a potion that is ready. It closes when that has happened.</summary>
public sealed class PotionBrewedDialog() : EventWindow<GatherWeedEvents, TemporaryPotion>(
    (field, open) => field.OpenPotionBrewedDialog += open, (field, close) => field.ClosePotionBrewedDialog += close)
{
    public required EntityPresentationTemporaryPotionUI uiTemporaryPotionPresentation { get; init; }
    public required SceneObject doubledStar { get; init; }
    public required SceneObject DoubledText { get; init; }
    public required PotionDescription potionDescription { get; init; }
    public required StorePotionButton storePotionButton { get; init; }
    public required SellPotionButton sellPotionButton { get; init; }

    protected override void Open(TemporaryPotion potion)
    {
        uiTemporaryPotionPresentation.Create(potion);
        doubledStar.Active = DoubledText.Active = potion.Doubled;
        potionDescription.Show(potion, Terms.UI.PotionBrewedDialog_PotionText);
        // Both ids are set before base.Open, so that neither button still carries the id of the
        // potion shown before.
        storePotionButton.PotionId = sellPotionButton.PotionId = potion.Id;
        base.Open(potion);
    }
}

/// <summary>Two buttons, and only one of them does something with the same potion.</summary>
public sealed class PotionFateActivator : ButtonActivationController;

public abstract class PotionFateButton(Func<IServer, long, Task<bool>> decide) : UIButtonActor
{
    public long PotionId { get; set; }

    protected override void OnClick() => Decide().Forget("Deciding about a potion");

    async Task Decide()
    {
        // The lock is disposed only after the awaited call has ended, also when it throws. Without
        // the await it would be gone while the call was still running.
        using (new Locked<PotionFateActivator>()) await BusyServerCall.GetAsync(decide(Service<ILocalHub>(), PotionId));
    }
}

public sealed class StorePotionButton() : PotionFateButton((server, potion) => server.MovePotionToStorage(potion));

public sealed class SellPotionButton() : PotionFateButton((server, potion) => server.SellBrewedPotion(potion));

public sealed class StorePotionButtonActivator() : EventHider<GatherWeedEvents>((field, show) => field.SetStorePotionButtonActive += show);
