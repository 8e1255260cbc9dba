using Server;

namespace Tests;

/// <summary>
/// One player's life with the game, from the first start to the server's maintenance, by pressing what is to be seen. The console's commands only
/// bring about what would take days. Each area has a file with its chapters.
/// </summary>
public sealed partial class JourneyTests : IDisposable
{
    /// <summary>What no press leads to, and why.</summary>
    static readonly string[] OutOfReach =
    [
        nameof(ElementalBattleGameContext), // duels are announced as to come
        nameof(ServerCompatibilityIssue), // the server in the program is never of another version
        nameof(ShaftEventReturnMessageDialog) // only servers that invite players before their first steps are over send them back to those
    ];

    readonly Playtester player = new(playsTutorial: true) { PopUps = [Terms.UI.KeeperPresenter_KeeperGone, Terms.UI.KeeperPresenter_KeeperBack] };
    readonly Sights sights;

    public JourneyTests() => sights = new(player);

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    /// <param name="doubleClick">Seconds from one press of a double click to the next.</param>
    [Theory, InlineData("en", 0.15), InlineData("de", 0.6)]
    public void A_player_sees_all_that_there_is(string language, double doubleClick)
    {
        player.SecondPressAfter = doubleClick;
        player.Speak(language);
        LookAtTheForms();
        TakeTheFirstSteps();
        GrowUp();

        LookAtTheAccount();
        RunAnErrand();
        BuyAndPlaceAThing();
        ImproveTheCauldron();
        BrewAPotion();
        Craft();

        Gather();
        HuntAlone();
        BuyEnergy();
        HuntTogether();

        ReadTheLetters();
        MeetTheVillage();
        ClimbTheFamilyTree();

        Register();
        ChangeTheSettings();
        LinkTheMessengers();
        BuyAndWithdrawGems();
        InviteAFriend();
        RunASchool();

        CelebrateWithTheDragon();
        SpendTheLongNight();
        OpenTheRedEnvelopes();
        DigInTheShaft();
        MeetTheMaintenance();

        Assert.Equal(OutOfReach.Order(), sights.Missing);
        Assert.Empty(sights.SpilledTexts);
    }

    public void Dispose() => player.Dispose();

    void Close() => player.Press(EditKey.Escape);

    void CloseMessages()
    {
        for (player.Wait(1); player.The<GeneralMessageDialog>().Owner.IsShown; player.Wait(1)) Close();
    }

    void CloseLevelUps()
    {
        player.Wait(1);
        while (player.The<LevelCongratulationWindow>().Owner.IsShown) player.CloseLevelUpWindows();
    }

    void MoveEvent(string code, string phase)
    {
        player.Do($"phase me {code} {phase}");
        player.Wait(1.5);
    }

    void PlayVideo()
    {
        player.Wait(20, frameTime: 0.1);
        player.Press<LeaveTheatreButton>();
    }
}
