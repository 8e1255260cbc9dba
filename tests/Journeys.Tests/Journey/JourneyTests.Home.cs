using Server;

namespace Tests;

public sealed partial class JourneyTests
{
    const byte Cauldron = 1;

    void LookAtTheForms()
    {
        player.ComeToStartMenu();
        player.Press<SwitchToRegistrationButton>();
        player.Press<BackToStartMenuButton>();
        player.Press<SwitchToAuthorizationButton>();
        player.Press<BackToStartMenuButton>();
    }

    void TakeTheFirstSteps()
    {
        player.EnterAsGuest();
        new TutorialRobot(player).PlayToTheEnd();
    }

    /// <summary>Some weeks later. The timed events wait for their chapters.</summary>
    void GrowUp()
    {
        player.Change(world =>
        {
            foreach (var code in (string[])["SHAFT", "WINTER", "LIXI"])
                world.Players[0].Calendar.Events[code] = new(1, EventPhase.None, 0, DateTimeOffset.MaxValue);
        });
        player.Do("level me 8");
        player.Do("give me 20000 900 0");
        CloseLevelUps();
    }

    void LookAtTheAccount()
    {
        player.Press<HomeStarButton>();
        player.Press<AccountInfoCloseButton>();
    }

    void RunAnErrand()
    {
        player.Press<MissionButton>();
        player.Press(player.All<MissionEntry>().First(entry => entry.acceptButton.Owner.IsShown).acceptButton.Owner);
        player.Press<CloseMissionWindowButton>();
    }

    void BuyAndPlaceAThing()
    {
        player.Press<ShopWindowButton>();
        player.Press<ShopItemPurchaseButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press(player.The<ShopWindow>().Owner.Find(Terms.Screens.ShopWindow_ModifiersTab.Name)!);
        player.Press<ShopModifierPurchaseButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press<ShopWindowCloseButton>();

        player.Press<StoreroomWindowButton>();
        player.Press<MoveToLoungeButton>();
        player.Do("send me 4 0 2");
        player.Wait(0.5);
        player.Press(player.The<StoreroomItemsPanelScrollView>().entityButtonList[0].Owner);
        player.Press<WithdrawItemButton>();
        Close();
        Close();
    }

    void ImproveTheCauldron()
    {
        player.Press(player.The<AccountPresenter>().Owner.All<WorldItemEntityInstance>()
            .Find(item => item.GetPresenterElement<Item>()?.Class == Cauldron)!.Owner);
        player.Press<ItemLevelUpgradeActivator>();
        player.Press(Terms.Screens.ItemManipulationWindow_EnchantmentTab);
        player.Press<ItemEnchantmentButtonActivator>();
        player.Press(Terms.Screens.ItemManipulationWindow_ExtensionsTab);
        player.Press<ItemManipulationWindowCloseButton>();
    }

    void BrewAPotion()
    {
        player.Press<GatherWeedsButton>();
        player.Press<UnlockWeedPadButton>();
        player.Press<PurchaseWeedPadButton>();
        for (var weeds = 0; weeds < 10; weeds++)
        {
            while (!player.The<GameField>().Cells.Exists(cell => cell.WeedReady)) player.Wait(1, frameTime: 0.25);
            player.DragTo(player.The<CauldronDropField>().Owner,
                player.The<GameField>().Cells.Find(cell => cell.WeedReady)!.WeedInstance!.uiWeedPresentation.Owner);
        }
        player.Press<BrewButton>();
        player.Press<AccelerateBrewButton>();
        player.Press<PurchasePotionAccelerationButton>();
        player.Press<TemporaryPotionButton>();
        player.Press<StorePotionButton>();
        player.Press<MinigameCloseButton>();
        player.Press<WorldMapCloseButton>();

        player.Press<ModifiersButton>();
        player.Press<PotionsButton>();
        player.Press(player.The<PotionPanelScrollView>().entityButtonList[0].Owner);
        player.Press<SellStoredPotionButton>();
        player.Press<PotionsButton>();
    }

    void Craft()
    {
        player.Press<OpenCraftButton>();
        player.Press<CloseCraftButton>();
    }
}
