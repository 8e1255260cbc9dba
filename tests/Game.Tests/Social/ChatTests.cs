namespace Tests;

/// <summary>The chat screen, played against the server's neighbours.</summary>
public sealed class ChatTests : IDisposable
{
    readonly Playtester player = new();

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    IReadOnlyList<PublicChatMessage> Lines => player.The<PublicChatMessagesScrollView>().EntityList;

    [Theory, InlineData("en"), InlineData("de")]
    public void A_player_talks_and_is_answered_in_the_own_language(string language)
    {
        player.EnterAsGuest();
        player.Speak(language);
        EVGlobal.Events<SystemEvents>().SystemLanguageChanged!(language);
        player.Press<ChatButton>();
        Assert.Contains(Lines[0].MessageText, Enumerable.Range(1, 40).Select(number => $"{new Term($"Neighbours/Public{number:00}")}"));
        Assert.Equal(4, Lines.Count);
        Assert.False(player.Sees(Terms.Screens.ChatScreen_SchoolChatTab));

        player.Type("Hello <b>{coin}");
        player.Press(EditKey.Enter);
        Assert.Equal(("Hello <b>{coin}", Account.Id, ""), (Lines[4].MessageText, Lines[4].UserId, Input.Content));
        Assert.True(player.Sees(Term.Plain("Hello <b>{coin}")));
        Assert.True(Input.IsFocused);

        player.WaitUntil(() => Lines.Count > 5);
        var answers = Enumerable.Range(1, 18).Select(number => $"{new Term($"Neighbours/Answer{number:00}").With(Account.Name)}");
        Assert.Contains(Lines[5].MessageText, answers);
    }

    [Fact]
    public void An_unsent_line_returns_and_a_long_one_is_shown_whole()
    {
        player.EnterAsGuest();
        player.Press<ChatButton>();
        var text = string.Concat(Enumerable.Repeat("stirring to the left ", 23));
        player.Press(Input.Owner);
        player.Type(text);
        player.Press(EditKey.Enter);
        var shown = player.The<PublicChatMessagesScrollView>().entityButtonList[^1].looks;
        Assert.InRange(shown.userMessageText.Transform.Size.X, 500, 870);
        Assert.True(shown.userMessageBg.Transform.Size.Y > shown.userMessageText.Transform.Size.Y);

        for (var i = 0; i < 20; i++) _ = EVGlobal.Instance.Get<ILocalHub>().SendMessageToPublicChat($"{i}");
        Input.Set("one too many");
        player.Press<PublicSendMessageButton>();
        Assert.Equal("one too many", Input.Content);
        Assert.True(player.Sees(Terms.Screens.ChatScreen_TooFastText));
    }

    /// <summary>A refusal may arrive before the input has the focus again.</summary>
    [Fact]
    public void Enter_does_not_send_again_under_a_message()
    {
        player.EnterAsGuest();
        player.Press<ChatButton>();
        player.The<PublicSendMessageButton>().Owner.Get<Button>().Press();
        EVGlobal.Events<GlobalUIEvents>().ShowMessage("One line after the other");
        player.Wait(0.5);
        Assert.False(Input.IsFocused);
    }

    [Fact]
    public void The_support_tab_tells_where_the_log_is_and_opens_the_folder()
    {
        Uri? opened = null;
        var show = FileManager.Show;
        try
        {
            FileManager.Show = folder => (opened = folder) is not null;
            player.EnterAsGuest();
            player.Press<ChatButton>();
            player.Press(Terms.Screens.ChatScreen_SupportTab);
            Assert.True(player.Sees(Term.Plain(player.Folder)));
            player.Press(Terms.Screens.ChatScreen_LogFolderButton);
            Assert.Equal(player.Folder, opened?.LocalPath);
        }
        finally { FileManager.Show = show; }

        player.Press<ChatScreenCloseButton>();
        Assert.True(player.IsAtHome);
    }

    /// <summary>Schools push these events; the badge marks what has come since the player last looked.</summary>
    [Fact]
    public void The_school_tab_comes_with_membership_and_its_badge_marks_what_is_unseen()
    {
        player.EnterAsGuest();
        EVGlobal.Events<SchoolEvents>().SchoolMember!(true, 7);
        player.Wait(0.2);
        Push("early", seconds: 0);
        Assert.False(HasBadge); // the tab has never been opened

        player.Press<ChatButton>();
        player.Press(Terms.Screens.ChatScreen_SchoolChatTab);
        Push("while the tab is open, by a fast clock", seconds: 30);
        player.Press<ChatScreenCloseButton>();
        Assert.False(HasBadge);
        player.Wait(1);
        EVGlobal.Events<SystemEvents>().SystemLanguageChanged!("en");
        Push("later", seconds: 60);
        Assert.True(HasBadge);

        player.Press<ChatButton>(); // it opens at the tab that was open last
        player.Press<ChatScreenCloseButton>();
        Assert.False(HasBadge);

        Push("last", seconds: 90);
        EVGlobal.Events<SchoolEvents>().SchoolMember!(false, 0);
        player.Wait(0.2);
        Assert.False(HasBadge);
        player.Press<ChatButton>();
        Assert.False(player.Sees(Terms.Screens.ChatScreen_SchoolChatTab));
    }

    public void Dispose() => player.Dispose();

    bool HasBadge => player.The<NewSchoolMessageNotifier>().Owner.Active;

    InputField Input => player.The<PublicSendMessageButton>().messageInput;

    void Push(string text, double seconds)
    {
        var posted = player.The<AccountPresenter>().Owner.Scene!.Clock.UtcNow.AddSeconds(seconds);
        var line = $$"""{"UserId":9,"UserNick":"Pip","TimestampBinary":{{posted.ToBinary()}},"MessageText":"{{text}}"}""";
        player.Do($"push me OnUserPostedMessageToSchoolChat {line}");
        player.Wait(0.2);
    }
}
