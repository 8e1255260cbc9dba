using static RPC.PushNotificationLocalization;

namespace Server;

/// <summary>Calls players back who have not played for some days. Only the latest reminder is sent if several have become due at once.</summary>
public sealed class ReturnNotices(Notices notices, TimeProvider time) : ITimed
{
    static readonly (int Days, PushNotificationLocalization Kind)[] Reminders =
    [
        (1, PushReturnToGame1Day_LK), (3, PushReturnToGame3Day_LK), (4, PushReturnToGame4Day_LK), (5, PushReturnToGame5Day_LK),
        (7, PushReturnToGame7Day_LK)
    ];

    void ITimed.Beat(Player player)
    {
        var absence = player.Absence;
        var since = absence.Since > player.CreatedAt ? absence.Since : player.CreatedAt;
        var (due, days) = (absence.Reminders, (time.GetUtcNow() - since).TotalDays);
        while (due < Reminders.Length && Reminders[due].Days <= days) due++;
        if (due == absence.Reminders) return;
        absence.Reminders = due;
        notices.Send(player, Reminders[due - 1].Kind, player.Data.Id);
    }
}

/// <summary>The time since a player has last done something.</summary>
public sealed class Absence
{
    /// <summary>The minimum date for somebody who has only registered yet.</summary>
    public DateTimeOffset Since { get; set; }

    /// <summary>How many reminders have become due since then.</summary>
    public int Reminders { get; set; }
}
