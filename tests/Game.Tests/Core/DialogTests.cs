/*
 * Opens message and question dialogs through the global interface events and answers them as a
 * player would, by button or by key. Playtester runs the game and waits half a second after an
 * opening before it looks or presses. Where order matters, callbacks and the closing sound write
 * into one list, heard, whose sequence is then compared.
 */
using static Game.GlobalUIEvents;

namespace Tests;

public sealed class DialogTests : IDisposable
{
    readonly Playtester player = new();

    static GlobalUIEvents Interface => EVGlobal.Events<GlobalUIEvents>();
    static SFXSplitterEvents Sounds => EVGlobal.Events<SFXSplitterEvents>();

    [Fact]
    public void Every_message_waits_until_the_one_before_is_confirmed()
    {
        List<string> heard = [];
        Sounds.UIElementClosed += () => heard.Add("sound");
        Interface.OpenGeneralMessageDialog!("First", null, () => heard.Add("first"));
        // This callback opens "Fourth" while "Third" is already waiting, so it must line up behind
        // it.
        Interface.OpenGeneralMessageDialog!("Second", null, () => Interface.OpenGeneralMessageDialog!("Fourth", null, null));
        Interface.OpenGeneralMessageDialog!("Third", null, null);
        player.Wait(0.5);

        foreach (var message in (string[])["First", "Second", "Third", "Fourth"])
        {
            Assert.True(player.Sees(message), message);
            player.Press(Terms.UI.GeneralDialogs_Ok);
        }
        Assert.False(player.Sees(Terms.UI.GeneralDialogs_Ok));
        // The sound comes before the callback of the message. The later three add only their
        // sound, as their callbacks write nothing to the list.
        Assert.Equal(["sound", "first", "sound", "sound", "sound"], heard);
    }

    [Fact]
    public void The_dialog_grows_with_a_long_message()
    {
        var dialog = player.The<GeneralMessageDialog>();
        // These 540 characters wrap at a width of 640, so the text can only grow in height. The
        // dialog must keep 200 to 300 units around it.
        Interface.ShowMessage(string.Concat(Enumerable.Repeat("The soup is late. ", 30)));
        player.Wait(0.5);
        var text = dialog.messageControlBlock.Owner.All<Text>()[0].Transform.Size;
        Assert.Equal(640, text.X);
        Assert.InRange(dialog.Transform.Size.Y - text.Y, 200, 300);
    }

    [Fact]
    public void Enter_confirms_a_message()
    {
        Interface.OpenGeneralMessageDialog!("Soup!", null, null);
        player.Wait(0.5);
        player.Press(EditKey.Enter);
        Assert.False(player.Sees("Soup!"));
    }

    [Fact]
    public void Only_yes_to_the_last_question_calls_back()
    {
        List<string> heard = [];
        Sounds.UIElementClosed += () => heard.Add("sound");
        Ask(GeneralYesNoDialogType.YesNo, "Soup?");
        player.Press(Terms.UI.GeneralDialogs_No);
        Ask(GeneralYesNoDialogType.YesNo, "Tea?");
        // "Cake?" takes the place of the unanswered "Tea?", which leaves neither a sound nor a
        // call. For a question the callback comes before the sound, the reverse of a message.
        Ask(GeneralYesNoDialogType.OkCancel, "Cake?");
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.Equal(["sound", "Cake?", "sound"], heard);

        // A type outside the enum's known values opens no dialog, since it would have no buttons
        // to close it.
        Ask((GeneralYesNoDialogType)7, "A question without answers?");
        Assert.False(player.Sees("A question without answers?"));

        void Ask(GeneralYesNoDialogType type, string question)
        {
            Interface.OpenGeneralYesNoDialog!(type, question, null, () => heard.Add(question));
            player.Wait(0.5);
        }
    }

    /// <summary>
    /// Each row fills one currency only, so the sign shown proves which argument it came from.
    /// Thousands are parted by a no-break space.
    /// </summary>
    [Theory]
    [InlineData(120, 0, 0, 0, "Buy this polish for {gem} 120?", "Diese Politur kaufen für {gem} 120?")]
    [InlineData(0, 1200, 0, 0, "Buy this polish for {coin} 1\u00a0200?", "Diese Politur kaufen für {coin} 1\u00a0200?")]
    [InlineData(0, 0, 34, 0, "Buy this polish for {moon} 34?", "Diese Politur kaufen für {moon} 34?")]
    [InlineData(0, 0, 0, 5, "Buy this polish for {acorn} 5?", "Diese Politur kaufen für {acorn} 5?")]
    public void A_question_shows_its_price_in_every_currency_and_follows_the_language(
        double gems, double coins, double moons, int acorns, string english, string german)
    {
        var price = new MultiCurrency(gems, coins, moons, acorns);
        player.Speak("en");
        Interface.OpenGeneralYesNoDialog!(
            GeneralYesNoDialogType.YesNo, Terms.UI.ShopModifier_BuyStoreItemModifierMessage.With(price.ControlFormat()), null, null);
        player.Wait(0.5);
        Assert.True(player.Sees(english));
        // The dialog stays open during the switch, so its text must be kept as a term and not as
        // finished words.
        player.Speak("de");
        Assert.True(player.Sees(german));
    }

    public void Dispose() => player.Dispose();
}
