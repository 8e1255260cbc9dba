/*
 * Checks when the calendar's events change phase, using the changes and greetings that the base
 * class records. A test switches events on, which restarts the server, and then moves the time in
 * two ways: LetPass keeps the player online and beats the calendar at once, while StayAway stops
 * the server for that time and logs in again. Expected texts give a phase, its round if any, and
 * the minutes until its end, or "waits" if it ends only by the player's action.
 */
using System.Text.Json;
using Server;

namespace Tests;

public sealed class CalendarTests : CalendarTest
{
    /// <summary>Each change is written as its phase and the minutes left at its beginning.</summary>
    [Theory]
    [InlineData("PARTY", 2, "Day 25, Night 5, Day 715, Night 5, Day 715")]
    [InlineData("WINTER", 4, "Announced 10, Active 7200, Passive 1440, None 12960, Announced 10")]
    [InlineData("LIXI", 6, "Announced 10, Active 7200, Passive 1440, None 12960, Announced 10")]
    public void With_two_weeks_away_after_each_change_every_phase_comes_in_order_and_has_its_full_length(string code, int level, string expected)
    {
        // One level short of what the event asks for, so that a minute online must start nothing.
        SwitchOn(level - 1, code);
        LetPass(Minute);
        Assert.Empty(changes);

        server.Do($"level me {level}");
        for (var visit = 0; visit < 5; visit++)
        {
            var left = StateOf(code);
            StayAway(14 * Day);
            // The login greets with the state the player left, although two weeks have passed and
            // the phase may be long over.
            Assert.Equal(left, greeted[^1]);
            // A change is due only after a full minute online: nothing at 59 seconds, one change
            // at 60.
            LetPass(Minute - 1);
            Assert.Equal(visit, changes.Count);
            LetPass(1);
        }

        Assert.Equal(expected, string.Join(", ", changes));
        Assert.All(changes, change => Assert.True(change.Begun.Id > 0));
        Assert.Equal(changes[0].Begun.Id, changes[1].Begun.Id);
        // Phases of one run share an Id. The five changes of PARTY span three runs, those of the
        // others two, as the second Announced begins a new one.
        Assert.Equal(code == "PARTY" ? 3 : 2, changes.DistinctBy(change => change.Begun.Id).Count());
    }

    [Fact]
    public void The_shaft_waits_for_the_player_twice_and_its_long_rounds_pass_while_the_player_is_away()
    {
        SwitchOn(5, "SHAFT");
        LetPass(Hour - 1);
        Assert.Empty(changes);
        // Completes the first hour online, at which the shaft is announced.
        LetPass(1);
        LetPass(10 * Minute);
        StayAway(14 * Day);
        LetPass(Minute);
        // The invitation has no end of its own and outlasted two weeks, so the player's action
        // must start round 1.
        Ask(player => Calendar.EndPhase(player, "SHAFT"));

        // Round 1 takes 10 minutes and round 2 a day, which leaves one hour spent in round 3 and
        // 23 of its 24 hours to go.
        StayAway(10 * Minute + Day + Hour);
        Assert.Equal(3, greeted[^1].Round);
        Assert.Equal(23 * Hour, Ask(player => Calendar.SecondsLeft(player, "SHAFT")));
        StayAway(14 * Day);
        // Rounds pass during an absence, but the step from the last round to Claim waits until the
        // player has been back for a minute.
        Assert.Equal(6, greeted[^1].Round);
        LetPass(Minute);
        StayAway(14 * Day);
        LetPass(Minute);
        Ask(player => Calendar.EndPhase(player, "SHAFT"));
        StayAway(14 * Day);
        LetPass(Minute);

        Assert.Equal([0, 0, 1, 2, 3, 4, 5, 6, 0, 0, 0], changes.Select(change => change.Begun.Round));
        // Rounds 2 to 6 are missing here because they began while the player was away.
        Assert.Equal(
            "Announced 10, Invited waits, Round1 10, Claim waits, None 10080, Announced 10",
            string.Join(", ", changes.Where(change => change.WasOnline)));
        Assert.Single(changes[..^1].DistinctBy(change => change.Begun.Id));
    }

