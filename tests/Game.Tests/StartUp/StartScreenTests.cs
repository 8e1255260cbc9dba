/*
 * Tests the parts of the start screen that need no running game: the hider of the portal, in a
 * small scene of its own, and the rules for names and passwords. The hider's callbacks write into
 * one list, so the test sees how many answers came, in which order and with which state.
 */
using static Game.AuthorizationEvents;

namespace Tests;

public sealed class StartScreenTests
{
    /// <summary>A context switch waits for this callback and keeps the screen covered until then.</summary>
    [Fact]
    public void Whoever_asks_the_portal_to_hide_gets_exactly_one_answer()
    {
        using var game = new SmallScene(
            Kit.Box("Start")
            [
                Kit.Box("Village").As(out SceneObject village),
                Kit.Box("Portal").As(out SceneObject portal),
                Kit.Box("Panels").As(out SceneObject panels),
                new AuthorizationObjectHider { authorizationBackground = village, authorizationTornado = portal, panels = panels }.As(out var hider)
            ]);
        var answers = new List<string>();
        var greet = EVGlobal.Events<AuthorizationEvents>().SetGreeting!;

        // Nothing has been shown yet, so the answer comes at once and without a greeting.
        Ask(false, "before any greeting");
        Assert.Equal(["before any greeting: False"], answers);
        Assert.False(hider.Owner.IsShown);

        Ask(true, "shown");
        greet(GreetingType.Normal);
        game.Wait(0.2);
        Ask(false, "first");
        // The second request and the second greeting arrive while hiding is under way; neither may
        // swallow an answer or repeat one.
        Ask(false, "second");
        greet(GreetingType.Shaft);
        game.Wait(1.2);
        Assert.Equal(["shown: True", "first: False", "second: False"], answers[1..]);
        Assert.False(hider.Owner.IsShown);

        Ask(true, "again");
        game.Wait(0.6);
        Ask(false, "too late");
        game.Wait(0.2);
        // Showing again calls off the hiding that has begun. The waiting request is still
        // answered, after the newer one and with True, since the portal stayed.
        Ask(true, "stays");
        game.Wait(1.2);
        Assert.Equal(["again: True", "stays: True", "too late: True"], answers[4..]);
        Assert.True(village.IsShown && portal.IsShown);

        void Ask(bool on, string who) => hider.SetGOActive(on, isShown => answers.Add($"{who}: {isShown}"));
    }

    /// <summary>
    /// "!!" is long enough but has no letter or digit, while "_x" has one; null is refused without
    /// an exception.
    /// </summary>
    [Theory]
    [InlineData("a", false)]
    [InlineData("!!", false)]
    [InlineData("_x", true)]
    [InlineData("Ж1", true)]
    [InlineData(null, false)]
    public void A_name_needs_two_characters_and_something_to_read(string? name, bool isValid) =>
        Assert.Equal(isValid, CredentialsCheck.IsValidName(name));

    /// <summary>
    /// "abc12" is one character short. The last valid case joins three Cyrillic letters with three
    /// Arabic-Indic digits.
    /// </summary>
    [Theory]
    [InlineData("bubble", false)]
    [InlineData("123456", false)]
    [InlineData("abc12", false)]
    [InlineData("abcde1", true)]
    [InlineData("где٣٤٥", true)]
    [InlineData(null, false)]
    public void A_password_needs_six_characters_a_letter_and_a_digit_of_any_script(string? password, bool isValid) =>
        Assert.Equal(isValid, CredentialsCheck.IsValidPassword(password));
}
