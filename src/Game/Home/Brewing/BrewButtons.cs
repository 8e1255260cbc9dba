/*
 * Ties the brewing buttons to events. Each button raises one event when pressed, which does
 * nothing if nobody listens, and each activator hands its show callback to an event that switches
 * the button on or off.
 */
namespace Game;

// The activators hide their buttons, mostly during the tutorial.

public sealed class BrewButton() : EventButton<GatherWeedEvents>(field => field.BrewPotion?.Invoke());

public sealed class BrewButtonActivator() : EventHider<GatherWeedEvents>((field, show) => field.SetBrewButtonActive += show);

public sealed class AccelerateBrewButton() : EventButton<GatherWeedEvents>(field => field.AcceleratePotionBrewing?.Invoke());

public sealed class AccelerateBrewButtonActivator() : EventHider<GatherWeedEvents>((field, show) => field.SetAccelerateBrewButtonActive += show);

/// <summary>
/// Follows the tutorial's general switch, whereas the activator above follows the brewing event for
/// this button.
/// </summary>
public sealed class AccelerateBrewButtonTutorialActivator()
    : EventHider<TutorialEvents>((tutorial, show) => tutorial.SetTutorialElementsActive += show);

public sealed class CloseAcceleratePotionBrewingWindowButton()
    : EventButton<GatherWeedEvents>(field => field.CloseAcceleratePotionBrewingWindow?.Invoke());

public sealed class PurchasePotionAccelerationButton()
    : EventButton<GatherWeedEvents>(field => field.PurchasePotionAccelerationButtonPressed?.Invoke());

/// <summary>
/// Raised on AdEvents rather than GatherWeedEvents, so the window has to subscribe to both.
/// </summary>
public sealed class AcceleratePotionButton() : EventButton<AdEvents>(ads => ads.AcceleratePotionButtonPressed?.Invoke());
