namespace Tests;

public sealed partial class JourneyTests
{
    const string Email = "fennel@example.org", Password = "third bubble 3";

    /// <summary>A guest becomes a registered player, and logs in again.</summary>
    void Register()
    {
        OpenSettings(Terms.Screens.SettingsWindow_PersonalTab);
        player.Press<ChangeGuestCredentialsButton>();
        player.Fill("Fennel", Email, Password, Password);
        player.Press(EditKey.Enter);
        player.Press(EditKey.Enter); // "Yes"
        player.WaitUntil(() => player.Sees(Terms.Screens.GuestRegistrationWindow_DoneText.With(Email)));
        player.Wait(1);
        Close();
        player.The<AuthorizationPresenter>().passwordField.Focus();
        player.Type(Password);
        player.Press(EditKey.Enter);
        player.ComeHome();
        player.Do($"confirm {Email}");
        CloseMessages();
    }

    void ChangeTheSettings()
    {
        OpenSettings(Terms.Screens.SettingsWindow_GeneralTab);
        player.Press(Terms.Screens.SettingsWindow_PromocodeTab);
        player.Press(Terms.Screens.SettingsWindow_PersonalTab);
        player.Press<PersonalSettingsButton>();
        LookAt<NewNickname>();
        LookAt<NewEmail>();
        LookAt<NewPassword>();
        Close();

        void LookAt<TDialog>() where TDialog : CredentialsChangeDialog
        {
            if (!player.All<SettingsDialogButton<TDialog>>().Any(button => button.Owner.IsShown)) player.Press<PersonalSettingsButton>();
            player.Press<SettingsDialogButton<TDialog>>();
            player.Press(player.The<TDialog>().Owner.All<CloseUIElement>().First().Owner);
        }
    }

    void LinkTheMessengers()
    {
        var show = Browser.Show;
        Browser.Show = _ => true;
        try
        {
            OpenSettings(Terms.Screens.SettingsWindow_SocialTab);
            player.Press(player.The<MessengerScrollView>().entityButtonList[0].linkMessengerButton.Owner);
            player.Press(player.The<MessengerScrollView>().entityButtonList[1].linkMessengerButton.Owner);
            player.Wait(25, frameTime: 0.1);
            player.Press<SettingsWindowCloseButton>();
            player.Wait(2);
            player.Press<ClaimBotRewardButton>();
            while (player.The<BotRewardWindow>().Owner.IsShown) player.Press(Terms.Screens.BotRewardWindow_OkButton);
            player.Press<SettingsWindowButton>();
            player.Press(Terms.Screens.MessengerApproveDialog_YesButton);
            player.Press<SettingsWindowCloseButton>();
        }
        finally { Browser.Show = show; }
    }

    void BuyAndWithdrawGems()
    {
        player.Press<PremiumBalanceButton>();
        player.Press(player.The<PremiumShopPanelScrollView>().entityButtonList[0].buyButton.Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press(player.The<PracticeStore>().buyButton.Owner);
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Press(Terms.Screens.PremiumShopWindow_WithdrawTab);
        player.Press(player.The<WithdrawPremiumPanelScrollView>().entityButtonList[0].buyButton.Owner);
        player.Press<PracticeAddressButton>();
        player.The<VadazareWithdrawWindow>().premiumInput.Set("120");
        player.Wait(0.5);
        player.Press<VadazareWithdrawWindowAcceptButton>();
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Press(Terms.Screens.PremiumShopWindow_TransactionsTab);
        Close();
        player.Wait(70, frameTime: 0.1);
        while (player.The<VadazarePurchaseWindow>().Owner.IsShown) player.Press<OkVadazarePurchaseButton>();
    }

    /// <summary>The last thing to see: it stays until the server is back.</summary>
    void MeetTheMaintenance()
    {
        player.Do("push me OnMaintenance");
        player.Wait(1);
    }

    void OpenSettings(Term tab)
    {
        player.Press<SettingsWindowButton>();
        player.Press(tab);
    }
}
