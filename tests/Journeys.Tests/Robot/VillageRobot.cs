namespace Tests;

/// <summary>Empties the mailbox and talks in the chat.</summary>
sealed class VillageRobot(Playtester player, HomeRobot homeRobot)
{
    IReadOnlyList<PublicChatMessage> Lines => player.The<PublicChatMessagesScrollView>().EntityList;

    public void Visit()
    {
        EmptyMailbox();
        Talk();
    }

    void EmptyMailbox()
    {
        player.Press<PostSystemButton>();
        var letters = player.The<PostSystemMessagesScrollView>().EntityList.Select(letter => letter.body!).ToList();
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
        player.WaitUntil(() => Lines[^1] != own);
        player.Press<ChatScreenCloseButton>();
    }
}
