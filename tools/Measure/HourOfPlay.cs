namespace Measure;

/// <summary>Tells the memory of the game while a grown player sees every screen, again and again for an hour.</summary>
static class HourOfPlay
{
    const int Seconds = 3600, SecondsOnScreen = 20, Reports = 4;

    public static void Report(TextWriter report)
    {
        using var player = PlayedScreens.GrownPlayer();
        var scene = EVGlobal.Instance.Owner.Scene!;
        report.WriteLine($"{Memory.Now} in a grown player's room");
        var screens = PlayedScreens.ScreensFromHome(player).ToList();
        for (var (seconds, next) = (0, 0); seconds <= (Trial.IsOn ? SecondsOnScreen : Seconds); seconds += SecondsOnScreen, next++)
        {
            if (seconds > 0 && seconds % (Seconds / Reports) == 0) report.WriteLine($"{Memory.Now} after {seconds / 60} minutes of play");
            PlayedScreens.Show(next % 3 == 0 ? nameof(HomeRoomGameContext) : screens[next % screens.Count], 1);
            _ = Cost.Of("", scene);
            player.Wait(SecondsOnScreen - 6, frameTime: 0.25);
        }
    }
}
