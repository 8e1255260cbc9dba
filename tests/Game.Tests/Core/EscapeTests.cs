/*
 * Makes sure that the Escape key always offers a way out, from windows, screens and forms. The
 * tests enter as a guest, open each window or screen in turn and look at the buttons that react to
 * the key or at the screen that follows. ButtonsOfEscape and Screen are evaluated anew at each
 * use, so they reflect the current state.
 */
namespace Tests;

public sealed class EscapeTests : IDisposable
{
    readonly Playtester player = new();

    /// <summary>These cannot be closed: they wait for the game itself, or for an update of it.</summary>
    static readonly string[] Unclosable = ["Interscreen", "BusyScreen", Terms.Screens.ServerCompatibilityIssue_Title.Name];

    [Fact]
    public void Escape_presses_one_button_of_every_window()
    {
        player.EnterAsGuest();
        var windows = player.All<WindowElement>().Where(window => window.Owner.Find<Backdrop>() is not null && IsOnShownScreen(window)).ToArray();
        // Guards the loop below, which would pass without checking anything if the filter found no
        // windows.
        Assert.True(windows.Length > 60);
        foreach (var window in windows)
        {
            if (Unclosable.Contains(window.Owner.Name)) continue;
            // A window inside another is visible only if the outer ones are shown too, so the
            // whole chain is opened and closed again before the next turn.
            WindowElement[] opened = [.. WithOuterWindows(window.Owner)];
            foreach (var element in opened) element.Show(instant: true);
            var buttons = ButtonsOfEscape;
            Assert.True(buttons is [var only] && only.Owner.IsWithin(window.Owner), $"{window.Owner.Name}: {string.Join<Button>(", ", buttons)}");
            foreach (var element in opened) element.Hide(instant: true);
        }
    }

    [Fact]
    public void Escape_leads_back_from_every_screen()
    {
        player.EnterAsGuest();
        string[] starts = [nameof(HomeRoomGameContext), nameof(AuthorizationScreenGameContext), nameof(LogoutScreenGameContext)];
        // The names are listed before the loop starts to change screens. The test asks only that
        // Escape leaves the screen, not where it leads.
        foreach (var screen in player.All<GameContext>().Select(context => context.GetType().Name).Except(starts).ToList())
        {
            EVGlobal.Events<GameContextEvents>().ActivateGameContext!(screen, 1);
            player.WaitUntil(() => Screen == screen);
            player.Wait(0.5);
            player.Press(EditKey.Escape);
            player.WaitUntil(() => Screen != screen);
        }
    }

    [Fact]
    public void Escape_closes_a_form_that_is_being_filled_in()
    {
        player.EnterAsGuest();
        EVGlobal.Events<SettingsWindowEvents>().ChangeGuestCredentials!();
        // The form must be open before the typing starts, so that Escape is pressed with input
        // under way.
        player.Wait(0.5);
        player.Type("Fen");
        player.Press(EditKey.Escape);
        Assert.False(player.The<GuestRegistrationWindow>().Owner.IsShown);
    }

    string Screen => player.The<GameContextSelector>().CurrentContextName;

    Button[] ButtonsOfEscape =>
        [.. player.All<Button>().Where(button => button.Interactable && button.Keys.Contains(EditKey.Escape) && button.Owner.IsInFront)];

    public void Dispose() => player.Dispose();

    static bool IsOnShownScreen(WindowElement window) => window.Owner.Canvas!.Owner.IsShown;

    /// <summary>
    /// Yields the item's own window first, then those around it up to the root.
    /// </summary>
    static IEnumerable<WindowElement> WithOuterWindows(SceneObject? item)
    {
        for (; item is not null; item = item.Parent)
            if (item.Find<WindowElement>() is { } window) yield return window;
    }
}
