namespace Tests;

/// <summary>A friend's server can send anything. <c>tools/Connection -- wrong</c> tries each push alone, and answers too.</summary>
public sealed class WrongServerTests
{
    [Fact]
    public void Whatever_a_server_pushes_the_game_goes_on()
    {
        using var wrong = new WrongServer(letters: 1_500_000);
        foreach (var extreme in Enum.GetValues<Extreme>())
            HangGuard.Watch($"{extreme}", () =>
            {
                foreach (var push in WrongServer.Pushes) wrong.Push(push, extreme);
                wrong.VisitScreens();
                wrong.Recover();
            });
    }
}