    [Fact]
    public void Changes_come_a_minute_apart_and_wait_for_the_end_of_a_fight_and_for_a_login()
    {
        SwitchOn(6, "PARTY", "WINTER", "LIXI");
        LetPass(Minute);
        LetPass(Minute - 1);
        Assert.Single(changes);
        // Day and night together last 25 + 5 minutes, of which 59 seconds have passed.
        Assert.Equal(30 * Minute - 59, Ask(player => Calendar.SecondsToEnd(player, "PARTY")));

        isFighting = true;
        LetPass(Minute);
        Assert.Single(changes);
        isFighting = false;
        // The change was already due during the fight, so a beat without any more time brings it.
        LetPass(0);
        Assert.Equal(2, changes.Count);

        game.Wait(hub.Logout());
        LetPass(Hour);
        Assert.Equal(2, changes.Count);
        LogIn();
        // Three changes are due or overdue and come one per minute; the last two minutes bring
        // nothing, as the new phases run at least 5 minutes from their own start.
        for (var minute = 0; minute < 5; minute++) LetPass(Minute);
        Assert.Equal(
            ["PARTY Day 25", "WINTER Announced 10", "LIXI Announced 10", "WINTER Active 7200", "PARTY Night 5"],
            changes.Select(change => $"{change.Code} {change}"));
    }

    [Fact]
    public void The_heartbeat_drives_the_calendar_and_changes_nothing_between_phases()
    {
        SwitchOn(4, "WINTER");
        // Calls the server directly, because the inherited LetPass would beat by itself and hide a
        // heartbeat that does not run.
        server.LetPass(Minute);
        game.WaitUntil(() => StateOf("WINTER").Phase == EventPhase.Announced);

        var before = Ask(player => JsonSerializer.Serialize(player.Calendar));
        LetPass(10 * Minute - 1);
        Assert.Equal(before, Ask(player => JsonSerializer.Serialize(player.Calendar)));
    }

    [Fact]
    public void A_clock_that_is_set_back_changes_neither_the_rest_of_a_phase_nor_the_age_of_the_world()
    {
        SwitchOn(4, "WINTER");
        LetPass(Minute);
        LetPass(Minute);
        server.Do("age 30");

        server.Restart(meanwhile: () => server.SetClock(server.Now.AddDays(-7)));
        // Announced lasts 10 minutes and one has passed; the week the clock lost must not lengthen
        // the rest.
        Assert.Equal(9 * Minute, Ask(player => Calendar.SecondsLeft(player, "WINTER")));
        Assert.StartsWith("The world is 31 days old", server.Do("age 1"));
    }

    [Fact]
    public void An_event_without_a_listener_never_starts()
    {
        // Without codes no listener is registered, and only the added UNHEARD event is left within
        // reach.
        SwitchOn(10);
        LetPass(2 * Hour);
        Assert.Contains("switched off", server.Do("phase me UNHEARD next"));
        Assert.Empty(Ask(player => player.Calendar.Events));
    }

    [Fact]
    public void The_phase_command_passes_through_the_phases_in_between()
    {
        SwitchOn(1, "SHAFT");
        Assert.StartsWith("SHAFT: Round 1, 00:10:00 left", server.Do("phase me shaft round"));
        Assert.StartsWith("SHAFT: Round 2, 1.00:00:00 left", server.Do("phase me SHAFT next"));
        server.Do("phase me SHAFT Claim");
        Assert.Contains("SHAFT: Claim, waits for the player", server.Do("calendar me"));
        // Announced, Invited and Round 1 make three, Round 2 is the fourth, and Rounds 3 to 6 with
        // Claim add five.
        Assert.Equal(9, changes.Count);
    }
}
