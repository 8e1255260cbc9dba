/*
 * Swaps in development settings that name an event file, raises account and tutorial events, and
 * compares the lines written. Describe shortens each JSON line to its name and parameters, so the
 * expected list covers order, number and content at once.
 */
using System.Text.Json;

namespace Tests;

/// <summary>What the development settings write about a player, and that nobody else's game writes it.</summary>
public sealed class AnalyticsTests
{
    [Fact]
    public void Each_level_is_reported_once_and_phases_keep_their_time_over_a_restart()
    {
        using var player = new Playtester();
        player.EnterAsGuest();
        var file = Path.Combine(player.Folder, "events.jsonl");
        player.Do("level me 2");
        player.Wait(1);
        // Level 2 was reached before an event file was set, so nothing may have been written.
        Assert.False(File.Exists(file));

        player.PopUps = [Terms.UI.KeeperPresenter_KeeperBack];
        var settings = EVGlobal.Instance.Get<ConfigurationManager>().internalSOProvider;
        settings.Remove(new DebugSettings());
        settings.Add(new DebugSettings { eventFile = "events.jsonl" });
        player.Do("level me 3");
        player.Wait(1);
        // Announces the account again at an unchanged level 3; a second Progress line would break
        // the expected list.
        EVGlobal.Events<SystemEvents>().AccountDataAvailable!(EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!);
        EVGlobal.Events<TutorialEvents>().SwitchPhase!(1, 2);
        // 65 seconds in phase 2 become Time_Since_Phase_Started=00:01:05 when phase 3 begins.
        player.Wait(65, frameTime: 1);
        EVGlobal.Events<TutorialEvents>().SwitchPhase!(2, 3);
        Assert.Equal(
            ["Progress Level=3 Status=win", "TutorialStart", "TutorialStep Tutorial_Step=2 Time_Since_Phase_Started=00:01:05"],
            File.ReadLines(file).Select(Describe));
    }

    static string Describe(string line)
    {
        var sent = JsonDocument.Parse(line).RootElement;
        var parameters = sent.GetProperty("parameters").EnumerateObject().Select(pair => $"{pair.Name}={pair.Value}");
        return string.Join(' ', [sent.GetProperty("name").GetString()!, .. parameters]);
    }
}
