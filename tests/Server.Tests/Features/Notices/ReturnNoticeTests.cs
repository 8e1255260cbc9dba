/*
 * Stretches a player's absence by moving its start back, and reads from the recorded notices which
 * reminders went out. `Visit` ends the absence and empties the record, so it comes before each
 * series; `StayAway` adds days and runs `ReturnNotices` once.
 */
using Server;

namespace Tests;

public sealed class ReturnNoticeTests : ServerTest
{
    [Fact]
    public void Who_stays_away_for_days_is_called_back_until_the_next_visit()
    {
        game.RegisterGuest(hub);
        // An account created 100 days ago keeps its own age from mattering to the reminders.
        server.Change(world => world.Players[0].CreatedAt -= TimeSpan.FromDays(100));
        Assert.True(game.Wait(hub.RegisterPushNotificationToken("device", "en")));
        Visit();
        for (var day = 1; day <= 10; day++) StayAway(days: 1);
        Assert.Equal([1, 3, 4, 5, 7], DaysOfReminders());

        Visit();
        StayAway(days: 6); // with the server off
        // Six days in one step bring a single reminder, the latest one due, and not the missed 1,
        // 3 and 4 as well.
        Assert.Equal([5], DaysOfReminders());
    }

    /// <summary>Any call that is not just a question counts.</summary>
    void Visit()
    {
        game.Wait(hub.DeleteKey("another device"));
        server.Notices.Clear();
    }

    void StayAway(int days)
    {
        server.Change(world => world.Players[0].Absence.Since -= TimeSpan.FromDays(days));
        server.Beat<ReturnNotices>();
    }

    /// <summary>
    /// The day is the one digit after the common prefix, so '5' - '0' gives 5; a day of two digits
    /// would be misread.
    /// </summary>
    IEnumerable<int> DaysOfReminders() => server.Notices.Select(kind => kind["PushReturnToGame".Length] - '0');
}
