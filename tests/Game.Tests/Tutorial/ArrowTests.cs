using static Game.TutorialMessagePosition;
using static Game.TutorialMessageType;

namespace Tests;

/// <summary>The arrows without the tutorial's phases, in the home room of an ordinary player.</summary>
public sealed class ArrowTests : IDisposable
{
    readonly Playtester player = new();

    public ArrowTests() => player.EnterAsGuest();

    static TutorialEvents Tutorial => EVGlobal.Events<TutorialEvents>();

    TutorialPhaseArrow[] Shown => [.. player.All<TutorialPhaseArrow>().Where(arrow => arrow.Target is not null)];

    [Fact]
    public void An_arrow_belongs_to_one_message_and_points_only_at_what_can_be_pressed()
    {
        Show(2);
        Assert.Equal(player.The<WorldMapButton>().Owner, Assert.Single(Shown).Target);
        Show(10);
        Assert.Equal(player.The<ShopWindowButton>().Owner, Assert.Single(Shown).Target);

        player.Press<StoreroomWindowButton>(); // covers the shop's button
        Assert.IsType<StoreroomWindowCloseButton>(Assert.Single(Shown).Target!.Find<StoreroomWindowCloseButton>());
        player.Press<StoreroomWindowCloseButton>();

        Tutorial.HideMarkers!();
        Assert.Empty(Shown);
        Show(0);
        Assert.Empty(Shown);
    }

    [Fact]
    public void Following_allocates_nothing_and_hidden_arrows_do_nothing()
    {
        Show(2);
        var arrow = Assert.Single(Shown);
        Assert.Equal(0, Allocations.BytesOf(((IFrameStep)arrow).FrameStep));
        Assert.DoesNotContain(player.All<TutorialPhaseArrow>(), other => other != arrow && other.Owner.ActiveInHierarchy);
    }

    [Fact]
    public void What_needs_the_server_is_locked_for_the_tutorial_alone()
    {
        Tutorial.SetTutorialElementsActive!(false);
        player.Wait(0.1);
        Assert.False(player.The<PostSystemButton>().Owner.IsShown);
        Assert.DoesNotContain(player.All<PremiumBalanceButton>(), balance => balance.Owner.Get<Button>().Interactable);

        Tutorial.SetTutorialElementsActive(true);
        player.Press<PostSystemButton>();
        Assert.True(player.Sees(Terms.Screens.PostSystemWindow_Title));
    }

    public void Dispose() => player.Dispose();

    void Show(int id)
    {
        Tutorial.ShowMessage!(id, "phase.2", Silent, Bottom);
        player.Wait(0.3);
    }
}
