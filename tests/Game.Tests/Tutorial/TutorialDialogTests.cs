using static Game.TutorialMessagePosition;
using static Game.TutorialMessageType;

namespace Tests;

public sealed class TutorialDialogTests : IDisposable
{
    readonly Playtester player = new();
    readonly List<string> heard = [];

    static TutorialEvents Tutorial => EVGlobal.Events<TutorialEvents>();

    public TutorialDialogTests()
    {
        player.EnterAsGuest();
        Tutorial.MessageForth += id => heard.Add($"forth {id}");
        Tutorial.MessageStop += id => heard.Add($"stop {id}");
    }

    [Theory]
    [InlineData(Silent, false, false)]
    [InlineData(Forth, true, false)]
    [InlineData(ForthAndStop, true, true)]
    public void A_message_has_the_buttons_of_its_type_and_lets_the_game_be_touched_only_without_them(
        TutorialMessageType type, bool hasForth, bool hasStop)
    {
        Show(2, ForthAndStop, Top);
        Tutorial.HideMessage!();
        Show(3, type, Bottom);
        Assert.Equal(hasForth, player.Sees(Terms.Screens.TutorialDialog_ForthButton));
        Assert.Equal(hasStop, player.Sees(Terms.Screens.TutorialDialog_SkipAllButton));
        Assert.Equal(type is Silent, player.The<WorldMapButton>().Owner.IsInFront);
        if (!hasForth) return;
        player.Press(Terms.Screens.TutorialDialog_ForthButton);
        Assert.Equal(["forth 3"], heard);
        Assert.True(player.The<WorldMapButton>().Owner.IsInFront);
    }

    [Fact]
    public void Escape_Enter_and_the_space_bar_mean_next_and_no_message_shows_its_id()
    {
        foreach (var key in (EditKey[])[EditKey.Escape, EditKey.Enter, EditKey.Space])
        {
            Show(5, ForthAndStop, Top);
            Assert.False(player.Sees("5"));
            player.Press(key);
        }
        Assert.Equal(["forth 5", "forth 5", "forth 5"], heard);
    }

    [Fact]
    public void Skipping_everything_is_asked_first_and_the_question_ends_with_its_message()
    {
        Show(5, ForthAndStop, TopMirror);
        player.Press(Terms.Screens.TutorialDialog_SkipAllButton);
        player.Press(Terms.UI.GeneralDialogs_No);
        Assert.True(player.Sees(new Term("Tutorial/phase.5")));

        player.Press(Terms.Screens.TutorialDialog_SkipAllButton);
        Tutorial.HideMessage!();
        player.Wait(0.5);
        Assert.False(player.Sees(Terms.UI.TutorialDialog_StopMessage));
        Assert.Empty(heard);

        Show(5, ForthAndStop, TopMirror);
        player.Press(Terms.Screens.TutorialDialog_SkipAllButton);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Equal(["stop 5"], heard);
        Assert.False(player.The<TutorialInterface>().Owner.IsShown);
    }

    public void Dispose() => player.Dispose();

    void Show(int id, TutorialMessageType type, TutorialMessagePosition position)
    {
        Tutorial.ShowMessage!(id, $"phase.{id}", type, position);
        player.Wait(0.5);
    }
}
