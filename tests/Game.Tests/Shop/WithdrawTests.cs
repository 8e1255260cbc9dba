using static Game.WithdrawForm;
using static RPC.GameTransactionKind;

namespace Tests;

/// <summary>Withdrawing gems to the practice wallet, and the deliveries of its shop.</summary>
public sealed class WithdrawTests : IDisposable
{
    readonly CallCutter cutter = new();
    readonly Playtester player;

    public WithdrawTests()
    {
        player = new(hasProxy: true, cutter);
        player.EnterAsGuest();
        player.Do("give me 0 190 0");
    }

    static double Gems => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Balance.Premium;

    VadazareWithdrawWindow Form => player.The<VadazareWithdrawWindow>();

    [Theory, InlineData("en"), InlineData("de")]
    public void Gems_go_to_the_practice_wallet_and_its_shop_sends_three_things(string language)
    {
        player.Speak(language);
        Register();
        OpenForm();
        Accept(Terms.UI.CPTWithdrawWindow_EmptyAddressError);
        player.Press<PracticeAddressButton>();
        Accept(Terms.UI.CPTWithdrawWindow_ZeroSumError);
        Form.premiumInput.Set("20");
        player.Press<VadazareWithdrawWindowAcceptButton>();
        Assert.True(player.Sees($"{Terms.UI.CPTWithdrawWindow_ThresholdLabel}\n{{gem}} 21"));
        player.Press(Terms.UI.GeneralDialogs_Ok);

        Form.premiumInput.Set("120");
        player.Wait(0.5);
        Assert.Equal(language == "de" ? "3,84" : "3.84", Form.cptInput.Content);
        Accept(Terms.UI.WithdrawalResult_Ok);
        Assert.Equal((80, false), (Gems, Form.Owner.IsShown));
        player.Press(Terms.Screens.PremiumShopWindow_TransactionsTab);
        Assert.Equal(WithdrawalPending, player.The<TransactionPanel>().transactionPanelScrollView.EntityList[0].Kind);

        player.Press(EditKey.Escape);
        player.Wait(64, frameTime: 0.1);
        Term[] parts =
        [
            Terms.Screens.VadazarePurchaseWindow_CoinsText,
            Terms.Screens.VadazarePurchaseWindow_ItemsText,
            Terms.Screens.VadazarePurchaseWindow_TicketText
        ];
        foreach (var part in parts)
        {
            Assert.True(player.Sees(part));
            player.Press<OkVadazarePurchaseButton>();
        }
        Assert.False(player.The<VadazarePurchaseWindow>().Owner.IsShown);
        player.Press<PremiumBalanceButton>();
        player.Press(Terms.Screens.PremiumShopWindow_TransactionsTab);
        Assert.Equal(WithdrawalDone, player.The<TransactionPanel>().transactionPanelScrollView.EntityList[0].Kind);

        player.Press(Terms.Screens.PremiumShopWindow_WithdrawTab);
        player.Press(player.The<WithdrawPremiumPanelScrollView>().entityButtonList[0].buyButton.Owner);
        player.Type("50");
        Assert.Equal("50", Form.premiumInput.Content); // and not 12050
    }

    [Fact]
    public void A_guest_is_invited_to_register()
    {
        OpenForm();
        Assert.False(Form.Owner.IsShown);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.True(player.The<GuestRegistrationWindow>().Owner.IsShown);
    }

    [Fact]
    public void A_network_that_is_not_served_says_so()
    {
        player.Press<PremiumBalanceButton>();
        player.Press(Terms.Screens.PremiumShopWindow_WithdrawTab);
        var closed = player.The<WithdrawPremiumPanelScrollView>().entityButtonList[1];
        player.Press(closed.buyButton.Owner);
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.True(player.Sees(Terms.UI.PremiumShopWindow_UnusedExternalBlockchain));
        Assert.False(Form.Owner.IsShown);
    }

