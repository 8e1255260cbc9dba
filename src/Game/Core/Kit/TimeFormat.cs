namespace Game;

/// <summary>How a duration shows its whole days.</summary>
public enum DayFormat
{
    /// <summary>"1d 02:03:04", but "02:03:04" below one day.</summary>
    IfAny,

    /// <summary>"0d 02:03:04", but "00:00:00" when the time is up.</summary>
    UntilOver,

    /// <summary>"0d 02:03:04", and "0d 00:00:00" when the time is up.</summary>
    Always,

    /// <summary>"01d 02:03:04", and "00d 00:00:00" when the time is up.</summary>
    TwoDigits,

    /// <summary>"26:03:04".</summary>
    AsHours,
}

/// <summary>
/// The text form of a duration. Without seconds it is rounded up to whole minutes, so that "00:00" means over. The day letter follows the language.
/// </summary>
public readonly record struct TimeFormat(DayFormat Days = DayFormat.IfAny, bool HidesSeconds = false)
{
    static readonly Term WithDays = "{0}{1} {2}";

    /// <summary>The seconds that the text stands for. A negative number counts as zero.</summary>
    public long Shown(long seconds)
    {
        var unit = HidesSeconds ? TimeSpan.SecondsPerMinute : 1;
        return (Math.Max(0, seconds) + unit - 1) / unit * unit;
    }

    public Term Of(long seconds)
    {
        seconds = Shown(seconds);
        var days = Days == DayFormat.AsHours ? 0 : seconds / TimeSpan.SecondsPerDay;
        var hours = seconds / TimeSpan.SecondsPerHour - days * TimeSpan.HoursPerDay;
        var clock = $"{hours:00}:{seconds / 60 % 60:00}" + (HidesSeconds ? "" : $":{seconds % 60:00}");
        var showsDays = days > 0 || Days is DayFormat.Always or DayFormat.TwoDigits || (Days == DayFormat.UntilOver && seconds > 0);
        if (!showsDays) return clock;
        return WithDays.With(Days == DayFormat.TwoDigits ? $"{days:00}" : $"{days}", Terms.UI.ReferralsWindow_TimerDayCharacter, clock);
    }
}
