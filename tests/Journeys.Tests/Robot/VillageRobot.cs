/*
 * Takes a player who is at home through the mailbox, the chat, the village's windows and a
 * neighbour's home. Visit runs the four parts in a fixed order, and each closes the windows it has
 * opened, so that the next finds its first button. The mail's gain is reported to the HomeRobot,
 * which keeps account of the money.
 */
namespace Tests;

/// <summary>Empties the mailbox, talks in the chat and visits the strongest neighbour.</summary>
sealed class VillageRobot(Playtester player, HomeRobot homeRobot)
{
    IReadOnlyList<PublicChatMessage> Lines => player.The<PublicChatMessagesScrollView>().EntityList;

    public void Visit()
    {
        EmptyMailbox();
        Talk();
        LookAround();
        VisitStrongest();
    }

    void EmptyMailbox()
    {
        player.Press<PostSystemButton>();
        // A list of the letters themselves, so that the wait below sees them become read.
        var letters = player.The<PostSystemMessagesScrollView>().EntityList.Select(letter => letter.body!).ToList();
        // Summed before collecting, while unread letters can still be told from read ones. A prize
        // without a balance gain counts as 0.
        homeRobot.Receive(letters.Where(letter => !letter.IsRead).SelectMany(letter => letter.Prizes).Sum(prize => prize.BalanceGain?.Ingame ?? 0));
        if (player.The<MessagePrizeTotalWindowOpenButton>().Owner.IsShown)
        {
            player.Press<MessagePrizeTotalWindowOpenButton>();
            player.Press<PostSystemCollectAllButton>();
        }
        player.WaitUntil(() => letters.TrueForAll(letter => letter.IsRead));
        player.Press<PostSystemWindowCloseButton>();
    }

    /// <summary>Says something and waits for a neighbour's answer.</summary>
    void Talk()
    {
        player.Press<ChatButton>();
        player.The<PublicSendMessageButton>().messageInput.Set("Good evening!");
        player.Press<PublicSendMessageButton>();
        var own = Lines[^1];
        // The answer is recognized by the last line no longer being the player's own.
        player.WaitUntil(() => Lines[^1] != own);
        player.Press<ChatScreenCloseButton>();
    }

    void LookAround()
    {
        player.Press<VillageButton>();
        player.Press<ReferralsButton>();
        player.Press(Terms.Screens.ReferralsWindow_Level2Label);
        player.Press<ReferralsWindowCloseButton>();
        player.Press<WallOfLegendsButton>();
        player.Press(player.The<LegendsWallScrollView>().entityButtonList[3].Owner);
        player.Press<CloseWallOfLegendsWindowButton>();
    }

    void VisitStrongest()
    {
        player.Press<RatingButton>();
        // Several rating screens may exist at once, so the one that is shown is picked. Its first
        // entry is the strongest player.
        player.Press(player.All<RatingScreen>().First(screen => screen.Owner.IsShown).ratingEntries[0].button!.Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.PressOnce(player.The<SeekKeeperButton>().Owner); // each press is answered with a message
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Press<AlienCloseButton>();
        player.Press<CloseRatingScreenButton>();
    }
}