    [Theory, InlineData(Lost.Call, 200), InlineData(Lost.Replies, 100)]
    public void A_lost_answer_is_no_success(Lost lost, double gemsLeft)
    {
        Register();
        OpenForm();
        player.Press<PracticeAddressButton>();
        Form.premiumInput.Set("100");
        player.Wait(0.5);
        cutter.CutAt(nameof(IServer.WithdrawPremiumToCpt), lost, player.Proxy);
        player.Press<VadazareWithdrawWindowAcceptButton>();
        player.WaitUntil(() => cutter.IsDone);
        player.Proxy.SetState(FaultyProxy.State.Good);
        player.Wait(20, frameTime: 0.1);

        Assert.Equal((gemsLeft, true), (Gems, Form.Owner.IsShown));
        Assert.True(player.Sees(Terms.Screens.VadazareWithdrawWindow_NoAnswerText));
    }

    [Fact]
    public void A_wrong_field_turns_red_after_a_moment()
    {
        Register();
        OpenForm();
        Form.premiumInput.Set("200,5"); // in English no number
        Form.addressInput.Set("O0O");
        player.Wait(1.5);
        Assert.Equal((false, false), Red());
        Form.addressInput.Set(PracticeAddressButton.AddressOf(25));
        player.Wait(1.5);
        Assert.Equal((true, false), Red());
        Assert.Equal(
            (SumCheckResult.Ok, SumCheckResult.OverBalance, SumCheckResult.Zero),
            (Form.CheckPremiumSum("200"), Form.CheckPremiumSum("200.01"), Form.CheckPremiumSum("-")));

        (bool, bool) Red() => (Form.premiumFrame.IsWrong, Form.addressFrame.IsWrong);
    }

    /// <summary>Each delivery names the parts that it brings: coins, an item, a ticket.</summary>
    [Fact]
    public void Deliveries_are_shown_one_after_the_other_to_their_owner_at_home()
    {
        var window = player.The<VadazarePurchaseWindow>();
        player.Press<WorldMapButton>();
        Deliver(new());
        Deliver(new() { BalanceGain = new() { Ingame = 5 }, PrizePartyTicket = true });
        Deliver(new() { Item = new() { Class = 1, Kind = 1 } });
        player.Wait(3);
        Assert.False(window.Owner.IsShown);

        player.Press<WorldMapCloseButton>();
        player.Wait(3);
        Assert.Equal(0, window.parts.Open);
        player.Press<OkVadazarePurchaseButton>();
        Assert.Equal(2, window.parts.Open);

        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(LogoutScreenGameContext), 0);
        player.Wait(4);
        Assert.False(window.Owner.IsShown);
        player.EnterAsGuest();
        player.Wait(3);
        foreach (var part in (int[])[0, 2, 1])
        {
            Assert.Equal((true, part), (window.Owner.IsShown, window.parts.Open));
            player.Press<OkVadazarePurchaseButton>();
            player.Wait(3);
        }
        Assert.False(window.Owner.IsShown);
    }

    [Fact]
    public void A_thing_in_the_chest_cannot_be_withdrawn_yet()
    {
        player.Do("send me 4 0 2");
        player.Press<StoreroomWindowButton>();
        player.Press<WithdrawItemButton>();
        Assert.True(player.Sees(Terms.Screens.WithdrawDialog_MessageText));
        Assert.True(player.Sees(new Term("Entities/ItemKindLK_04_0_00002")));
    }

    public void Dispose() => player.Dispose();

    static void Deliver(VadazarePurchase purchase) => EVGlobal.Events<TestButtonEvents>().TestEventVadazarePurchase!(purchase);

    /// <summary>Makes the guest a registered player with a confirmed e-mail address.</summary>
    void Register()
    {
        player.Change(world => (world.Players[0].Data.Guest, world.Players[0].Data.EmailConfirmed) = (false, true));
        EVGlobal.Instance.Get<HomeAccountDataProvider>().Change(account => account.Guest = false);
    }

    void OpenForm()
    {
        player.Press<PremiumBalanceButton>();
        player.Press(Terms.Screens.PremiumShopWindow_WithdrawTab);
        player.Press(player.The<WithdrawPremiumPanelScrollView>().entityButtonList[0].buyButton.Owner);
    }

    void Accept(Term message)
    {
        player.Press<VadazareWithdrawWindowAcceptButton>();
        Assert.True(player.Sees(message));
        player.Press(Terms.UI.GeneralDialogs_Ok);
    }
}
