/*
 * Plays the LIXI event through its phases Announced, Active, Passive and None, and the acorn shop
 * with its purchase, exchange, withdrawal and transaction tabs. The constructor brings a guest to
 * level 6, where every test begins. Go types a phase command and waits for the screen to follow,
 * while Accept submits the withdrawal form and expects one message. The last test also calls the
 * form's checks directly, to cover many inputs without a dialog for each.
 */
using static Game.WithdrawForm;
using static RPC.GameTransactionKind;

namespace Tests;

/// <summary>The red envelopes from the announcement to the farewell, and the acorn shop.</summary>
public sealed class RedEnvelopeTests : IDisposable
{
    readonly Playtester player = new();

    public RedEnvelopeTests()
    {
        player.EnterAsGuest();
        player.ReachLevel(6);
    }

    static decimal Acorns => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Balance.Lixi;

    WithdrawLixiPanel Form => player.The<WithdrawLixiPanel>();

    /// <summary>
    /// Several balance buttons may exist in the scene, so one that is shown is enough; the event
    /// button must be shown as well.
    /// </summary>
    bool AreButtonsShown => player.The<LixiEventButton>().Owner.IsShown && player.All<LixiBalanceButton>().Any(button => button.Owner.IsShown);

    [Fact]
    public void The_envelopes_are_announced_once_bring_acorns_and_say_goodbye()
    {
        // The open map holds the announcement back until it is closed.
        player.Press<WorldMapButton>();
        Go("Announced");
        Assert.False(player.The<LixiAnnounceWindow>().Owner.IsShown);
        player.Press<WorldMapCloseButton>();
        Assert.True(player.The<LixiAnnounceWindow>().Owner.IsShown);
        player.Press<CloseLixiAnnounceWindowButton>();
        // The phase outlives the restart, but the announcement must not be repeated, and the
        // buttons stay hidden until the event is active.
        player.AfterRestart(() =>
        {
            player.EnterAsGuest();
            Assert.Equal((false, false), (player.The<LixiAnnounceWindow>().Owner.IsShown, AreButtonsShown));
            // Kept to recognise the new login: the wait below ends when the provider holds another
            // object. Checking earlier could pass before the repeated phase has arrived.
            var account = EVGlobal.Instance.Get<HomeAccountDataProvider>().Data;
            EVGlobal.Instance.Get<ILocalHub>().Reconnect(); // the server tells the phase once more
            player.WaitUntil(() => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data != account);
            player.ComeHome();
            Assert.False(player.The<LixiFinishedWindow>().Owner.IsShown);
            Go("Active");
            player.Wait(10, frameTime: 0.1);
            Assert.Equal((100, true), (Acorns, AreButtonsShown));
            Go("Passive");
            Assert.True(AreButtonsShown);

            // Opens the shop, so that the event ends while it is in use. OK on the goodbye must
            // leave neither window open.
            player.Press<LixiEventButton>();
            Go("None");
            Assert.Equal((true, false), (player.Sees(Terms.Screens.LixiFinishedWindow_MessageText), AreButtonsShown));
            player.Press<LixiFinishedWindowOkButton>();
            Assert.Equal((false, false), (player.The<LixiFinishedWindow>().Owner.IsShown, player.The<LixiShopWindow>().Owner.IsShown));
            // The end of the event takes no acorns away.
            Assert.Equal(100, Acorns);
            // The announcement is held back within one event; after None, a new one is shown
            // again.
            Go("Announced");
            Assert.True(player.The<LixiAnnounceWindow>().Owner.IsShown);
        });
    }

    [Fact]
    public void The_goodbye_waits_until_no_other_window_is_open()
    {
        Go("Active");
        player.Do("phase me WINTER Active");
        player.Wait(1);
        // No wait lies between the two endings, so both goodbyes are due together and the season's
        // must come first.
        player.Do("phase me WINTER None");
        Go("None");
        Assert.Equal((true, false), (player.The<SeasonedFinishedWindow>().Owner.IsShown, player.The<LixiFinishedWindow>().Owner.IsShown));
        player.Press<SeasonedFinishedWindowOkButton>();
        // Gives the second goodbye time to take its turn once the first has gone.
        player.Wait(1);
        Assert.Equal((false, true), (player.The<SeasonedFinishedWindow>().Owner.IsShown, player.The<LixiFinishedWindow>().Owner.IsShown));
    }

