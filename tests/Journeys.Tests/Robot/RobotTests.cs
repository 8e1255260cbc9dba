/*
 * Takes a new guest from the first coin to a rare cauldron by letting three robots share one
 * player. A round visits the village, does missions, brews in the field and spends the gains at
 * home, and it checks the account between these stages so that a mismatch shows close to its
 * cause. The story runs on through a change of language and a restart, after which granted goods
 * shorten the way to the last upgrade.
 */
using Server;

namespace Tests;

/// <summary>Plays the whole game from a new account, with the mouse only.</summary>
public sealed class RobotTests : IDisposable
{
    const byte Cauldron = 1, Hat = 3, Wand = 4;

    readonly Playtester player = new() { PopUps = [Terms.UI.KeeperPresenter_KeeperGone, Terms.UI.KeeperPresenter_KeeperBack] };
    readonly FieldRobot fieldRobot;
    readonly HomeRobot homeRobot;
    readonly VillageRobot villageRobot;

    public RobotTests()
    {
        // The order matters: the home robot is given the field robot, and the village robot the
        // home robot.
        fieldRobot = new(player);
        homeRobot = new(player, fieldRobot);
        villageRobot = new(player, homeRobot);
        player.EnterAsGuest();
        player.Change(world => // the mine shaft would announce itself in front of any window
            world.Players[0].Calendar.Events["SHAFT"] = new(1, EventPhase.None, 0, DateTimeOffset.MaxValue));
        player.PressesTwice = true;
    }

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    [Fact]
    public void From_the_first_coin_to_a_rare_cauldron()
    {
        homeRobot.TryToBuyTooExpensiveItem();
        homeRobot.Craft(Hat, Terms.UI.CraftPanel_InsufficientItemMaterials);
        homeRobot.AssertAccountIsConsistent();
        while (Account.Level < 2) PlayRound(minutes: 4);

        // The later steps name their texts through Terms rather than as words, so the same robots
        // go on in the other language.
        player.Speak("de");
        fieldRobot.FillPotionStorage();
        fieldRobot.GoHome();
        homeRobot.AssertAccountIsConsistent();
        homeRobot.ApplyPotion();
        homeRobot.TryToBuyTooExpensiveItem();
        PlayRound(minutes: 4);

        fieldRobot.Play(minutes: 1);
        player.AfterRestart(secondsLater: 3600, steps: () =>
        {
            player.EnterAsGuest();
            homeRobot.AssertAccountIsConsistent();
            PlayRound(minutes: 4);

            // Skips some days of play by granting what they would earn.
            player.Do($"give {Account.Id} 3000 0 2400");
            // The amount repeats the first number of the grant above, so the two must change
            // together.
            homeRobot.Receive(3000);
            foreach (var (kind, amount) in new[] { (2, 20), (3, 5), (5, 16) }) player.Do($"supply {Account.Id} {kind} {amount}");
            // The window comes some time after the grant. It has to be closed before the robot can
            // go on to craft.
            player.WaitUntil(() => player.The<LevelCongratulationWindow>().Owner.IsShown);
            player.Wait(1);
            player.CloseLevelUpWindows();
            homeRobot.AssertAccountIsConsistent();

            homeRobot.Craft(Cauldron, Terms.UI.CraftPanel_ItemCraftedMessage);
            // Relies on the crafting just done: without a cauldron in the storeroom, Find gives
            // null.
            homeRobot.PutIntoRoom(Account.StoreroomItems.Find(item => item.Class == Cauldron)!);
            homeRobot.AssertAccountIsConsistent();
            homeRobot.BuyExtension(Cauldron);
            homeRobot.ApplyModifier(Wand);
            while (homeRobot.Furnish()) homeRobot.AssertAccountIsConsistent();
            homeRobot.Improve(Cauldron);
            PlayRound(minutes: 4);
            // Looks in the lounge, because the cauldron was moved there from the storeroom before
            // its upgrades.
            Assert.Equal(ItemType.Rare, Account.LoungeItems.Find(item => item.Class == Cauldron)!.Type);
        });
    }

    /// <summary>One round of letters, talk, missions, brewing, shopping and upgrades.</summary>
    void PlayRound(double minutes)
    {
        // Brewing comes before furnishing and improving, so what the field brings in can be spent
        // in the same round.
        villageRobot.Visit();
        homeRobot.AssertAccountIsConsistent();
        homeRobot.DoMissions();
        homeRobot.AssertAccountIsConsistent();
        fieldRobot.Play(minutes);
        fieldRobot.GoHome();
        homeRobot.AssertAccountIsConsistent();
        homeRobot.Furnish();
        homeRobot.AssertAccountIsConsistent();
        homeRobot.Improve(Cauldron);
        homeRobot.Improve(Wand);
        // Ends the round with a check that no visible button is left disabled.
        Assert.DoesNotContain(player.All<Button>(), button => button.Owner.IsShown && !button.Interactable);
    }

    public void Dispose() => player.Dispose();
}
