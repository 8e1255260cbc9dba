namespace Tests;

public sealed class ChatTests : ServerTest
{
    const string Cook = "\U0001F469\u200D\U0001F373";

    [Fact]
    public void A_long_message_is_cut_between_whole_characters_and_none_is_unbounded()
    {
        game.RegisterGuest(hub);
        var accents = new string('\u0301', 600);
        for (var letters = 495; letters <= 500; letters++) game.Wait(hub.SendMessageToPublicChat(Letters(letters) + Cook));
        game.Wait(hub.SendMessageToPublicChat($"Tea{accents}"));
        game.Wait(hub.SendMessageToPublicChat($"a{accents}"));

        Assert.Equal(
            [Letters(495) + Cook, .. Enumerable.Range(496, 5).Select(Letters), "Te"],
            game.Wait(hub.GetLastPublicChatMessages()).Select(line => line.MessageText));

        static string Letters(int count) => new('a', count);
    }
}
