namespace Tests;

using static Terms.Screens;

/// <summary>The three messages that introduce the school, each once.</summary>
public sealed class SchoolHelpTests : IDisposable
{
    readonly Playtester player = new() { HearsSchoolHelp = true };

    public SchoolHelpTests() => player.EnterAsGuest();

    public void Dispose() => player.Dispose();

    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();

    bool IsInSchool => player.The<GameContextSelector>().CurrentContextName == nameof(SchoolGameContext);

    bool IsSpeaking => player.The<TutorialInterface>().Owner.IsShown;

    [Fact]
    public void The_school_is_announced_then_explained_and_its_members_hear_what_to_do()
    {
        player.Press<OpenSchoolScreenButton>(); // no school before level 2
        Assert.Equal((true, false), (IsInSchool, IsSpeaking));
        player.Press<CloseRatingScreenButton>();

        player.ReachLevel(3);
        player.PressesTwice = true;
        player.Press<OpenSchoolScreenButton>();
        player.PressesTwice = false;
        Assert.Equal((false, true), (IsInSchool, Says("existence")));
        player.Press(TutorialDialog_ForthButton);
        Assert.Equal((true, true), (IsInSchool, Says("joining")));
        player.Press(TutorialDialog_ForthButton);
        Assert.False(IsSpeaking);

        player.Press<CloseRatingScreenButton>();
        player.Press<GatherWeedsButton>();
        player.Ask(Hub.JoinSchool(204));
        player.Wait(1);
        Assert.False(IsSpeaking); // not in the middle of something else
        player.Press<MinigameCloseButton>();
        player.Press<WorldMapCloseButton>();
        player.Press<OpenSchoolScreenButton>();
        Assert.Equal((true, true), (IsInSchool, Says("instructions")));
        player.Press(TutorialDialog_ForthButton);

        player.AfterRestart(() =>
        {
            player.ComeHome();
            player.Press<OpenSchoolScreenButton>();
            Assert.Equal((true, false), (IsInSchool, IsSpeaking));
        });
    }

    [Fact]
    public void A_message_that_was_not_shown_is_still_due_and_a_logout_takes_a_shown_one_away()
    {
        player.ReachLevel(3);
        player.Press<GatherWeedsButton>();
        EVGlobal.Events<SchoolEvents>().CheckSchoolTutorial!();
        player.Wait(1);
        Assert.Equal((true, true), (IsInSchool, Says("joining"))); // elsewhere the school just opens
        player.Press(TutorialDialog_ForthButton);
        player.Press<CloseRatingScreenButton>();

        player.Press<OpenSchoolScreenButton>();
        Assert.True(Says("existence"));
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(LogoutScreenGameContext), 0);
        player.Wait(4);
        Assert.False(IsSpeaking);
        player.EnterAsGuest();
        EVGlobal.Events<TutorialEvents>().MessageForth!(0);
        player.Wait(1);
        Assert.True(player.IsAtHome);
        player.Press<OpenSchoolScreenButton>();
        Assert.True(Says("existence")); // it was not read
    }

    bool Says(string topic) => player.Sees(new Term($"Tutorial/help.school.{topic}.1"));
}