    [Fact]
    public void Acorns_are_bought_exchanged_and_withdrawn()
    {
        var log = new List<string>();
        // Attached before the first step, as the lines checked at the end are written along the
        // way.
        EVGlobal.Events<DebugLogEvents>().Write += log.Add;
        Go("Passive");
        player.Press<LixiEventButton>();
        player.Press(player.The<LixiShopPanelScrollView>().entityButtonList[2].buyButton.Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press(player.The<PracticeStore>().buyButton.Owner);
        player.Press(Terms.UI.GeneralDialogs_Ok);
        // The acorns run 900, then 900 - 100 = 800 after the exchange, then 800 - 500 = 300 after
        // the withdrawal.
        Assert.Equal((900, true), (Acorns, player.The<LixiShopPanelScrollView>().entityButtonList[0].buyButton.Interactable));

        player.Press(Terms.Screens.LixiShopWindow_ExchangeTab);
        player.Press(player.The<LixiExchangePanelScrollView>().entityButtonList[0].buyButton.Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Equal(800, Acorns);

        player.Press(Terms.Screens.LixiShopWindow_WithdrawTab);
        // Address and sum are both missing, and the address is reported first. Once it is filled
        // in, the same button complains about the sum.
        Accept(Terms.UI.CPTWithdrawWindow_EmptyAddressError);
        player.Press<PracticeAddressButton>();
        Accept(Terms.UI.CPTWithdrawWindow_ZeroSumError);
        Form.lixiAmountInput.Set("500");
        player.Press<WithdrawLixiAcceptButton>();
        player.Press(Terms.UI.GeneralDialogs_No); // a guest is asked to register
        // Registers the player in the world itself; the form keeps its input, so the next press
        // goes through.
        player.Change(world => (world.Players[0].Data.Guest, world.Players[0].Data.EmailConfirmed) = (false, true));
        Accept(Terms.Screens.LixiShopWindow_WithdrawnText);
        Assert.Equal(300, Acorns);
        player.Press<WithdrawLixiAcceptButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes); // not enough is left, and the shop has more
        Assert.True(player.The<LixiShopPanelScrollView>().Owner.IsShown);

        player.Press(Terms.Screens.LixiShopWindow_TransactionsTab);
        // The newest line comes first. The exchange leaves two lines, one for each currency, and
        // the purchase made at the start is fourth. Take(4) ignores anything older.
        Assert.Equal(
            [LixiWithdrawal, PremiumFromLixiCurrencyExchange, LixiToPremiumCurrencyExchange, LixiExternal],
            player.The<LixiTransactionPanel>().transactionPanelScrollView.EntityList.Take(4).Select(line => line.Kind));
        player.Press<LixiShopWindowCloseButton>();
        Assert.False(player.The<LixiShopWindow>().Owner.IsShown);

        // The shops share code, but the log tells them apart.
        Assert.Contains(log, line => line.StartsWith("[LixiShopPanelScrollView.OnBuyLixiShopItem] Attempting to buy premium shop item "));
        Assert.Contains("[WithdrawLixiPanel.IndicateLixiSumCorrect] Sum correct: True", log);
    }

    [Fact]
    public void Amounts_are_read_without_group_marks_and_a_wrong_field_turns_red_after_a_moment()
    {
        Go("Active");
        // The second number is for acorns. The sums below need a balance of at least 5010 and less
        // than 6000.
        player.Do("festive me 0 5010");
        player.Press<LixiBalanceButton>();
        player.Press(Terms.Screens.LixiShopWindow_WithdrawTab);
        Form.addressInput.Set("O0O");
        // The frame is still plain after 1.5 and red after 2.5, so the delay must lie between the
        // two.
        player.Wait(1.5);
        Assert.False(Form.addressFrame.IsWrong);
        player.Wait(1);
        Assert.True(Form.addressFrame.IsWrong);
        (string, AddressCheckResult)[] addresses =
        [
            ("", AddressCheckResult.Empty), (PracticeAddressButton.AddressOf(21), AddressCheckResult.Ok),
            (PracticeAddressButton.AddressOf(20), AddressCheckResult.Invalid), (PracticeAddressButton.AddressOf(22), AddressCheckResult.Invalid)
        ];
        // Of the values 20, 21 and 22 only 21 passes, which covers both sides of the accepted one.
        // An empty address has its own result, so that it can be told from a wrong one.
        foreach (var (address, result) in addresses) Assert.Equal(result, Form.CheckAddress(address));

        (string, SumCheckResult)[] sums =
        [
            ("500.5", SumCheckResult.Zero), ("500,5", SumCheckResult.Ok), ("499,99", SumCheckResult.BelowThreshold), ("-500", SumCheckResult.Zero),
            ("5010", SumCheckResult.Ok), ("6000", SumCheckResult.OverBalance), (new('9', 40), SumCheckResult.Zero)
        ];
        // German writes a decimal comma and groups with dots, so this must come before the sums.
        // "500.5" would turn into 5005 if group marks were skipped; it counts as unreadable
        // instead. "500,5" passes and "499,99" falls just short. Forty nines exceed the range of
        // decimal and must give Zero, not an exception.
        player.Speak("de");
        foreach (var (text, result) in sums) Assert.Equal(result, Form.CheckLixiSum(text));

        EVGlobal.Instance.Get<HomeAccountDataProvider>().Change(account => account.Balance.Premium = -1);
        Assert.Equal(SumCheckResult.Ok, Form.CheckLixiSum("5010")); // a debt in gems leaves the acorns to the player
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Takes the phase name as the command spells it; the wait lets the windows and buttons react
    /// before they are checked.
    /// </summary>
    void Go(string phase)
    {
        player.Do($"phase me LIXI {phase}");
        player.Wait(1);
    }

    /// <summary>
    /// The withdraw tab must be open. The message is closed again, so calls can follow each other
    /// on the same form.
    /// </summary>
    void Accept(Term message)
    {
        player.Press<WithdrawLixiAcceptButton>();
        Assert.True(player.Sees(message));
        player.Press(Terms.UI.GeneralDialogs_Ok);
    }
}
