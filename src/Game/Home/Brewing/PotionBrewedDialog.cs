/*
 * Shows a finished potion and sends the player's choice to sell or store it to the server. Open
 * fills the window from the potion and hands its id to both buttons; a click passes that id to the
 * server call given in the button's constructor. The window can be closed through
 * ClosePotionBrewedDialog, which TemporaryPotionButton raises once an update brings no finished
 * potion.
 */
namespace Game;

/// <summary>Lets the player store or sell a finished potion. Closes when the potion has left the cauldron.</summary>
public sealed class PotionBrewedDialog() : EventWindow<GatherWeedEvents, TemporaryPotion>(
    (field, open) => field.OpenPotionBrewedDialog += open, (field, close) => field.ClosePotionBrewedDialog += close)
{
    public required EntityPresentationTemporaryPotionUI uiTemporaryPotionPresentation { get; init; }
    public required SceneObject doubledStar { get; init; }
    public required SceneObject doubledText { get; init; }
    public required PotionDescription potionDescription { get; init; }

    /// <summary>What each button gives, shown above it.</summary>
    public required Text saleGain { get; init; }
    public required Text storageGain { get; init; }
    public required StorePotionButton storePotionButton { get; init; }
    public required SellPotionButton sellPotionButton { get; init; }

    protected override void Open(TemporaryPotion potion)
    {
        uiTemporaryPotionPresentation.Create(potion);
        doubledStar.Active = doubledText.Active = potion.Doubled;
        potionDescription.Show(potion, Terms.UI.PotionBrewedDialog_PotionText);
        saleGain.Content = PotionDescription.SaleOf(potion);
        storageGain.Content = Power.Shown(potion.Power.Value);
        // Both buttons need the new id before the window opens; otherwise a click would act on the
        // potion shown before, or on id 0 the first time.
        storePotionButton.PotionId = sellPotionButton.PotionId = potion.Id;
        base.Open(potion);
    }
}

/// <summary>Disables both the store and the sell button while either request is pending.</summary>
public sealed class BrewedPotionButtonActivator : ButtonActivationController;

public abstract class BrewedPotionButton(Func<IServer, long, Task<bool>> call) : UIButtonActor
{
    public long PotionId { get; set; }

    protected override void OnClick() => SendAsync().Forget("Storing or selling a potion");

    async Task SendAsync()
    {
        // The lock lasts until the server call ends, also when it throws, because using disposes
        // it on every way out. The answer itself is not looked at.
        using (new Locked<BrewedPotionButtonActivator>()) await BusyServerCall.GetAsync(call(LocalHub, PotionId));
    }
}

public sealed class StorePotionButton() : BrewedPotionButton((server, potion) => server.MovePotionToStorage(potion));

public sealed class SellPotionButton() : BrewedPotionButton((server, potion) => server.SellBrewedPotion(potion));

public sealed class StorePotionButtonActivator() : EventHider<GatherWeedEvents>((field, show) => field.SetStorePotionButtonActive += show);
