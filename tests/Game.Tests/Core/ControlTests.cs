/*
 * Checks the small base classes that tie a button, a hider, a notifier or a window to one event.
 * The nested classes only name the event they use; the tests place them in a SmallScene, raise the
 * event or press the button, and look at the state of the object. The activators are told apart by
 * their class names, which SetControlInteractivity takes as text.
 */
using System.Numerics;

namespace Tests;

/// <summary>The base classes of components that raise or handle a single event.</summary>
public sealed class ControlTests
{
    static GlobalUIEvents UI => EVGlobal.Events<GlobalUIEvents>();

    [Fact]
    public void A_locked_button_comes_back_as_it_was()
    {
        using var scene = new SmallScene(Kit.Button("Buy")[new BuyActivator()], Kit.Button("Sell")[new SellActivator()]);
        var (buy, sell) = (scene.The<BuyActivator>(), scene.The<SellActivator>());
        var (buyButton, sellButton) = (buy.Owner.Get<Button>(), sell.Owner.Get<Button>());

        using (new Locked<BuyActivator>())
        {
            // Only the control with this name may change, so the sell button stays usable. Leaving
            // the using block must then unlock the buy button without a further event.
            UI.SetControlInteractivity!(nameof(BuyActivator), false);
            Assert.Equal((false, true), (buyButton.Interactable, sellButton.Interactable));
        }
        Assert.True(buyButton.Interactable);

        // A reset returns to the default and not simply to true: with false as default the button
        // stays locked after the reset and also after the account data arrive.
        sell.SetDefaultInteractivity(false);
        UI.SetControlInteractivity!(nameof(SellActivator), false);
        UI.ResetControlInteractivity!();
        Assert.False(sellButton.Interactable);
        EVGlobal.Events<SystemEvents>().AccountDataAvailable!(new());
        Assert.False(sellButton.Interactable);
    }

    [Fact]
    public void One_event_shows_and_hides_while_everything_goes_on()
    {
        // The scale of 2 shows whether hiding remembers the earlier size. The hider shrinks the
        // object to zero but leaves it active, and showing restores (2, 2, 1); the notifier
        // switches Active instead.
        var hidden = Kit.Box("Hidden").Scaled(2)[new CraftHider()];
        var badge = Kit.Badge("!")[new CraftNotifier()];
        using var scene = new SmallScene(hidden, Kit.Button("Craft")[badge]);

        UI.SetCraftButtonInterfaceActive!(false);
        Assert.Equal((Vector3.Zero, true, false), (hidden.Transform.LocalScale, hidden.Active, badge.Active));
        UI.SetCraftButtonInterfaceActive!(true);
        Assert.Equal((new Vector3(2, 2, 1), true), (hidden.Transform.LocalScale, badge.Active));
    }

    [Fact]
    public void Buttons_open_and_close_a_window_by_its_events()
    {
        using var scene = new SmallScene(
            Kit.Window("Help", WindowSize.Small)[new HelpWindow()],
            Kit.Window("Offer", WindowSize.Small)[new OfferWindow()],
            Kit.Button("Help")[new OpenHelpButton()],
            Kit.Button("Enough")[new CloseHelpButton()]);
        var window = scene.The<HelpWindow>().Owner.Get<WindowElement>();

        scene.The<OpenHelpButton>().Owner.Get<Button>().Press();
        Assert.True(window.IsVisible);
        scene.The<CloseHelpButton>().Owner.Get<Button>().Press();
        Assert.False(window.IsVisible);

        // The event carries the offer, so both its id and the open window are checked.
        EVGlobal.Events<ShopWindowEvents>().BuyStoreItem!(new() { Id = 12 });
        Assert.Equal((12, true), (scene.The<OfferWindow>().Shown, scene.The<OfferWindow>().Owner.Get<WindowElement>().IsVisible));
    }

    sealed class BuyActivator : ButtonActivationController;

    sealed class SellActivator : ButtonActivationController;

    sealed class CraftHider() : EventHider<GlobalUIEvents>((ui, show) => ui.SetCraftButtonInterfaceActive += show);

    sealed class CraftNotifier() : EventNotifier<GlobalUIEvents>((ui, show) => ui.SetCraftButtonInterfaceActive += show);

    /// <summary>
    /// With ?. a press does nothing while nobody listens to the event.
    /// </summary>
    sealed class OpenHelpButton() : EventButton<GlobalUIEvents>(ui => ui.ContextHelpButtonPressed?.Invoke());

    sealed class CloseHelpButton() : EventButton<GlobalUIEvents>(ui => ui.ContextHelpButtonAvailable?.Invoke(false));

    /// <summary>
    /// The closing event carries a bool, which is dropped here: true would close the window just as
    /// false does.
    /// </summary>
    sealed class HelpWindow() : EventWindow<GlobalUIEvents>(
        (ui, open) => ui.ContextHelpButtonPressed += open,
        (ui, close) => ui.ContextHelpButtonAvailable += _ => close());

    sealed class OfferWindow() : EventWindow<ShopWindowEvents, StoreItem>(
        (shop, open) => shop.BuyStoreItem += open, (shop, close) => shop.CloseShopWindow += close)
    {
        public long Shown { get; private set; }

        /// <summary>
        /// Takes the id from the event's argument and leaves the opening itself to the base,
        /// without which the window would not become visible.
        /// </summary>
        protected override void Open(StoreItem offer)
        {
            Shown = offer.Id;
            base.Open(offer);
        }
    }
}
